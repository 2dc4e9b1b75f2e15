/*
 * Holds the thresholds and unlock tips that TutorialService hands out, and the flags that a debug
 * start copies into the player's data.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Tutorial;

public sealed class TutorialConfig : Definition
{
    public int chapterIndexToShowDailyGift;
    public int chapterIndexToShowGuild = 15;
    public int packOpenedToShowGuild = 8;
    public int chapterIndexToShowSeasonPass;
    public int chapterIndexToShowBountyRoad;
    public int chapterNumberForBattleRush;
    /// <summary>
    /// PassedLessons compares this with the top completed chapter, and the deck tip is given the
    /// same number, so a change moves both.
    /// </summary>
    public int chapterNumberForCardUpgrade = 6;
    public int chapterNumberForMining = 15;
    public int chapterNumberForSkins;
    public int packOpenedForEvents = 8;
    public int chapterIndexForShop = 4;

    public StringWithTranslation? shopUnlockTip;
    public StringWithTranslation? gearUnlockTip;
    public StringWithTranslation? heroesUnlockTip;
    public StringWithTranslation? guildsUnlockTipRevamp;
    public StringWithTranslation? deckUnlockTipRevamp;
    public StringWithTranslation? endgameUnlockTip;

    /// <summary>A development build then starts with the flags of <see cref="_debugTutorialData"/>.</summary>
    bool debugMode;

    TutorialData? _debugTutorialData;

    /// <summary>
    /// Both conditions must hold, so outside a development build the result is null even if
    /// debugMode was left on, and the player's own flags stand.
    /// </summary>
    public TutorialData? GetDebugTutorialData(bool isDevelopmentBuild) => isDevelopmentBuild && debugMode ? _debugTutorialData : null;
}

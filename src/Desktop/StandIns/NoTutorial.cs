/*
 * Reports the tutorial steps it is asked about as completed, so nothing waits for a lesson, and
 * supplies the tips for locked tabs. Each tip names its own tab but shares one sentence, built by
 * ToCome through the localization service.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Tutorial;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nobody is guided: what exists is open, and a locked tab says that an update will bring it.</summary>
sealed class NoTutorial(ILocalizationService localization) : ITutorialService
{
    /// <summary>
    /// The largest int, so any check for a minimum number of opened packs passes.
    /// </summary>
    public int GetPackOpenedForEvents() => int.MaxValue;
    public int GetChapterIndexForShop() => 4;
    public bool GetIsPlayChapterCompleted() => true;
    public bool GetIsGearCompleted() => true;
    public bool GetIsHeroesCompleted() => true;
    public bool GetIsGuildCompleted() => true;
    public bool GetIsCardUpgradeCompleted() => true;
    public bool GetPantheonStartCollectingStarsCompleted() => true;

    public string GetShopUnlockTip() => ToCome("home.tab.shop");
    public string GetGearUnlockTip() => ToCome("home.tab.gear");
    public string GetHeroesUnlockTip() => ToCome("home.tab.heroes");
    public string GetGuildsUnlockTipRevamp() => ToCome("home.tab.guilds");
    public string GetDeckUnlockTipRevamp() => ToCome("home.tab.deck");
    public string GetEndGameUnlockTipRevamp() => ToCome("home.tab.endgame");

    /// <summary>
    /// Translates twice: for "home.tab.shop" the tab's name is looked up first, then passed as the
    /// argument of the shared "home.tab.toCome" text.
    /// </summary>
    string ToCome(string tab) => localization.GetTranslation("home.tab.toCome", localization.GetTranslation(tab));
}

namespace Brimvale.Common.Tutorial;

/// <summary>Guides new players and remembers what they have been shown.</summary>
public interface ITutorialService
{
    /// <summary>How many daily packs must have been opened before live events unlock.</summary>
    int GetPackOpenedForEvents();

    /// <summary>The chapter from which on the player is expected to spend diamonds.</summary>
    int GetChapterIndexForShop();

    /// <summary>Whether the player has been shown how to start a chapter.</summary>
    bool GetIsPlayChapterCompleted();

    // Whether the player has been introduced to a tab of the main menu.
    bool GetIsGearCompleted();
    bool GetIsHeroesCompleted();
    bool GetIsGuildCompleted();
    bool GetIsCardUpgradeCompleted();
    bool GetPantheonStartCollectingStarsCompleted();

    // What a locked tab says when it is pressed, in the player's language.
    string GetShopUnlockTip();
    string GetGearUnlockTip();
    string GetHeroesUnlockTip();
    string GetGuildsUnlockTipRevamp();
    string GetDeckUnlockTipRevamp();
    string GetEndGameUnlockTipRevamp();
}

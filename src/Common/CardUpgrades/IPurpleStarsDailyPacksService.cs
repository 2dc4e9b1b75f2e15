using Brimvale.Common.Rewards;

namespace Brimvale.Common.CardUpgrades;

/// <summary>The card packs that purple stars open each day.</summary>
public interface IPurpleStarsDailyPacksService : IPurpleStarsDestination
{
    /// <summary>A flying star has landed.</summary>
    event Action? OnPurpleStarCollected;

    int GetTotalDailyPackOpened();
    void SetTotalDailyPackOpened(int count);
    int GetCollectedPurpleStarsToday();

    /// <summary>Stars that the player has won and that no pack has been credited with yet.</summary>
    int GetPendingPurpleStars();

    void SetPendingPurpleStars(int amount);

    /// <summary>Whether the player is one of those who are helped with more stars.</summary>
    bool UseLooserBracket();
}

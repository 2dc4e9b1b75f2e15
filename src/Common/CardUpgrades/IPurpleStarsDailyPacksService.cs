namespace Brimvale.Common.CardUpgrades;

/// <summary>The card packs that purple stars open each day.</summary>
public interface IPurpleStarsDailyPacksService
{
    int GetTotalDailyPackOpened();
    int GetCollectedPurpleStarsToday();

    /// <summary>Stars that the player has won and that no pack has been credited with yet.</summary>
    int GetPendingPurpleStars();

    void SetPendingPurpleStars(int amount);
}

namespace Brimvale.Common.CardUpgrades;

/// <summary>The card packs that purple stars open each day.</summary>
public interface IPurpleStarsDailyPacksService
{
    int GetTotalDailyPackOpened();
}

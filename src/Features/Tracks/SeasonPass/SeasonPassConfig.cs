/*
 * Holds the pass's settings, store products and seasons, and serves them through
 * ISeasonPassConfig. GetSeason maps a season's number onto the list, which starts over once it is
 * used up, and both the rewards and the visuals come from the entry it finds. OnLoaded checks
 * beforehand what these lookups rely on.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SeasonPass;

public sealed class SeasonPassConfig : Definition, ISeasonPassConfig
{
    IAPProductDefinition premiumTier1IAPProduct;
    IAPProductDefinition premiumTier2IAPProduct;
    IAPProductDefinition upgradeIAPProduct;
    int maxDailyEndChests;
    int frenzyDays;

    /// <summary>Also what stars are multiplied by in the frenzy.</summary>
    int seasonPassDailyBonusPerDay;

    int seasonPassDailyBonusAmount;
    int _widgetEnabledChapter = 3;
    Season[] seasons = [];

    public int WidgetEnabledChapter => _widgetEnabledChapter;

    public int GetFrenzyDaysBeforeEnd() => frenzyDays;
    public int GetFrenzyXPMultiplier() => seasonPassDailyBonusPerDay;
    public int GetSeasonPassPSDailyBonusPerDay() => seasonPassDailyBonusPerDay;
    public int GetSeasonPassPSDailyBonusAmount() => seasonPassDailyBonusAmount;
    public int GetMaxDailyEndChests() => maxDailyEndChests;
    public IIAPProductDefinition GetPremiumTier1IAPProduct() => premiumTier1IAPProduct;
    public IIAPProductDefinition GetPremiumTier2IAPProduct() => premiumTier2IAPProduct;
    public IIAPProductDefinition GetUpgradeIAPProduct() => upgradeIAPProduct;
    /// <summary>
    /// The table cannot be null here, as OnLoaded throws if a season has none.
    /// </summary>
    public ISeasonPassSeasonRewardsData GetSeasonRewardsData(int season) => GetSeason(season).Table!;
    /// <summary>
    /// Visuals are not checked at load, so a caller has to be ready for null.
    /// </summary>
    public ISeasonPassSeasonVisualData? GetSeasonVisualData(int season) => GetSeason(season).visualDataObject;

    protected override void OnLoaded()
    {
        // Without seasons, the remainder in GetSeason would divide by zero, so the definition is
        // refused at load.
        if (seasons.Length == 0 || seasons.Any(season => season.Table == null))
            throw new InvalidOperationException("The pass needs seasons, and each season a table of rewards.");
    }

    Season GetSeason(int season)
    {
        // Seasons count from 1. For 0 the remainder below would be -1, which is no valid index.
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(season);
        // With three entries, seasons 1 to 3 read indexes 0 to 2, and season 4 reads index 0
        // again.
        return seasons[(season - 1) % seasons.Length];
    }

    public sealed class Season
    {
        /// <summary>A table with three tracks and levels for sale; used only by a season that has no other.</summary>
        public SeasonPassSeasonRewardsData? rewardsData;

        public SeasonPassRevampSeasonRewardsData? rewardsDataRevamp;
        public SeasonPassSeasonVisualData? visualDataObject;

        /// <summary>
        /// If both tables are set, the revamp one wins. The cast gives the two classes a common
        /// type for the operator.
        /// </summary>
        public ISeasonPassSeasonRewardsData? Table => (ISeasonPassSeasonRewardsData?)rewardsDataRevamp ?? rewardsData;
    }
}

public sealed class SeasonPassSeasonVisualData : Definition, ISeasonPassSeasonVisualData
{
    StringWithTranslation _name;
    /// <summary>
    /// An image that the definition leaves out stays null, and its getter returns that null to the
    /// caller.
    /// </summary>
    string? offerBackground, offerBackgroundPlus, ribbon, ribbonPlus, ticketIcon, ticketIconPlus, rewardsPileIcon, rewardsPileIconPlus;

    public StringWithTranslation GetName() => _name;
    public string? GetOfferBackground() => offerBackground;
    public string? GetOfferBackgroundPlus() => offerBackgroundPlus;
    public string? GetTicketIcon() => ticketIcon;
    public string? GetTicketIconPlus() => ticketIconPlus;
    public string? GetRewardsPileIcon() => rewardsPileIcon;
    public string? GetRewardsPileIconPlus() => rewardsPileIconPlus;
    public string? GetRibbon() => ribbon;
    public string? GetRibbonPlus() => ribbonPlus;
}

using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.SeasonPass;

/// <summary>What designers set for the season pass. Seasons count from 1 and go round the list.</summary>
public interface ISeasonPassConfig
{
    /// <summary>The pass has its button at home once this chapter is won.</summary>
    int WidgetEnabledChapter { get; }

    int GetFrenzyDaysBeforeEnd();
    int GetFrenzyXPMultiplier();
    ISeasonPassSeasonRewardsData GetSeasonRewardsData(int season);
    ISeasonPassSeasonVisualData? GetSeasonVisualData(int season);
    IIAPProductDefinition GetPremiumTier1IAPProduct();
    IIAPProductDefinition GetPremiumTier2IAPProduct();
    IIAPProductDefinition GetUpgradeIAPProduct();

    /// <summary>One gain more than this gets the bonus each day.</summary>
    int GetSeasonPassPSDailyBonusPerDay();

    int GetSeasonPassPSDailyBonusAmount();

    /// <summary>0 for no limit.</summary>
    int GetMaxDailyEndChests();
}

/// <summary>One season's levels and what they pay.</summary>
public interface ISeasonPassSeasonRewardsData
{
    int GetLevelsCount();

    /// <summary>Goes on growing past the last level.</summary>
    int GetLevelStartXP(int level);

    int GetLevelUpXP(int fromLevel);
    bool RewardExists(SeasonPassTier tier, int level);
    IReward? GetReward(SeasonPassTier tier, int level, Container container);
    IReward? GetEndChestReward(int index, Container container);

    /// <summary>0 where levels are not for sale.</summary>
    long GetLevelPurchaseCostDiamonds();

    int GetPremiumValueMultiplier();
    int GetPremiumPlusValueMultiplier();
    int GetEndOfSeasonXpStep();
    ISeasonPassTutoStep? GetTutoPack(int index);
}

/// <summary>One season's name and drawings; the Plus ones are for the owner of the second paid track.</summary>
public interface ISeasonPassSeasonVisualData
{
    StringWithTranslation GetName();
    string? GetOfferBackground();
    string? GetOfferBackgroundPlus();
    string? GetTicketIcon();
    string? GetTicketIconPlus();
    string? GetRewardsPileIcon();
    string? GetRewardsPileIconPlus();
    string? GetRibbon();
    string? GetRibbonPlus();
}

/// <summary>A pack whose content is written down.</summary>
public interface ISeasonPassTutoStep
{
    List<IReward> GetRewards(Container container);

    /// <summary>What it looks like at each click.</summary>
    List<string> GetPackDefinitions();
}

using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;

namespace Brimvale.Common.Rewards;

/// <summary>Makes rewards, which come unclaimed, and claims and shows them.</summary>
public interface IRewardsService
{
    /// <summary>Merges like rewards in place: the first of each kind receives the amounts of the later ones.</summary>
    void StackRewards(List<IReward> rewards);

    /// <inheritdoc cref="StackRewards"/>
    void StackRewardInfos(List<IRewardInfo> rewardInfos);

    IReward CreateCoinsReward(BigInteger amount);
    IReward CreateDiamondsReward(long amount);
    IReward CreateBlueStarsReward(long amount);
    IReward CreatePurpleStarsReward(int amount);
    IReward CreateYellowStarsReward(int amount);
    IReward CreateGuildTokensReward(int amount);
    IReward CreateCharmKeysReward(long amount);
    IReward CreateSGearTokensReward(long amount);
    IReward CreateJokersReward(JokerType jokerType, int amount);
    IReward CreateEverStonesReward(long amount);
    IReward CreateRandomHeroCardsReward(int amount);
    IReward CreateSeasonPassExperienceReward(int amount);
    IReward CreateSeasonPassPremiumReward();
    IReward CreateDiamondPassReward();
    IReward CreateNoAdsReward();
    IReward CreateSpeedBoostReward();
    IReward CreateHeroTokensReward(int amount);
    IReward CreateSpecificHeroReward(string heroId, int level);
    IReward CreateSpecificHeroReward(IHeroDefinition hero, int level) => CreateSpecificHeroReward(hero.GetDefinitionId(), level);
    IReward CreateHeroPerkReward(IHeroDefinition hero, IHeroPerkDefinition perk);
    IReward CreateHeroTreePerkReward(IHeroDefinition hero, IHeroTreePerkDefinition perk);

    /// <summary>The kind to which the info's class belongs, or <see cref="ERewardType.NotSet"/>.</summary>
    ERewardType GetRewardEType(IRewardInfo rewardInfo);

    /// <summary>Claims a reward and shows it.</summary>
    void OpenReward(IReward? reward, EAnalyticsPlacementType placementType, Action? onClosed = null);

    /// <summary>Claims all rewards at once, then shows them in the scene that the player is in.</summary>
    void OpenRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType, Action? onAllClosed = null);

    /// <summary>A reward without data, good only for asking whether its kind is available; null for an unknown kind.</summary>
    IReward? GetRewardByType(ERewardType rewardType);
}

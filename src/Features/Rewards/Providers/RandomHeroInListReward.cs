/*
 * Gives a random hero out of a given list. The record carries the list and the level, the reward
 * turns the list into roster heroes, and the shared random hero base does the choosing and falls
 * back to diamonds when nobody on the list can be given.
 */
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>The list is not saved: such a record comes back as any random hero.</summary>
public sealed class RandomHeroInListRewardData(IReadOnlyList<IHeroDefinition> list, int level)
    : RewardData(ERewardType.RandomHero), IRandomHeroInListRewardInfo
{
    public int Level = level;

    public int GetLevel() => Level;
    public IReadOnlyList<IHeroDefinition> GetList() => list;

    /// <summary>
    /// Order counts: the same heroes listed in another order make a different record.
    /// </summary>
    public override bool Equals(RewardData? other) =>
        other is RandomHeroInListRewardData same && same.Level == Level && AreListEquals(same.GetList(), list);

    static bool AreListEquals(IReadOnlyList<IHeroDefinition> first, IReadOnlyList<IHeroDefinition> second) =>
        first.Select(hero => hero.GetDefinitionId()).SequenceEqual(second.Select(hero => hero.GetDefinitionId()));
}

public sealed class RandomHeroInListCompoundReward(RandomHeroInListRewardData data, IHeroesService heroes, IRewardsService rewards,
    IRandom random) : ARandomHeroReward<RandomHeroInListRewardData>(data, rewards, random)
{
    /// <summary>
    /// Heroes who are not in the roster come back as null, and OfType drops them.
    /// </summary>
    protected override IEnumerable<IHeroServiceItem> Heroes =>
        rewardData.GetList().Select(hero => heroes.Find(hero.GetDefinitionId())).OfType<IHeroServiceItem>();
}

public sealed class RandomHeroInListRewardDefinition : RewardDefinition, IPlayerLevelAutoClaimRewardDefinition
{
    List<HeroDefinition> _heroes = [];

    /// <summary>
    /// Heroes from this definition come at level 1.
    /// </summary>
    public override IEnumerable<IReward> GetReward(Container container) =>
        [container.Resolve<IRewardsService>().CreateRandomHeroInListReward(_heroes, 1)];
}

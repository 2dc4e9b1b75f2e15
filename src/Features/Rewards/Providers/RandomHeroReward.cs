/*
 * Gives a hero the player does not have, chosen at one of two moments. The compound reward chooses
 * at the claim, from whatever heroes its subclass supplies, and adds either a specific hero reward
 * or diamonds. The definition for a specific random hero has the service choose as the reward is
 * created.
 */
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomHeroRewardData(int level) : RewardData(ERewardType.RandomHero), IRandomHeroRewardInfo
{
    public int Level = level;

    public int GetLevel() => Level;
    /// <summary>
    /// Both kinds of random hero record have the same reward type, so the class test is what keeps
    /// one with a list from equalling one without.
    /// </summary>
    public override bool Equals(RewardData? other) => other is RandomHeroRewardData same && same.Level == Level;
}

/// <summary>One of some heroes whom the player lacks, or diamonds when he has them all.</summary>
public abstract class ARandomHeroReward<T>(T data, IRewardsService rewards, IRandom random) : CompoundReward<T>(data)
    where T : RewardData, IRandomHeroRewardInfo
{
    /// <summary>
    /// Serves as the stated value and as the consolation amount, so a player who gets diamonds
    /// receives exactly what was shown.
    /// </summary>
    const int DiamondsValue = 1500;

    protected abstract IEnumerable<IHeroServiceItem> Heroes { get; }

    public override bool IsAvailable() => Heroes.Any(hero => hero.CanBeGiven());
    public override long GetDiamondsValue() => DiamondsValue;

    protected override IRewardInfo? OnClaim()
    {
        // Filtered again at the claim, because heroes may have been unlocked since availability
        // was asked. No pick means that nobody is left to give.
        AddReward(random.PickOrNone(Heroes.Where(hero => hero.CanBeGiven())) is { } chosen
            ? rewards.CreateSpecificHeroReward(chosen.GetDefinitionId(), rewardData.GetLevel())
            : rewards.CreateDiamondsReward(DiamondsValue));
        return null;
    }
}

public sealed class RandomHeroCompoundReward(RandomHeroRewardData data, IHeroesService heroes, IRewardsService rewards, IRandom random)
    : ARandomHeroReward<RandomHeroRewardData>(data, rewards, random)
{
    protected override IEnumerable<IHeroServiceItem> Heroes => heroes.GetHeroServiceItems();
}

public sealed class RandomHeroRewardDefinition : RewardDefinition
{
    public override IEnumerable<IReward> GetReward(Container container) => [container.Resolve<IRewardsService>().CreateRandomHeroReward(1)];
}

/// <summary>The hero is chosen when the reward is made, so that its preview can name him.</summary>
public class RandomSpecificHeroDefinition : RewardDefinition
{
    int _level;

    /// <summary>
    /// The service may return null, and then the definition yields no reward at all.
    /// </summary>
    public override IEnumerable<IReward> GetReward(Container container) =>
        container.Resolve<IRewardsService>().CreateRandomSpecificHeroReward(_level) is { } reward ? [reward] : [];
}

public sealed class RandomSpecificHeroInListDefinition : RandomSpecificHeroDefinition;

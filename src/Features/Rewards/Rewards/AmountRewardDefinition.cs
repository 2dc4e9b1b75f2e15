namespace Brimvale.Features.Rewards;

/// <summary>The same amount of one currency for every player.</summary>
public abstract class AmountRewardDefinition : RewardDefinition
{
    protected int _amount;

    public sealed override IEnumerable<IReward> GetReward(Container container)
    {
        yield return Create(container.Resolve<IRewardsService>());
    }

    protected abstract IReward Create(IRewardsService rewards);
}

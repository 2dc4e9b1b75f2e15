using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Rewards;

/// <summary>Rewards as designers write them.</summary>
public interface IRewardDefinition
{
    /// <summary>Makes new, unclaimed rewards with the services of the container.</summary>
    IEnumerable<IReward> GetReward(Container container);
}

public abstract class RewardDefinition : Definition, IRewardDefinition
{
    public abstract IEnumerable<IReward> GetReward(Container container);
}

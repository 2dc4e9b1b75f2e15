using Brimvale.Common.Definitions;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.PurpleStars;

/// <summary>A pack whose content is written down instead of rolled.</summary>
public interface IPurpleStarPackRewardsDefinition
{
    IEnumerable<IReward> GetRewardDefinitions(Container container);

    /// <summary>What the pack looks like, click by click; one id if it stays as it is.</summary>
    IReadOnlyList<string> GetPackDefinitionIDs();
}

public sealed class PurpleStarPackRewardsDefinition : ScriptableObjectWithId, IPurpleStarPackRewardsDefinition
{
    List<RewardDefinition> _rewardDefinitions = [];
    List<string> _packDefinitions = [];

    public IEnumerable<IReward> GetRewardDefinitions(Container container) =>
        _rewardDefinitions.SelectMany(definition => definition.GetReward(container));

    public IReadOnlyList<string> GetPackDefinitionIDs() => _packDefinitions;
}

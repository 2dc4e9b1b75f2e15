using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PurpleStars;

/// <summary>The packs that purple stars open.</summary>
public sealed class PurpleStarPackRewardDefinitionsProvider : Definition
{
    /// <summary>By pack level.</summary>
    public List<PackCardRewardDefinition> CardPackRewardDefinitions = [];

    /// <summary>A player's first packs in their order, and kinder ones for a player who has lost early.</summary>
    List<PurpleStarPackRewardsDefinition> _rewardsDefinitions_FTUE = [], _rewardsDefinitions_FTUE_LooserBracket = [];

    public IReadOnlyList<IPurpleStarPackRewardsDefinition> GetRewardDefinitions_FTUE() => _rewardsDefinitions_FTUE;

    public IReadOnlyList<IPurpleStarPackRewardsDefinition> GetRewardDefinitions_FTUE_LooserBracket() =>
        _rewardsDefinitions_FTUE_LooserBracket;
}

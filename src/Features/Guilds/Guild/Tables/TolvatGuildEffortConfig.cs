/*
 * Gives the guild effort feature its turn price and rewards straight from the definition's fields;
 * without a Reward the rewards are an empty sequence, not null.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildEffortConfig : Definition, IGuildEffortConfig
{
    public int DiamondTurnPrice = 5;

    /// <summary>For each member, when the jar opens.</summary>
    public RewardDefinition? Reward;

    public int GetDiamondTurnPrice() => DiamondTurnPrice;
    public IEnumerable<IReward> GetRewards(Container container) => Reward?.GetReward(container) ?? [];
}

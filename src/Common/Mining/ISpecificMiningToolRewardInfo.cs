/*
 * Extends a reward's info with the type of mining tool it concerns.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mining;

public interface ISpecificMiningToolRewardInfo : IRewardInfo
{
    MiningToolType GetMiningToolType();
}

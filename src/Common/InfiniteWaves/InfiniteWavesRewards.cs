/*
 * Holds prizes as plain data, keyed by wave or by a range of ranks, with either a typed amount or
 * a whole RewardDefinition.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.InfiniteWaves;

public sealed class InfWaveRewardData
{
    public int Wave;
    public ERewardType RewardType;
    public int BaseAmount;
}

public sealed class InfWaveLeaderboardRewardData
{
    public RankRange Ranks;
    public ERewardType RewardType;
    public int Amount;
}

public sealed class WaveRewardDefinition
{
    public int Wave;
    public RewardDefinition Reward;
}

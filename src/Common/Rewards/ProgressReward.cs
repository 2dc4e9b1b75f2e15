using System.Numerics;

namespace Brimvale.Common.Rewards;

/// <summary>A reward and the progress at which it is given.</summary>
public sealed record ProgressReward(BigInteger Progress, IReward? Reward);

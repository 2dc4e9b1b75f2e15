using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mining;

/// <summary>The next reward of a track, and how far one must get for it.</summary>
public sealed record ProgressReward(BigInteger Progress, IReward? Reward);

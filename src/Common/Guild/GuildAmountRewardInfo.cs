using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Guild;

/// <summary>An amount that a guild quest or achievement shows; it is never stacked with another.</summary>
public sealed class GuildAmountRewardInfo(ERewardType rewardType, long amount) : IAmountRewardInfo
{
    public ERewardType GetRewardType() => rewardType;
    public BigInteger GetAmount() => amount;
    public bool TryStackWith(IAmountRewardInfo? other) => false;
}

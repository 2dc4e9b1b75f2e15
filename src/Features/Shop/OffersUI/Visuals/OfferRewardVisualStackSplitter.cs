/*
 * Turns one reward into the list of infos to draw, so that an amount can appear as several stacks
 * that add up to it. The rule for the reward's type gives the number of stacks. The preview is
 * returned whole when that number is 1, or, with an error in the log, when it carries no amount.
 */
using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>Shows one reward as several stacks, the larger ones first.</summary>
public static class OfferRewardVisualStackSplitter
{
    public static List<IRewardInfo> BuildDisplayRewards(IReward reward, List<RewardVisualStackRule> rules, string ownerName, ILog log)
    {
        var preview = reward.GetPreview();
        var stacks = GetRewardStacksCount(preview.GetRewardType(), rules);
        if (stacks == 1) return [preview];
        if (preview is IAmountRewardInfo counted) return SplitRewardForDisplay(counted, stacks);

        log.Error($"[{ownerName}] expects amount reward info, but got {preview.GetType().Name}");
        return [preview];
    }

    /// <summary>
    /// The first rule for a type wins. No rule, zero or a negative count gives 1, so
    /// BuildDisplayRewards never divides by zero.
    /// </summary>
    public static int GetRewardStacksCount(ERewardType rewardType, List<RewardVisualStackRule> rules) =>
        Math.Max(1, rules.Find(rule => rule.RewardType == rewardType)?.StacksCount ?? 1);

    public static List<IRewardInfo> SplitRewardForDisplay(IAmountRewardInfo reward, int stacksCount)
    {
        // The rest goes one by one to the first stacks: 11 in 3 gives 3 each and a rest of 2, so
        // 4, 4, 3. An amount below the count leaves empty stacks: 2 in 3 gives 1, 1, 0.
        var (each, rest) = BigInteger.DivRem(reward.GetAmount(), stacksCount);
        var kind = reward.GetRewardType();
        return [.. Enumerable.Range(0, stacksCount).Select(i => new SplitAmountRewardInfo(kind, i < rest ? each + 1 : each))];
    }

    sealed class SplitAmountRewardInfo(ERewardType rewardType, BigInteger amount) : IAmountRewardInfo
    {
        public ERewardType GetRewardType() => rewardType;
        public BigInteger GetAmount() => amount;

        /// <summary>
        /// Adds the other's amount to this stack and leaves the other unchanged; null or another
        /// type is refused.
        /// </summary>
        public bool TryStackWith(IAmountRewardInfo? other)
        {
            if (other?.GetRewardType() != rewardType) return false;

            amount += other.GetAmount();
            return true;
        }
    }
}

public sealed class RewardVisualStackRule
{
    public ERewardType RewardType;
    public int StacksCount;
}

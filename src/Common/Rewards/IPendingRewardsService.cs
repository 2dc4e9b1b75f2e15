namespace Brimvale.Common.Rewards;

/// <summary>Keeps rewards that were granted when they could not be shown, until the hub shows them.</summary>
public interface IPendingRewardsService
{
    void AddPendingRewards(List<IRewardInfo> pendingRewards);
    void RemovePendingRewards(List<IRewardInfo> pendingRewards);
    IReadOnlyList<IRewardInfo> GetPendingRewards();
}

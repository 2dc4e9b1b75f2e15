namespace Brimvale.Features.Rewards;

/// <summary>In memory only: the rewards are granted and saved already, and a restart merely skips their showing.</summary>
public sealed class PendingRewardsService : IPendingRewardsService
{
    readonly List<IRewardInfo> _pendingRewards = [];

    public void AddPendingRewards(List<IRewardInfo> pendingRewards)
    {
        _pendingRewards.AddRange(pendingRewards);
        RewardStacking.Stack(_pendingRewards);
    }

    public void RemovePendingRewards(List<IRewardInfo> pendingRewards) => _pendingRewards.RemoveAll(pendingRewards.Contains);

    public IReadOnlyList<IRewardInfo> GetPendingRewards() => _pendingRewards;
}

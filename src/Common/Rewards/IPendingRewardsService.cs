namespace Brimvale.Common.Rewards;

/// <summary>Keeps rewards that were granted when they could not be shown, until the hub shows them.</summary>
public interface IPendingRewardsService
{
    void AddPendingRewards(List<IRewardInfo> pendingRewards);
    void RemovePendingRewards(List<IRewardInfo> pendingRewards);
    IReadOnlyList<IRewardInfo> GetPendingRewards();
}

/// <summary>Shows the pending rewards when its turn in the hub's queue comes.</summary>
public interface IShowPendingRewardsTrigger : Sequence.ISequenceTrigger;

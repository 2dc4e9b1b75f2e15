/*
 * Queues rewards until the fly panel takes them, and links that panel to other code through two
 * events: one finds targets, the other asks for closing.
 */
namespace Brimvale.Features.Rewards.Fly;

public sealed class RewardFlyService(ILog log) : IRewardFlyService
{
    readonly List<RewardFlyData> _pendingRewards = [];

    public event Func<RewardFlyData, Transform?>? ResolveGenericTarget;
    public event Action? RequestCloseRewardFly;

    public bool HasPendingRewards => _pendingRewards.Count > 0;

    /// <summary>
    /// Purple stars go to the front, the latest first; AddRewards appends in the given order
    /// instead.
    /// </summary>
    public void AddReward(RewardFlyData data) =>
        _pendingRewards.Insert(data.Reward.GetRewardType() == ERewardType.PurpleStar ? 0 : _pendingRewards.Count, data);

    public void AddRewards(IEnumerable<RewardFlyData> rewards) => _pendingRewards.AddRange(rewards);
    /// <summary>
    /// This is the live list, which changes with later adds and consumes.
    /// </summary>
    public IReadOnlyList<RewardFlyData> GetPendingRewards() => _pendingRewards;
    public void RequestCloseRewardFlyPanel() => RequestCloseRewardFly?.Invoke();

    public IReadOnlyList<RewardFlyData> ConsumePendingRewards()
    {
        // Copied first, since Clear empties the list itself.
        var rewards = _pendingRewards.ToArray();
        _pendingRewards.Clear();
        return rewards;
    }

    public Transform? GetGenericTarget(RewardFlyData rewardFlyData)
    {
        // Subscribers are asked in turn, and the first target that still exists wins. Without
        // subscribers the loop has nothing to go through.
        foreach (var resolve in Delegate.EnumerateInvocationList(ResolveGenericTarget))
        {
            Transform? target = null;
            log.Guard(() => target = resolve(rewardFlyData));
            if (target is { Object.IsDestroyed: false }) return target;
        }
        return null;
    }
}

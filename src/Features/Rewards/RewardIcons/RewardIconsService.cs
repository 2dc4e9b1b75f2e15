using System.Numerics;

namespace Brimvale.Features.Rewards.Icons;

/// <summary>The icons fly on a canvas of their own: as a panel, they would take the back key from the screen below.</summary>
public sealed class RewardIconsService(IInstantiator instantiator, ContentCatalog catalog) : IRewardIconsService, ILateTickable
{
    readonly List<RewardIconData> _pendingRewards = [];
    readonly Dictionary<ERewardType, Transform> _rewardTargets = [];
    readonly Dictionary<ERewardType, BigInteger> _onTheWay = [];
    readonly Queue<ERewardType> _changed = [];
    Action? _releasePending;
    RewardIconsPanel? _panel;

    public event Action<ERewardType>? OnRewardIconCollected;
    public event Action<ERewardType>? OnAmountOnTheWayChanged;

    public IReadOnlyList<RewardIconData> PendingRewards => _pendingRewards;

    public void OnRewardCollected(ERewardType rewardType) => OnRewardIconCollected?.Invoke(rewardType);

    public void AnimateRewards(IEnumerable<RewardIconData> rewards)
    {
        _panel ??= instantiator.Instantiate<RewardIconsPanel>(catalog.Template("reward-icons-panel"));
        foreach (var reward in rewards) _panel.Show(reward);
    }

    public void MakeWay() => _panel?.MakeWay();

    public void AddPendingRewards(IEnumerable<RewardIconData> rewards)
    {
        foreach (var reward in rewards)
        {
            _pendingRewards.Add(reward);
            _releasePending += HoldBack(reward.RewardInfo);
        }
    }

    public void ClearPendingRewards()
    {
        _pendingRewards.Clear();
        _releasePending?.Invoke();
        _releasePending = null;
    }

    public void RegisterTargetProvider(ERewardType rewardType, Transform target) => _rewardTargets.TryAdd(rewardType, target);

    public void UnregisterTargetProvider(ERewardType rewardType) => _rewardTargets.Remove(rewardType);

    public bool TryGetTarget(ERewardType rewardType, out Transform target) => _rewardTargets.TryGetValue(rewardType, out target!);

    /// <summary>The kind's counter, or else the place that takes all kinds; null if the screen has neither.</summary>
    public Transform? GoalOf(ERewardType rewardType) =>
        _rewardTargets.GetValueOrDefault(rewardType) ?? _rewardTargets.GetValueOrDefault(ERewardType.NotSet);

    public bool InRewardFlow() => _panel?.IsBusy == true;

    public BigInteger GetAmountOnTheWay(ERewardType rewardType) => _onTheWay.GetValueOrDefault(rewardType);

    /// <summary>Keeps a reward that is granted out of its counter, until the returned action is called.</summary>
    public Action HoldBack(IRewardInfo reward)
    {
        var amount = (reward as IAmountRewardInfo)?.GetAmount() ?? 0;
        AddOnTheWay(reward.GetRewardType(), amount);
        return () => AddOnTheWay(reward.GetRewardType(), -amount);
    }

    // Told once a frame, so that counters don't flicker while a reward passes from one holder to the next.
    public void LateTick()
    {
        while (_changed.TryDequeue(out var rewardType)) OnAmountOnTheWayChanged?.Invoke(rewardType);
    }

    internal void AddOnTheWay(ERewardType rewardType, BigInteger amount)
    {
        _onTheWay[rewardType] = GetAmountOnTheWay(rewardType) + amount;
        if (!_changed.Contains(rewardType)) _changed.Enqueue(rewardType);
    }
}

/*
 * Wraps one saved block of the mine and adds what is not saved with it: its connection shapes,
 * whether it can be reached and whether it was removed. HP, type, reward and owed damage go
 * straight to the saved item, while the setters for the rest store the value and raise their event
 * without comparing it with the old one. A blow runs through HitBlock, which claims the reward
 * before it announces the new HP.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Mining;

public sealed class MiningServiceItem(MiningRepositoryItem saved) : IMiningServiceItem
{
    MiningConnectionType _connectionType, _reachabilityConnectionType;
    bool _isReachable, _isRemoved;

    public event Action? OnCurrentHPChanged;
    public event Action? OnReachabilityChanged;
    public event Action? OnConnectionTypeChanged;
    public event Action? OnReachabilityConnectionTypeChanged;
    public event Action<List<IRewardInfo>>? OnRewardClaimed;

    public int OwedDamage { get => saved.OwedDamage; set => saved.OwedDamage = value; }

    public MiningBlockType GetBlockType() => saved.GetBlockType();
    public int GetCurrentHP() => saved.GetCurrentHP();
    public IRewardInfo? GetReward() => saved.GetReward()?.GetPreview();
    public MiningConnectionType GetConnectionType() => _connectionType;
    public MiningConnectionType GetReachabilityConnectionType() => _reachabilityConnectionType;
    public bool IsReachable() => _isReachable;
    public bool IsValid() => !_isRemoved;
    public bool CanClaimReward() => GetCurrentHP() == 0 && saved.GetReward() != null;
    public bool CanBeHit() => _isReachable && GetCurrentHP() > 0;

    public void SetConnectionType(MiningConnectionType connectionType)
    {
        _connectionType = connectionType;
        OnConnectionTypeChanged?.Invoke();
    }

    public void SetReachabilityConnectionType(MiningConnectionType connectionType)
    {
        _reachabilityConnectionType = connectionType;
        OnReachabilityConnectionTypeChanged?.Invoke();
    }

    public void SetReachability(bool isReachable)
    {
        _isReachable = isReachable;
        OnReachabilityChanged?.Invoke();
    }

    /// <summary>
    /// The wrapper outlives its place in the grid, so views can still ask IsValid and learn that
    /// they have to go.
    /// </summary>
    public void OnRemoved()
    {
        _isRemoved = true;
        saved.OnRemoved();
    }

    public void ClaimReward()
    {
        if (saved.GetReward() is not { } reward) return;
        var granted = reward.Claim(EAnalyticsPlacementType.mining, EAnalyticsRewardSourceType.gameplay);
        // Cleared before the event, so listeners already find no reward, and a second call returns
        // at the top.
        saved.SetReward(null);
        OnRewardClaimed?.Invoke(granted);
    }

    public void HitBlock(int damage)
    {
        // Settled even when the block has no HP left, so no debt stays on a hollow.
        OwedDamage = 0;
        if (GetCurrentHP() <= 0) return;
        // Surplus damage is lost: 3 on a block with 2 HP leaves 0, not -1.
        var hp = Math.Max(GetCurrentHP() - damage, 0);
        if (hp == 0)
        {
            ClaimReward();
            saved.SetBlockType(MiningBlockType.Empty);
        }

        saved.SetCurrentHP(hp);
        // Raised last, so listeners read the new HP and, for a broken block, the type Empty.
        OnCurrentHPChanged?.Invoke();
    }
}

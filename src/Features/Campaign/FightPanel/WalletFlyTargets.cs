/*
 * Points reward flights at the counters for coins and diamonds. The handler is added on enabling
 * and removed on disabling, so a disabled component no longer answers for the flight service.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.UI.FightPanel;

/// <summary>While home is shown, queued flights of coins and diamonds end at its counters.</summary>
public sealed class WalletFlyTargets : Component
{
    IRewardFlyService _flights;
    IRewardIconsService _icons;

    void Construct(IRewardFlyService flights, IRewardIconsService icons) => (_flights, _icons) = (flights, icons);

    protected override void OnEnabled() => _flights.ResolveGenericTarget += ResolveRewardFlyTarget;
    protected override void OnDisabled() => _flights.ResolveGenericTarget -= ResolveRewardFlyTarget;

    /// <summary>
    /// Null for other reward types, and also when no counter is known for the type.
    /// </summary>
    Transform? ResolveRewardFlyTarget(RewardFlyData data) =>
        data.Reward.GetRewardType() is (ERewardType.Coins or ERewardType.Diamonds) and var kind
        && _icons.TryGetTarget(kind, out var counter) ? counter : null;
}

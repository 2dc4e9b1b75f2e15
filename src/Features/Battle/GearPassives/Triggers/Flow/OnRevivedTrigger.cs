/*
 * Fires when the unit's own attackable raises OnRevive.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When the hero stands again.</summary>
public sealed class OnRevivedTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Add(() => Self.OnRevive += OnRevive, () => Self.OnRevive -= OnRevive);

    /// <summary>
    /// Drops the argument; Fire itself as the handler would send the hero along.
    /// </summary>
    void OnRevive(AttackableBehaviour hero) => Fire();
}

/*
 * Uses the base aura only to know which allies are in reach, and listens to resolved hits for as
 * long as it is enabled. A successful hit by one of those allies rolls the poison chance and, if
 * it succeeds, applies a dose to the target in that ally's name.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>The hits of the allies in this aura may poison. Parameters: a filter key and the GenericPoison stats.</summary>
public sealed class UnitAuraAllyPoisonOnHitBehaviour : UnitAuraPassiveActionBehaviour
{
    Template<StatusEffectBehaviour> _poison;

    InGameEventsContainer _events;

    void Construct(InGameEventsContainer events) => _events = events;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnAfterDamageInstanceResolved += OnAfterDamageInstanceResolved;
    }

    protected override void OnDisabled()
    {
        _events.OnAfterDamageInstanceResolved -= OnAfterDamageInstanceResolved;
        base.OnDisabled();
    }

    /// <summary>
    /// Keeps the poison parameters from being laid on the allies as stat modifiers.
    /// </summary>
    protected override bool IsModifier(StatAttribute attribute) => false;

    void OnAfterDamageInstanceResolved(DamageInstance hit)
    {
        // The hit event also reports units outside the aura, so the source must be among the
        // current targets.
        if (hit.Source is not { } ally || !_currentAuraTargets.Contains(ally) || !CanUse()) return;
        if (!UnitOnSuccessfulHitBehaviour.IsSuccessfulHit(hit, DamageTags)) return;

        if (World.Random.RollFraction(Parameter(SA.GenericPoisonChance)))
            new PoisonDose(Parameter).Apply(_poison, ally, hit.Target, DamageTags.PoisonDotDamageTag);
    }
}

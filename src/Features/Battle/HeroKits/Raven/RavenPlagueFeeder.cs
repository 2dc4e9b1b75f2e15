/*
 * Heals the hero whenever a resolved poison hit leaves a unit of another side dead. It listens to
 * the shared battle events and not to her own hits, so OnDestroyed must remove the handler that
 * Initialize adds.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>Every enemy that dies of poison, whoever gave it, heals Raven.</summary>
public sealed class RavenPlagueFeeder : UnitActionBehaviour
{
    /// <summary>Flies from the fallen to her.</summary>
    string? _feedEffect;

    InGameEventsContainer _events;

    void Construct(InGameEventsContainer events) => _events = events;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnAfterDamageInstanceResolved += OnAfterDamageInstanceResolved;
    }

    protected override void OnDestroyed() => _events.OnAfterDamageInstanceResolved -= OnAfterDamageInstanceResolved;

    void OnAfterDamageInstanceResolved(DamageInstance hit)
    {
        // Only the hit just resolved counts: a poisoned enemy that falls to another kind of damage
        // heals nothing.
        if (!hit.Target.isDead || hit.Target.UnitType == Unit.UnitType || !hit.ContainsDamageTag(DamageTags.PoisonDotDamageTag)) return;
        if (!CanUse() || Owner.isDead) return;

        hit.Target.PlayEffect(_feedEffect)?.FlyTo(Unit.Animation.Character.BodyPoint);
        Owner.HealPercent(Unit.GetStat(SA.RavenPlagueFeederHealAmount));
        Unit.FlashCards(SA.RavenPlagueFeederHealAmount);
    }
}

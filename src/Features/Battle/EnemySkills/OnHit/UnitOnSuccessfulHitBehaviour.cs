using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Reacts to the hits that its unit lands on the other side.</summary>
public abstract class UnitOnSuccessfulHitBehaviour : UnitPassiveActionBehaviour
{
    protected InGameEventsContainer _inGameEventsContainer;

    /// <summary>A hit that hurt the other side; misses, hits for nothing and damage over time are none.</summary>
    public static bool IsSuccessfulHit(DamageInstance hit, DamageTagsDefinitionsProvider tags) =>
        hit is { IsMissed: false, Source: { } source }
        && source.UnitType != hit.Target.UnitType
        && hit.Damage > 0
        && !hit.ContainsDamageTag(tags.DotDamageTag);

    void Construct(InGameEventsContainer events) => _inGameEventsContainer = events;

    protected override void OnEnabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved += OnAfterDamageInstanceResolved;

    protected override void OnDisabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved -= OnAfterDamageInstanceResolved;

    protected abstract void OnSuccessfulHit(DamageInstance hit);

    void OnAfterDamageInstanceResolved(DamageInstance hit)
    {
        if (Unit != null && hit.Source == Owner && IsSuccessfulHit(hit, DamageTags) && CanUse()) OnSuccessfulHit(hit);
    }
}

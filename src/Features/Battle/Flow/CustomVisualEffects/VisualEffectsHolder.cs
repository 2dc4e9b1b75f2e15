/*
 * Subscribes to returned damage only while enabled, and for a hit with a known source spawns a
 * line effect and starts it from the attacker's transform to the target's.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Shows damage on its way back to the attacker.</summary>
public sealed class VisualEffectsHolder : Component
{
    static readonly Vector2 ChestHeight = new(0, 0.5f);

    Template<ReturnDamageVFX> _returnDamageVFX;

    IInstantiator _instantiator;
    InGameEventsContainer _events;

    void Construct(IInstantiator instantiator, InGameEventsContainer events) => (_instantiator, _events) = (instantiator, events);

    public void SpawnReturnDamageVFX(Transform source, Transform target, Vector2 offset) =>
        _instantiator.Instantiate(_returnDamageVFX, Object).Play(source, target, offset);

    protected override void OnEnabled() => _events.OnDamageReturned += OnDamageReturned;

    protected override void OnDisabled() => _events.OnDamageReturned -= OnDamageReturned;

    void OnDamageReturned(DamageInstance hit)
    {
        // A hit can come without a source, and then the line would lack one of its ends, so
        // nothing is spawned.
        if (hit.Source != null) SpawnReturnDamageVFX(hit.Source.Transform, hit.Target.Transform, ChestHeight);
    }
}

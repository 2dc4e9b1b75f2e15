using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Stands for its unit's ReturnDamage stat, so that thorns can have cues like any other skill. It changes nothing.</summary>
public sealed class ReturnedDamageSkill : UnitPassiveActionBehaviour
{
    InGameEventsContainer _events;

    void Construct(InGameEventsContainer events) => _events = events;

    protected override void OnEnabled() => _events.OnDamageReturned += OnDamageReturned;

    protected override void OnDisabled() => _events.OnDamageReturned -= OnDamageReturned;

    void OnDamageReturned(DamageInstance returned)
    {
        if (returned.Source == Owner) NotifyActed(returned.Target);
    }
}

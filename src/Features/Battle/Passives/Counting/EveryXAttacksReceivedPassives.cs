using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires on every X-th hit that the unit receives.</summary>
public abstract class EveryXAttacksReceivedPassives : EveryXPassive
{
    /// <summary>Counts before a hit is applied, so that the effect can still change it; dodged hits then don't count.</summary>
    bool _triggerBeforeTakeDamage;

    /// <summary>Without a rate stat: fires on every hit.</summary>
    bool _triggerEveryAttack;

    /// <param name="damage">None when it fires because its card was picked.</param>
    protected abstract void TriggerEffect(DamageInstance? damage);

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        if (_triggerBeforeTakeDamage)
        {
            Attackable.OnBeforeTakeDamage += Count;
            return;
        }

        Attackable.OnAfterTakeDamage += Count;
        Attackable.OnEvade += Count;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        Attackable.OnBeforeTakeDamage -= Count;
        Attackable.OnAfterTakeDamage -= Count;
        Attackable.OnEvade -= Count;
    }

    protected override void StartCounter(StatModifier counter, int rate)
    {
        counter.Value = _triggerBeforeTakeDamage ? rate : 1;
        if (!_triggerBeforeTakeDamage) TryTriggerEffect(() => TriggerEffect(null));
    }

    void Count(DamageInstance hit)
    {
        // A pin that Jester catches travels as a hit on himself.
        if (hit.Source == Attackable) return;

        if (_rateStat != null) TryIncrementAndTriggerCounters(() => TriggerEffect(hit));
        else if (_triggerEveryAttack) TryTriggerEffect(() => TriggerEffect(hit));
    }
}

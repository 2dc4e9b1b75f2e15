namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires on every X-th pass over the unit's actions; extra attacks and counter-attacks are passes too.</summary>
public abstract class EveryXAttackPassive : EveryXPassive
{
    /// <summary>Counts when a pass begins rather than when it ends.</summary>
    bool _onAttackStart = true;

    /// <summary>Also fires when the card is picked.</summary>
    bool _triggerOnPick = true;

    protected abstract void TriggerEffect();

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        if (_onAttackStart) _unit.OnBeforeAllUnitActionsActivate += Count;
        else _unit.OnAfterAllUnitActionsActivate += Count;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.OnBeforeAllUnitActionsActivate -= Count;
        _unit.OnAfterAllUnitActionsActivate -= Count;
    }

    protected override void StartCounter(StatModifier counter, int rate)
    {
        if (!_triggerOnPick) return;

        counter.Value = 0;
        ShowCounter(counter);
        TryTriggerEffect(TriggerEffect);
    }

    void Count() => TryIncrementAndTriggerCounters(TriggerEffect);
}

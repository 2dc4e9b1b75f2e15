namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires when its counter is added to the unit's stats, and from then on in every X-th turn.</summary>
public abstract class EveryXTurnsPassive : EveryXPassive
{
    /// <summary>Counts when a turn begins rather than when it ends.</summary>
    bool _onTurnStart;

    protected abstract void TriggerEffect();

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _unit.Stats.OnStatsChanged += StartNewCounters;
        if (_onTurnStart) _unit.OnTurnStarted += Count;
        else _unit.OnTurnEnded += Count;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.UnitCardWithStats?.StatsContainer.OnStatsChanged -= StartNewCounters;
        _unit.OnTurnStarted -= Count;
        _unit.OnTurnEnded -= Count;
    }

    protected override void StartCounter(StatModifier counter, int rate)
    {
        counter.Value = 1;
        TryTriggerEffect(TriggerEffect);
    }

    void Count() => TryIncrementAndTriggerCounters(TriggerEffect);
}

using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit grows at the start of each of its turns. Every parameter is a stat with its step.</summary>
public sealed class UnitTurnBasedStatGainBehaviour : UnitPassiveActionBehaviour
{
    StatGrowth? _growth;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _growth = new StatGrowth(unit.Stats, Parameters, SourceId);
        unit.OnTurnStarted += OnTurnStarted;
    }

    protected override void OnDisabled()
    {
        if (_growth == null) return;

        Unit.OnTurnStarted -= OnTurnStarted;
        _growth.Clear();
    }

    void OnTurnStarted()
    {
        if (CanUse()) _growth!.Grow();
        else _growth!.Clear();

        NotifyLevel(Owner, _growth.Level);
        if (_growth.Level > 0) NotifyActed(Owner);
    }
}

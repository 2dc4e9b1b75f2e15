using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>A tool that acts once a round, when the first of the hero's side begins its turn.</summary>
public abstract class TurnHexToolBehaviour : HexToolBehaviour
{
    readonly Dictionary<UnitBehaviour, Action> _subscribedUnits = [];
    readonly HashSet<UnitBehaviour> _unitsTurnedThisRound = [];

    protected abstract void HandleTurnStart();

    protected override void OnWaveStarted()
    {
        _unitsTurnedThisRound.Clear();
        if (_subscribedUnits.Count == 0) Lane.UnitsContainer.PlayerUnits.ForEach(SubscribeToUnit);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var (unit, handler) in _subscribedUnits) unit.OnTurnStarted -= handler;
    }

    void SubscribeToUnit(UnitBehaviour unit)
    {
        if (!AttackableBehaviour.IsAlive(unit.GetAttackable())) return;

        _subscribedUnits[unit] = () => HandleUnitTurnStarted(unit);
        unit.OnTurnStarted += _subscribedUnits[unit];
    }

    // Whoever has had his turn already begins a new round, so it doesn't matter who fell or left meanwhile.
    void HandleUnitTurnStarted(UnitBehaviour unit)
    {
        if (_unitsTurnedThisRound.Contains(unit)) _unitsTurnedThisRound.Clear();
        _unitsTurnedThisRound.Add(unit);
        if (_unitsTurnedThisRound.Count == 1) HandleTurnStart();
    }
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Once a turn, before the first action with which the hero acts again.</summary>
public sealed class OnMultiAttackTrigger : RuntimeTriggerBase
{
    bool _firedThisTurn;

    protected override void Initialize()
    {
        Listen.TurnStart(() => _firedThisTurn = false);
        Listen.TurnEnd(() => _firedThisTurn = false);
        Listen.Add(() => _unit.OnBeforeUnitActionActivate += OnAction, () => _unit.OnBeforeUnitActionActivate -= OnAction);
    }

    void OnAction()
    {
        if (_firedThisTurn || !_unit.IsExecutingMultiAttack()) return;

        _firedThisTurn = true;
        Fire();
    }
}

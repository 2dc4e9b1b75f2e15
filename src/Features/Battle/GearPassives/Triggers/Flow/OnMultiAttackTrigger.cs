namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before each action of a pass in which the hero acts again.</summary>
public sealed class OnMultiAttackTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Add(
        () => _unit.OnBeforeUnitActionActivate += OnAction, () => _unit.OnBeforeUnitActionActivate -= OnAction);

    void OnAction() => FireIf(_unit.IsExecutingMultiAttack());
}

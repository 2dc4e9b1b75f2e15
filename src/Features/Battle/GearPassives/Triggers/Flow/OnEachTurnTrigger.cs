namespace Brimvale.Features.Battle.GearPassives;

/// <summary>At the start of each of the hero's turns.</summary>
public sealed class OnEachTurnTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.TurnStart(Fire);
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>At the start of every n-th turn of the hero's.</summary>
public sealed class EveryXTurnsTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.TurnStart(() => FireIf(IsDue(SA.TurnsCounter, Count(SA.TurnsCounter) + 1)));
}

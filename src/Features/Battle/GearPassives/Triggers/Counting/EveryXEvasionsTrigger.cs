namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On every n-th dodge, with the hit that missed.</summary>
public sealed class EveryXEvasionsTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Evade(hit => FireIf(IsDue(SA.EvasionCounter, Count(SA.EvasionCounter)), hit));
}

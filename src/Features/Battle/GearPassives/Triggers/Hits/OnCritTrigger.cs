namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After each critical hit of the hero's.</summary>
public sealed class OnCritTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.AfterHit(hit => FireIf(hit.IsCrit && hit.IsDealtBy(_unit), hit));
}

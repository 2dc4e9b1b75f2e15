namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before each hit of the hero's on one who has at least a share of his health.</summary>
public sealed class TargetHpAbovePercentTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.BeforeHit(hit =>
        FireIf(hit.IsDealtBy(_unit) && Value(SA.HealthPercent) is var least and > 0 && hit.Target.HealthPercent() >= least, hit));
}

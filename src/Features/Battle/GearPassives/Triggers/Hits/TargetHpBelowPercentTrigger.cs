namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before each hit of the hero's that hurts one who has less than a share of his health.</summary>
public sealed class TargetHpBelowPercentTrigger : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.BeforeHit(hit =>
            FireIf(hit.IsDealtBy(_unit) && hit.Damage > 0 && hit.Target.HealthPercent() < Value(SA.HealthPercent), hit));
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Once a battle, when a hit leaves the hero standing below a share of his health. All such triggers share one latch.</summary>
public sealed class SelfHpBelowPercentOneShotTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.AfterHit(_ =>
    {
        if (Self.isDead || Count(Keys.HpBelowPercentOneShotFiredCount) > 0 || Self.HealthPercent() >= Value(SA.HealthPercent)) return;

        _unit.IncrementStat(Keys.HpBelowPercentOneShotFiredCount);
        Fire();
    });
}

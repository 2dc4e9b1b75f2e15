namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On while the hero has less than a share of his health. It looks when a fight starts and after every hit.</summary>
public sealed class SelfHpBelowPercentSwitchTrigger : SwitchTrigger
{
    protected override bool Holds => Self.HealthPercent() < Value(SA.HealthPercent);

    protected override void Initialize()
    {
        Listen.FightStart(Evaluate);
        Listen.AfterHit(_ => Evaluate());
    }
}

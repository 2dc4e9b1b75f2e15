namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On while the hero has at least a share of his health. It looks when a fight starts and after every hit.</summary>
public sealed class SelfHpAbovePercentSwitchTrigger : SwitchTrigger
{
    protected override bool Holds => Value(SA.HealthPercent) is var least and > 0 && Self.HealthPercent() >= least;

    protected override void Initialize()
    {
        Listen.FightStart(Evaluate);
        Listen.AfterHit(_ => Evaluate());
    }
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat for the next attacks that the hero takes or dodges.</summary>
public sealed class SGearEffectHeroStatChangeForIncomingAttacks : StackedStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.AfterWound(_ => CountDownAll());
        Listen.Evade(_ => CountDownAll());
    }

    protected override void Execute()
    {
        if (Value(SA.AttackCounter) > 0) AddStack(Rounded(SA.AttackCounter), [Parameters[0]]);
    }
}

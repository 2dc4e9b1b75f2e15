namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat until so many of the hero's turns have ended.</summary>
public sealed class SGearEffectHeroStatChangeForTurns : StackedStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.TurnEnd(CountDownAll);
    }

    protected override void Execute()
    {
        if (Value(SA.TurnsCounter) > 0) AddStack(Rounded(SA.TurnsCounter), [Parameters[0]]);
    }
}

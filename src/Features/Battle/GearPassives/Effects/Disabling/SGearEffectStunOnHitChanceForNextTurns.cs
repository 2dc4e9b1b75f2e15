namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Until so many of the hero's turns have ended, each of his hits may stun. Another firing starts the count anew.</summary>
public sealed class SGearEffectStunOnHitChanceForNextTurns : StunEffect
{
    int TurnsLeft
    {
        get => Stats.Recall(SourceId);
        set => Stats.Note(SourceId, value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.TurnEnd(() => TurnsLeft--);
        Listen.BeforeHit(hit =>
        {
            if (hit.IsDealtBy(_unit) && TurnsLeft > 0 && Rolls(Value(Keys.StunOnHitChancePercent))) Stun(hit.Target, StunTurnsRoundedUp);
        });
    }

    protected override void Execute()
    {
        if (StunTurnsRoundedUp >= 1 && Rounded(SA.TurnsCounter) is var turns and >= 1) TurnsLeft = turns;
    }
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After each hit that the hero takes in his first so many turns of a fight.</summary>
public sealed class OnHitDuringFirstXTurnsTrigger : RuntimeTriggerBase
{
    int _localTurnIndex;

    protected override void Initialize()
    {
        Listen.FightStart(() => _localTurnIndex = 0);
        Listen.TurnStart(() => _localTurnIndex++);
        Listen.AfterHit(hit => FireIf(IsWound(hit) && _localTurnIndex >= 1 && _localTurnIndex <= Value(SA.TurnsCounter)));
    }
}

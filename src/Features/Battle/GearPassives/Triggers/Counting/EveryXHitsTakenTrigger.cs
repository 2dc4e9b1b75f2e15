namespace Brimvale.Features.Battle.GearPassives;

/// <summary>One hit before every n-th that the hero takes, so that a guard for the next hit meets that one.</summary>
public sealed class EveryXHitsTakenTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.AfterHit(hit =>
        FireIf(hit.Target == Self && !hit.IsMissed && hit.Damage >= 0
            && IsDue(SA.ReceiveAttackCounter, Count(SA.ReceiveAttackCounter) + 1), hit));
}

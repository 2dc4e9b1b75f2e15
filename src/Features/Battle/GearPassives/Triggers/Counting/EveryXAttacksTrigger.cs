namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before each hit of every n-th attack of the battle.</summary>
public sealed class EveryXAttacksTrigger : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.BeforeHit(hit => FireIf(IsOwnAttack(hit) && IsDue(SA.AttackCounter, hit.Attack.InBattle), hit));
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After a hit of the hero's that has killed outright.</summary>
public sealed class OnInstantKillTrigger : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.AfterHit(hit => FireIf(hit.IsInstaKill && hit.Target.isDead && hit.IsDealtBy(_unit), hit));
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After each critical hit that the hero takes.</summary>
public sealed class OnHeroHitCritTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.AfterHit(hit => FireIf(hit.IsCrit && IsWound(hit), hit));
}

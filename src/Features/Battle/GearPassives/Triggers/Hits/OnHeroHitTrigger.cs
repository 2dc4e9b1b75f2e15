namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After each hit that the hero takes.</summary>
public sealed class OnHeroHitTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.AfterHit(hit => FireIf(IsWound(hit), hit));
}

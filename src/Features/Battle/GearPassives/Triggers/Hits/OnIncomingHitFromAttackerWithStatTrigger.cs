namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before each hit on the hero by one who has a certain stat.</summary>
public sealed class OnIncomingHitFromAttackerWithStatTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.BeforeHit(hit => FireIf(hit.IsAimedAt(_unit) && IsFromMarked(hit), hit));
}

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With each kill of one who has a certain stat.</summary>
public sealed class OnKillTargetWithStatTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Kill(target => FireIf(IsMarked(target), target));
}

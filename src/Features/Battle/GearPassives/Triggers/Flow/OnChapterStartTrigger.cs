namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a battle starts, but not when it is resumed.</summary>
public sealed class OnChapterStartTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.ChapterStart(Fire);
}

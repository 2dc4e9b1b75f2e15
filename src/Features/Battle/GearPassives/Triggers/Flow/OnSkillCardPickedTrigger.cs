namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With each card that is taken.</summary>
public sealed class OnSkillCardPickedTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.CardPicked(Fire);
}

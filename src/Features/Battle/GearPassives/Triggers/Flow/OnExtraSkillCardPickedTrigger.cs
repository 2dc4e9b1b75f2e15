namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With the card of an extra choice.</summary>
public sealed class OnExtraSkillCardPickedTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Add(
        () => _inGameEventsContainer.OnExtraSkillCardPicked += Fire, () => _inGameEventsContainer.OnExtraSkillCardPicked -= Fire);
}

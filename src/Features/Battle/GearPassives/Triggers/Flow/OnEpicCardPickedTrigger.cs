using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With each epic card that is taken.</summary>
public sealed class OnEpicCardPickedTrigger : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.CardPicked(card => FireIf(card.GetRarityData().GetRarityType() == SkillRarityType.Epic, card));
}

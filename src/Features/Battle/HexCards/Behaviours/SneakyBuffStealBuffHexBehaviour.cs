using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Takes one of the opponent's blessings.</summary>
public sealed class SneakyBuffStealBuffHexBehaviour : StealHexBehaviour
{
    /// <summary>It has done all it does when it is bought, so it is no loot.</summary>
    PantheonAttributeSkillCard _adrenalineSkillCard;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HexBuffSkillStealTrigger;

    protected override SkillCategory Category => SkillCategory.HexHeroBuff;

    protected override string Kind => "buff";

    protected override bool CanBeStolen(ISkillCardDefinition card) =>
        base.CanBeStolen(card) && card.GetDefinitionId() != _adrenalineSkillCard.Id;
}

using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Draws the offers of one selection.</summary>
public interface ISkillCardSelectionGenerator
{
    /// <summary>Every card that the hero could still pick, by identifier.</summary>
    List<ISkillCardDefinition> GetAllAvailableSkills();

    /// <summary>Up to three different cards; fewer, or none, when the deck has run dry.</summary>
    List<ISkillCardDefinition> GetSelectingSkills(bool isSelectingAllSkillsForRV);

    int GetSkillCardPrice(ISkillCardDefinition skillCardDefinition);

    /// <summary>How the last take-all offer was put together, if the generator tells.</summary>
    string? GetTakeAllTypeForRV();
}

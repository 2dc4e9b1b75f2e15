using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.DeckBuilding;

/// <summary>Which cards make up a hero's deck in each mode. Every list is the caller's own; a hero without a deck is refused.</summary>
public interface IHeroDecksService
{
    /// <summary>The hero's own cards, the common ones, then his equipped ultimates; locked ones only with the status Locked.</summary>
    List<ISkillCardDefinition> GetSkillCardsForHeroDefinition(string heroDefinitionId, CardStatus minimumStatus);

    /// <summary>The cards that compete for the hero's slots. With deck building on, his deck has those up to the status asked.</summary>
    IReadOnlyList<ISkillCardDefinition> GetDeckBuildingCardsForHeroDefinition(string heroDefinitionId);

    List<ISkillCardDefinition> GetCommonCards(bool includeLocked);

    /// <summary>The heroes who have the card in the deck of any mode, or as an ultimate.</summary>
    List<IHeroDefinition> GetHeroesUsingSkill(ISkillCardDefinition skillCardDefinition);

    /// <summary>The league knows no locked cards.</summary>
    List<ISkillCardDefinition> GetPantheonSkillCardsForHeroDefinition(string heroDefinitionId);

    List<ISkillCardDefinition> GetPantheonPreselectableSkillCardsForHeroDefinition(string heroDefinitionId);

    /// <summary>The same without the ultimates.</summary>
    IReadOnlyList<ISkillCardDefinition> GetPantheonPreselectableSkillCardMetaReferencesForHeroDefinition(string heroDefinitionId);

    int GetPantheonPreSelectedCardsCount(string heroDefinitionId);
    List<ISkillCardDefinition> GetPantheonHexCards();
    List<ISkillCardDefinition> GetPantheonHealCards();
}

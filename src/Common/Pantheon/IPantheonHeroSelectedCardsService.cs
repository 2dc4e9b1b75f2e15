using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Pantheon;

/// <summary>The cards with which each hero begins a league match.</summary>
public interface IPantheonHeroSelectedCardsService
{
    /// <summary>Raised after every load. All slots are new then.</summary>
    event Action? OnCardSlotsListChanged;

    IReadOnlyList<IPantheonHeroSelectedCardSlotServiceItem> AllCardSlots { get; }

    /// <summary>Those that the hero may begin with.</summary>
    List<ISkillCardDefinition> GetAllHeroSkillCardDefinitions(string heroId);

    /// <summary>Those in the hero's slots, in their order. A card that the hero has lost leaves its slot.</summary>
    List<ISkillCardDefinition> GetAllHeroEquippedSkillCardDefinitions(string heroId);

    List<ISkillCardDefinition> GetDefaultHeroPreselectedSkillCardDefinitions(string heroId);
    IReadOnlyList<IPantheonHeroSelectedCardSlotServiceItem> GetAllCardSlotsForHero(string heroId);
    IPantheonHeroSelectedCardSlotServiceItem? GetCardSlot(string heroId, int slotIndex);
}

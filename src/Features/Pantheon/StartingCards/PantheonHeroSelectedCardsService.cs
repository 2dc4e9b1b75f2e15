/*
 * Keeps the list of card slots that heroes have for their starting cards. Each time the repository
 * reports a load, missing slots are created with default cards, the usable ones are wrapped as
 * service items, and OnCardSlotsListChanged is raised. Lookups read this list, which is empty
 * until then, while changes made through an item go to the saved record.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonHeroSelectedCardsService : IPantheonHeroSelectedCardsService
{
    readonly IPantheonHeroSelectedCardsConfig _config;
    readonly PantheonHeroSelectedCardsRepository _repository;
    readonly IHeroDecksService _decks;
    readonly IHeroesService _heroes;
    readonly ILog _log;

    /// <summary>
    /// Replaced as a whole by OnRepositoryLoaded, so lists and items fetched before a load must be
    /// fetched again after it.
    /// </summary>
    List<IPantheonHeroSelectedCardSlotServiceItem> _allSelectedCardSlots = [];

    public PantheonHeroSelectedCardsService(IPantheonHeroSelectedCardsConfig config, PantheonHeroSelectedCardsRepository repository,
        IHeroDecksService decks, IHeroesService heroes, ILog log)
    {
        (_config, _repository, _decks, _heroes, _log) = (config, repository, decks, heroes, log);
        // Comes after the fields are assigned, because the callback reads them.
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public event Action? OnCardSlotsListChanged;

    public IReadOnlyList<IPantheonHeroSelectedCardSlotServiceItem> AllCardSlots => _allSelectedCardSlots;

    /// <summary>
    /// Comes from a different query than CardsOf, which decides how many slots are in use.
    /// </summary>
    public List<ISkillCardDefinition> GetAllHeroSkillCardDefinitions(string heroId) =>
        _decks.GetPantheonPreselectableSkillCardsForHeroDefinition(heroId);

    /// <summary>
    /// Follows the order of the slots and leaves out empty ones. It also writes: a slot whose card
    /// is not among those the hero can preselect is emptied on the way.
    /// </summary>
    public List<ISkillCardDefinition> GetAllHeroEquippedSkillCardDefinitions(string heroId)
    {
        List<ISkillCardDefinition> equipped = [];
        var cards = GetAllHeroSkillCardDefinitions(heroId);
        foreach (var slot in GetAllCardSlotsForHero(heroId).Where(slot => !string.IsNullOrEmpty(slot.EquippedCardDefinitionId)))
        {
            // An empty id stands for no card, so the filter above skips this slot on the next
            // call.
            if (cards.Find(card => card.GetDefinitionId() == slot.EquippedCardDefinitionId) is { } card) equipped.Add(card);
            else slot.EquipCard("");
        }

        return equipped;
    }

    /// <summary>
    /// A hero with fewer cards than the count simply gets all of them.
    /// </summary>
    public List<ISkillCardDefinition> GetDefaultHeroPreselectedSkillCardDefinitions(string heroId) =>
        [.. GetAllHeroSkillCardDefinitions(heroId).Take(_decks.GetPantheonPreSelectedCardsCount(heroId))];

    /// <summary>
    /// An unknown hero gives an empty list and an error in the log, not null.
    /// </summary>
    public IReadOnlyList<IPantheonHeroSelectedCardSlotServiceItem> GetAllCardSlotsForHero(string heroId)
    {
        var slots = _allSelectedCardSlots.FindAll(slot => slot.HeroId == heroId);
        if (slots.Count == 0) _log.Error($"Pantheon Hero Selected Card Slots with heroId: {heroId} not found");
        return slots;
    }

    public IPantheonHeroSelectedCardSlotServiceItem? GetCardSlot(string heroId, int slotIndex)
    {
        var found = _allSelectedCardSlots.Find(slot => slot.HeroId == heroId && slot.SlotIndex == slotIndex);
        if (found == null) _log.Error($"Pantheon Hero Selected Card Slot with heroId: {heroId} and slotIndex: {slotIndex} not found");
        return found;
    }

    void OnRepositoryLoaded()
    {
        // Must come before the list is built, or a new hero's slots would be absent from it until
        // the next load. The event comes last, so that listeners already find the new list.
        AddMissingSlots();
        // Sorted by index across all heroes. FindAll keeps that order, so one hero's slots come
        // out as 0, 1, 2.
        _allSelectedCardSlots =
        [
            .. _repository.GetSelectedCardSlots().Where(IsInUse).OrderBy(saved => saved.GetSlotIndex())
                .Select(saved => new PantheonHeroSelectedCardSlotServiceItem(saved)),
        ];
        OnCardSlotsListChanged?.Invoke();
    }

    // A save may name a hero who has left the game, and a hero may have few cards to begin with.
    bool IsInUse(PantheonHeroSelectedCardSlotRepositoryItem saved) => _heroes.GetHeroDefinition(saved.GetHeroId()) != null
        && saved.GetSlotIndex() >= 0 && saved.GetSlotIndex() < CardsOf(saved.GetHeroId()).Count;

    void AddMissingSlots()
    {
        // Taken once, before anything is added. That is enough, as the loop visits each hero and
        // index a single time.
        var existing = _repository.GetSelectedCardSlots().Select(saved => (saved.GetHeroId(), saved.GetSlotIndex())).ToHashSet();
        foreach (var hero in _heroes.GetHeroDefinitions().Select(hero => hero.GetDefinitionId()))
        {
            var defaults = CardsOf(hero).Take(_decks.GetPantheonPreSelectedCardsCount(hero)).ToList();
            // Slots past the preselected cards start empty: with three slots and two default
            // cards, slots 0 and 1 are filled and slot 2 gets an empty id.
            for (var index = 0; index < _config.SlotsCountPerHero; index++)
            {
                if (existing.Contains((hero, index))) continue;
                _repository.CreateAndAddHeroSelectedCardSlotRepositoryItem(
                    hero, index, defaults.ElementAtOrDefault(index)?.GetDefinitionId() ?? "");
            }
        }
    }

    // Without the ultimates, which come and go.
    IReadOnlyList<ISkillCardDefinition> CardsOf(string heroId) =>
        _decks.GetPantheonPreselectableSkillCardMetaReferencesForHeroDefinition(heroId);
}

/// <summary>
/// Holds no state of its own: it reads through to the saved record and adds the change event.
/// </summary>
public sealed class PantheonHeroSelectedCardSlotServiceItem(PantheonHeroSelectedCardSlotRepositoryItem saved)
    : IPantheonHeroSelectedCardSlotServiceItem
{
    public event Action? OnEquippedCardChanged;

    public string HeroId => saved.GetHeroId();
    public int SlotIndex => saved.GetSlotIndex();
    public string? EquippedCardDefinitionId => saved.GetEquippedCardDefinitionId();

    public void EquipCard(string? cardDefinitionId)
    {
        // Choosing the card already in the slot neither writes nor raises the event.
        if (cardDefinitionId == EquippedCardDefinitionId) return;
        saved.SetEquippedCardDefinitionId(cardDefinitionId);
        OnEquippedCardChanged?.Invoke();
    }
}

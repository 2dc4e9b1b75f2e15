/*
 * Keeps one service item for each card, works out which cards the player owns and answers
 * questions about upgrades and drops from them. Once all saves are loaded it subscribes to the
 * hero service, sorts the cards and tops up blue stars; later loads of the levels repeat the last
 * two steps. SortCards also runs when a hero or an ultimate card perk arrives, and replaces the
 * owned list while the items stay the same objects. Before the saves are loaded the lists are
 * empty and GetServiceItem returns null.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradeService(CardUpgradeService.CardUpgradeMetaFactory factory, CardUpgradeRepository repository,
    ICardUpgradeConfig config, IDataHandler saves, Lazy<IHeroesService> heroes, Lazy<IHeroDecksService> decks,
    Lazy<IBlueStarsService> blueStars, DefinitionLibrary library, GameConfig gameConfig, ILog log)
    : ICardUpgradeService, IInitializable, IDisposable
{
    public sealed class CardUpgradeMetaFactory : Factory<ISkillCardDefinition, CardUpgradeServiceItem>;

    /// <summary>
    /// Items by definition id. Entries are added and not removed, so an item once handed out stays
    /// the one for its card.
    /// </summary>
    readonly OrderedDictionary<string, ICardUpgradeServiceItem> _allServiceItems = [];
    readonly HashSet<string> _pantheonCardDefinitionIds = [];

    /// <summary>The cards that several decks share, then those of the heroes whom the player has.</summary>
    List<ICardUpgradeServiceItem> _ownedItems = [];

    public event Action? OnItemsListUpdated;
    public event Action? OnCardUpgraded;

    public bool IsInitialized { get; private set; }

    public ICardUpgradeConfig Config => config;

    public void Initialize()
    {
        saves.WhenAllDataLoaded(OnSavesLoaded);
        repository.WhenLoaded(OnLevelsLoaded);
    }

    public void Dispose()
    {
        // Nothing is subscribed before initialization, and reading heroes.Value here could create
        // the service during teardown.
        if (!IsInitialized) return;

        heroes.Value.OnHeroUnlocked -= OnHeroUnlocked;
        heroes.Value.OnPerkAcquired -= OnPerkAcquired;
    }

    public ICardUpgradeServiceItem? GetServiceItem(string skillCardDefinitionId)
    {
        if (!IsInitialized || string.IsNullOrEmpty(skillCardDefinitionId)) return null;
        if (_allServiceItems.TryGetValue(skillCardDefinitionId, out var item)) return item;
        // A card outside the decks gets its item on demand. It then appears in GetAllItems, but
        // this does not make it owned.
        if (library.TryGet<SkillBase>(skillCardDefinitionId, out var card)) return ItemOf(card);

        log.Error($"[CardUpgradeService] GetServiceItem('{skillCardDefinitionId}'): "
            + "card not found in any deck or meta lookup. Returning null.");
        return null;
    }

    public List<ICardUpgradeServiceItem> GetAllItems(ECardUpgradePoolScope scope) => Within(scope, _allServiceItems.Values);

    public List<ICardUpgradeServiceItem> GetUnlockedItems() => _ownedItems.FindAll(item => item.GetUnlocked());

    public List<ICardUpgradeServiceItem> GetLootableItems() => GetUnlockedItems().FindAll(item => item.GetMissingShardsForMaxLevel() > 0);

    public List<ICardUpgradeServiceItem> GetLootableHeroItems(ECardUpgradePoolScope scope) =>
        Within(scope, GetLootableItems().Where(item => item.IsHeroCard));

    public List<ICardUpgradeServiceItem> GetLootableSharedItems(ECardUpgradePoolScope scope) =>
        Within(scope, GetLootableItems().Where(item => !item.IsHeroCard));

    public bool NoMoreCardsToDrop() => GetLootableItems().Count == 0;

    public bool HasAnyCardToUpgrade() => GetUnlockedItems().Exists(item => item.CanLevelUp(useCoin: true));

    void OnSavesLoaded()
    {
        if (IsInitialized) return;

        // Set before SortCards, because that announces the list, and a listener that calls
        // GetServiceItem would still get null.
        IsInitialized = true;
        heroes.Value.OnHeroUnlocked += OnHeroUnlocked;
        heroes.Value.OnPerkAcquired += OnPerkAcquired;
        SortCards();
        // Has to follow SortCards, which creates the items whose levels are summed.
        EnsureBlueStarAmount();
    }

    // Another device's levels and shards have come.
    void OnLevelsLoaded()
    {
        // If the levels arrive before the rest of the saves, OnSavesLoaded does this work later.
        if (!IsInitialized) return;
        SortCards();
        EnsureBlueStarAmount();
    }

    void OnHeroUnlocked(IHeroServiceItem hero) => SortCards();

    void OnPerkAcquired(IHeroServiceItem hero, IHeroPerkServiceItem perk)
    {
        if (perk.GetPerkDefinition().GetPerkType() == EHeroPerkType.UltimateCard) SortCards();
    }

    void SortCards()
    {
        // With the new decks on, only unlocked heroes are read. With them off, locked heroes are
        // read too but marked as not owned, so that their decks still help to show which cards are
        // shared.
        var inDecks = heroes.Value.GetHeroServiceItems()
            .Where(hero => hero.IsUnlocked() || !gameConfig.NewDecksConfig.IsEnabled)
            .SelectMany(hero => CardsOf(hero).Select(card => (Item: ItemOf(card), IsOwned: hero.IsUnlocked())))
            .ToList();
        var league = decks.Value.GetPantheonHexCards().Concat(decks.Value.GetPantheonHealCards()).Select(ItemOf).ToList();
        _pantheonCardDefinitionIds.UnionWith(league.Select(item => item.DefinitionId));

        // Counts how often an item occurs in the decks and the league lists; ItemOf returns the
        // same object for the same id, so repeats add up. Two or more make a card shared, unless
        // it is ultimate: a card in two locked heroes' decks can thus count as owned, while one in
        // a single locked hero's deck does not.
        var shared = inDecks.Select(entry => entry.Item).Concat(league).CountBy(item => item)
            .Where(met => met.Value > 1 && met.Key.RarityType != SkillRarityType.Ultimate).Select(met => met.Key);
        // Union keeps the order and drops repeats, so a shared card that an unlocked hero also has
        // is listed once, in the first part.
        _ownedItems = [.. shared.Union(inDecks.Where(entry => entry.IsOwned).Select(entry => entry.Item))];
        OnItemsListUpdated?.Invoke();
    }

    // One hero without a deck must not cost the player all other cards.
    List<ISkillCardDefinition> CardsOf(IHeroServiceItem hero)
    {
        List<ISkillCardDefinition> cards = [];
        // The list is replaced only if the lookup returns, so a hero whose lookup fails adds no
        // cards.
        log.Guard(() => cards = decks.Value.GetSkillCardsForHeroDefinition(hero.GetDefinitionId(), CardStatus.Locked));
        return cards;
    }

    ICardUpgradeServiceItem ItemOf(ISkillCardDefinition card)
    {
        if (_allServiceItems.TryGetValue(card.GetDefinitionId(), out var known)) return known;

        var item = factory.Create(card);
        // Subscribed only at creation, so an item forwards each upgrade once, however often the
        // cards are sorted.
        item.OnUpgraded += () => OnCardUpgraded?.Invoke();
        return _allServiceItems[item.DefinitionId] = item;
    }

    // Levels and stars are merged apart: two devices' levels add up, while of their stars only the larger amount stays.
    void EnsureBlueStarAmount()
    {
        // Adds up the rewards of the levels already left: a card at level 3 counts levels 0, 1 and
        // 2, and one at level 0 counts nothing. The cast makes the sum run in long.
        var expected = _allServiceItems.Values
            .Sum(item => Enumerable.Range(0, item.Level).Sum(level => (long)item.GetBlueStarRewardAtLevel(level)));
        var owned = blueStars.Value.GetAmount();
        // Stars are only added here: with 50 due and 40 owned, 10 are added, while 60 owned stay
        // 60.
        if (owned >= expected) return;

        blueStars.Value.AddAmount(expected - owned);
        log.Warning($"Safety adding stars to follow cards level. From: {owned} / to: {expected}");
    }

    List<ICardUpgradeServiceItem> Within(ECardUpgradePoolScope scope, IEnumerable<ICardUpgradeServiceItem> items) =>
        [.. items.Where(item => scope == ECardUpgradePoolScope.IncludePantheon || !_pantheonCardDefinitionIds.Contains(item.DefinitionId))];
}

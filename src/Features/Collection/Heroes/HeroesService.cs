/*
 * Keeps one HeroServiceItem for each hero it knows and raises the events that concern them all.
 * Once the repository has loaded, OnLoaded makes sure every defined hero has a record and then
 * creates the items; on a later load it refreshes the existing ones. Until the first load the item
 * list is empty and IsLoaded is false. Items and perks report unlocks, level-ups and perk changes
 * through the Notify methods, which raise the matching event.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Heroes;

public sealed class HeroesService : IHeroesService, IDisposable
{
    /// <summary>Old saves hold records of a hero who was withdrawn.</summary>
    const string RetiredHero = "VUZ Hero Rude";

    readonly List<HeroServiceItem> _items = [];
    readonly HeroesRepository _repository;
    readonly IHeroDefinitionProvider _definitions;
    readonly HeroServiceItem.Factory _itemFactory;
    readonly HeroesConfig _config;
    readonly ILog _log;
    bool _isInitialized;

    public HeroesService(
        HeroesRepository repository, IHeroDefinitionProvider definitions, HeroServiceItem.Factory itemFactory,
        HeroesConfig config, ILog log)
    {
        (_repository, _definitions, _itemFactory, _config, _log) = (repository, definitions, itemFactory, config, log);
        repository.WhenLoaded(OnLoaded);
    }

    public event Action<IHeroServiceItem>? OnHeroUnlocked;
    public event Action<IHeroServiceItem>? OnHeroLeveledUp;
    public event Action<IHeroServiceItem, IHeroPerkServiceItem>? OnPerkAcquired;
    public event Action<IHeroServiceItem, IHeroTreePerkServiceItem>? OnHeroTreePerkUnlocked;
    public event Action? OnHeroBonusPerkChanged;

    public int HeroesCount => _items.Count;
    public int UnlockedHeroesCount => _items.Count(item => item.IsUnlocked());

    public bool IsLoaded() => _isInitialized;
    public int GetMaxHeroLevel() => _config.GetMaxHeroLevel();
    public IReadOnlyList<IHeroDefinition> GetHeroDefinitions() => _definitions.GetDefinitions();
    public IHeroDefinition? GetHeroDefinition(string heroId) => _definitions.GetDefinition(heroId);
    public IReadOnlyList<IHeroServiceItem> GetHeroServiceItems() => _items;
    public bool IsHeroUnlocked(string heroId) => Require(heroId).IsUnlocked();
    public void UnlockHero(string heroId) => Require(heroId).Unlock();

    /// <summary>
    /// Logs an unknown id and gives null; Require builds on it and throws instead.
    /// </summary>
    public IHeroServiceItem? GetHeroServiceItem(string heroId)
    {
        var item = Find(heroId);
        if (item == null) _log.Error($"Hero with id {heroId} not found");
        return item;
    }

    public bool TryGetHeroBeingUnlocked([NotNullWhen(true)] out IHeroServiceItem? item)
    {
        // Takes the first locked hero in list order, passing over those sold only for dollars.
        item = _items.Find(hero => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars());
        return item != null;
    }

    public void NotifyPerkAcquired(IHeroServiceItem hero, IHeroPerkServiceItem perk) => OnPerkAcquired?.Invoke(hero, perk);

    public void NotifyHeroTreePerkUnlocked(IHeroServiceItem hero, IHeroTreePerkServiceItem treePerk) =>
        OnHeroTreePerkUnlocked?.Invoke(hero, treePerk);

    /// <summary>
    /// Detaches each item from the clock.
    /// </summary>
    public void Dispose() => _items.ForEach(item => item.Dispose());

    internal void NotifyHeroUnlocked(IHeroServiceItem hero) => OnHeroUnlocked?.Invoke(hero);
    internal void NotifyHeroLeveledUp(IHeroServiceItem hero) => OnHeroLeveledUp?.Invoke(hero);
    internal void NotifyHeroBonusPerkChanged() => OnHeroBonusPerkChanged?.Invoke();

    HeroServiceItem? Find(string heroId) => _items.Find(item => item.GetDefinitionId() == heroId);
    IHeroServiceItem Require(string heroId) =>
        GetHeroServiceItem(heroId) ?? throw new ArgumentException($"Hero with id {heroId} not found");

    void OnLoaded()
    {
        // Only a hero without a record gets one, so the default unlock doesn't touch existing
        // progress.
        foreach (var hero in GetHeroDefinitions()) _repository.AddHeroIfNotInRepository(hero.GetDefinitionId(), hero.IsUnlockedByDefault());
        // Set before the loop, because reload notices raised there reach listeners that may ask
        // IsLoaded.
        _isInitialized = true;

        // ToList takes a snapshot of the ids, as a record added by a listener during the loop
        // would make the enumeration throw.
        foreach (var heroId in _repository.HeroIds.Where(id => !id.Contains(RetiredHero)).ToList())
        {
            // An existing item is kept, so references and event subscriptions held elsewhere stay
            // valid.
            if (Find(heroId) is { } item) item.OnRecordReloaded();
            else if (GetHeroDefinition(heroId) == null) _log.Error($"Hero definition with id {heroId} not found");
            else _items.Add(_itemFactory.Create(new HeroRepositoryItem(heroId, _repository), this));
        }

        // Perks found on a reload announce only that they were acquired, so the bonus change is
        // raised once here for all heroes.
        NotifyHeroBonusPerkChanged();
    }
}

/*
 * Represents one hero to the rest of the game: level, cards, perks and stats. State lives in the
 * hero's record, and the setters write there first and then raise the matching event.
 * TryPurchaseLevelUp pays tokens and cards, raises the level and reports to HeroesService and
 * analytics. After a load, HeroesService calls OnRecordReloaded so that listeners catch up with
 * the new record. The item listens to the clock from construction until Dispose.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.Economy;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Heroes;

public sealed partial class HeroServiceItem : IHeroServiceItem, IDisposable
{
    readonly HeroRepositoryItem _record;
    readonly HeroesService _heroes;
    readonly IHeroDefinition _definition;
    readonly IEconomyService _economy;
    readonly IHeroTokensService _tokens;
    readonly IHeroStatsService _stats;
    readonly Lazy<IGuildPerksService> _guildPerks;
    readonly Lazy<IScenarioHeroLevelProvider> _scenarioLevel;
    readonly IDateTimeService _time;
    readonly IHeroAnalyticsService _analytics;
    readonly IInstantiator _instantiator;
    readonly ILog _log;
    /// <summary>
    /// Built on first use and then kept: HeroPerkServiceItem compares perks by reference and
    /// remembers whether each was acquired, so the same objects must come back.
    /// </summary>
    IReadOnlyList<IHeroPerkServiceItem>? _perks;
    IReadOnlyList<IHeroTreePerkServiceItem>? _treePerks;

    public HeroServiceItem(HeroRepositoryItem record, HeroesService heroes, IEconomyService economy, IHeroTokensService tokens,
        IHeroStatsService stats, Lazy<IGuildPerksService> guildPerks, Lazy<IScenarioHeroLevelProvider> scenarioLevel, IDateTimeService time,
        IHeroAnalyticsService analytics, IInstantiator instantiator, ILog log)
    {
        (_record, _heroes, _economy, _tokens, _stats, _guildPerks) = (record, heroes, economy, tokens, stats, guildPerks);
        (_scenarioLevel, _time, _analytics, _instantiator, _log) = (scenarioLevel, time, analytics, instantiator, log);
        // HeroesService makes an item only for a hero with a definition, so the lookup finds one.
        _definition = heroes.GetHeroDefinition(record.GetDefinitionId())!;
        _wasUnlocked = IsUnlocked();
        // Needs _definition and _time, so both are assigned first.
        _canOnlyBePurchasedInDollars = CanOnlyBePurchasedWithDollars();
        // The clock holds on to this item until Dispose detaches it.
        time.OnSecondTick += CheckDollarsOnly;
    }

    public event Action? OnHeroLevelChanged;
    public event Action? OnHeroPerkChanged;
    public event Action? OnCardsAmountChanged;

    public string GetDefinitionId() => _record.GetDefinitionId();
    public IHeroDefinition GetDefinition() => _definition;

    public int GetLevel() => _record.GetLevel();
    public int GetMaxLevel() => _heroes.GetMaxHeroLevel();
    public bool IsMaxLevel() => GetLevel() >= GetMaxLevel();

    public void SetLevel(int level)
    {
        // A level outside 0 to the maximum is pulled to the nearer end.
        _record.SetLevel(Math.Clamp(level, 0, GetMaxLevel()));
        OnHeroLevelChanged?.Invoke();
    }

    public int GetHeroCardsAmount() => _record.GetHeroCardsAmount();
    public void AddHeroCards(int amount) => SetHeroCards(GetHeroCardsAmount() + amount);
    public void SubtractHeroCards(int amount) => SetHeroCards(GetHeroCardsAmount() - amount);

    public void SetHeroCards(int amount)
    {
        _record.SetHeroCardsAmount(amount);
        OnCardsAmountChanged?.Invoke();
    }

    public int GetMaxHeroCardsHeroCanHave()
    {
        // A long, so that a large sum is capped on return instead of wrapping.
        var cards = 0L;
        // Costs are indexed from zero by the level being left. At level 3 of 5 this adds indexes 2
        // and 3; at the maximum it adds nothing and gives 0.
        for (var level = GetLevel(); level < GetMaxLevel(); level++) cards += _economy.GetHeroCardsCostPerHeroLevel(level - 1);
        return int.CreateSaturating(cards);
    }

    public int GetHeroCardsRequiredForCurrentLevel() => _economy.GetHeroCardsCostPerHeroLevel(GetLevel() - 1);
    public ICostInfo GetHeroCardsCostInfoForCurrentLevel() => CreateCardsCost();
    public ICostInfo GetHeroTokensCostInfoForCurrentLevel() => CreateTokensCost();
    /// <summary>
    /// Creates fresh costs at each call, so the prices are those of the current level.
    /// </summary>
    public bool CanAffordToLevelUp() => CreateTokensCost().IsAffordable() && CreateCardsCost().IsAffordable();

    public void TryPurchaseLevelUp(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType)
    {
        if (IsMaxLevel())
        {
            callback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "The hero is at the maximum level"));
            return;
        }

        // Both are paid or neither; the one that falls short words the refusal.
        var (tokens, cards) = (CreateTokensCost(), CreateCardsCost());
        // Tokens come first in the search, so they word the refusal when both fall short.
        if (Array.Find([tokens, cards], cost => !cost.IsAffordable()) is { } unaffordable)
        {
            unaffordable.TryPurchase(callback, placementType);
            return;
        }

        // No callback here, so the caller hears once, from the card payment.
        tokens.TryPurchase(null, placementType);
        cards.TryPurchase(result =>
        {
            // Both costs were made for the old level. It is raised before the notices, so that
            // HeroesService's listeners and analytics see the new one.
            SetLevel(GetLevel() + 1);
            _heroes.NotifyHeroLeveledUp(this);
            _analytics.TrackHeroLevelUp(_definition.GetName(), GetLevel());
            callback?.Invoke(result);
        }, placementType);
    }

    public IReadOnlyList<IHeroPerkServiceItem> GetPerks() => _perks ??= _instantiator.Create<HeroPerksBuilder>(_record, this).BuildPerks();

    public IReadOnlyList<IHeroTreePerkServiceItem> GetTreePerks() =>
        _treePerks ??= _instantiator.Create<HeroPerksBuilder>(_record, this).BuildTreePerks();

    /// <summary>
    /// The lazy services are resolved only when stats are asked for.
    /// </summary>
    public IMetaStatsProvider GetHeroMetaStatsProvider() =>
        new HeroMetaStatsProvider(this, _heroes, _stats, _guildPerks.Value, _scenarioLevel.Value);
    public IMetaStatsProvider GetHeroNextLevelMetaStatsProvider() =>
        new HeroNextLevelMetaStatsProvider(this, _heroes, _stats, _guildPerks.Value);
    public IMetaStatsProvider GetHeroDemoMetaStatsProvider() => new HeroDemoMetaStatsProvider(this, _heroes, _stats, _guildPerks.Value);

    public void Dispose() => _time.OnSecondTick -= CheckDollarsOnly;

    internal void NotifyPerkChanged() => OnHeroPerkChanged?.Invoke();

    /// <summary>Another device's progress may have come in.</summary>
    internal void OnRecordReloaded()
    {
        // The record already says unlocked; Unlock is called because it is what tells the
        // listeners.
        if (IsUnlocked() && !_wasUnlocked) Unlock();
        // Perks not yet built need no notice, as they read the record when they are created.
        foreach (var perk in (_perks ?? []).OfType<HeroPerkServiceItem>()) perk.OnRecordReloaded();
        OnHeroLevelChanged?.Invoke();
        OnCardsAmountChanged?.Invoke();
        OnHeroPerkChanged?.Invoke();
    }

    Cost CreateCardsCost() => _instantiator.Create<HeroCardsCost>(this, GetHeroCardsRequiredForCurrentLevel());
    Cost CreateTokensCost() => _tokens.CreateCost(_economy.GetHeroTokensCostPerHeroLevel(GetLevel() - 1));

    public sealed class Factory : Factory<HeroRepositoryItem, HeroesService, HeroServiceItem>;
}

/*
 * Sorts the SDK's active offers by campaign and kind of price into one-time, limited-time, endless
 * and guild offers, and answers which of them can be bought. Each getter compares the active
 * features with those last seen and rebuilds all lists if they differ, then updates the
 * availability of its own kind. Except for endless offers, this waits until the repository has
 * loaded, and a refresh that finds a change raises OnOffersChanged. One-time, endless and guild
 * items are given a refresh method as callback, so they can start an update themselves.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Time;
using Zarnok.Live;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>Makes the SDK's single offers buyable. Nothing ticks here: each question brings its kind of offer up to date.</summary>
public sealed class KestrovaOffersService : IKestrovaOffersService
{
    readonly Kestrova _kestrova;
    readonly KestrovaFactory _factory;
    readonly IKestrovaOffersRepository _repository;
    readonly ILog _log;

    readonly HashSet<IFeature> _lastFetchedFeatures = [];
    readonly List<KestrovaOneTimeServiceItem> _allOneTimeOffers = [];
    readonly List<KestrovaOneTimeServiceItem> _currentlyAvailableOneTimeOffers = [];
    readonly List<KestrovaEndlessOfferServiceItem> _endlessOffers = [];
    readonly WindowedOffers<KestrovaLimitedTimeOfferServiceItem> _limitedTimeOffers;
    readonly WindowedOffers<KestrovaGuildOfferServiceItem> _guildOffers;

    public KestrovaOffersService(
        Kestrova kestrova, KestrovaFactory factory, IKestrovaOffersRepository repository, RandomGroupFilter filter, IDateTimeService time,
        IDataHandler dataHandler, ILog log)
    {
        (_kestrova, _factory, _repository, _log) = (kestrova, factory, repository, log);
        _limitedTimeOffers = new(factory.CreateKestrovaLimitedTimeServiceItem, filter, time);
        _guildOffers = new((offer, end) => factory.CreateKestrovaGuildServiceItem(offer, end, RefreshGuildOffers), filter, time);

        // Windows are judged by the server's time, so the SDK must note an offer's first showing in that too.
        kestrova.Context.Clock.Current = new ServerClock(time);

        // What an offer holds, and whether it is shown, depends on other saves too.
        repository.WhenLoaded(() => dataHandler.WhenAllDataLoaded(OnRepositoryLoaded));
    }

    public event Action? OnOffersChanged;

    public IEnumerable<IOneTimeOfferServiceItem> GetOneTimeOffers()
    {
        RefreshOneTimeOffers();
        return _currentlyAvailableOneTimeOffers;
    }

    public IEnumerable<ILimitedTimeOfferServiceItem> GetLimitedTimeOffers()
    {
        RefreshLimitedTimeOffers();
        return _limitedTimeOffers.Available;
    }

    public IEnumerable<IKestrovaEndlessOfferServiceItem> GetKestrovaEndlessOffers()
    {
        RefreshAllOffersIfNeeded();
        // A copy, because the endless items hold a callback that can clear and refill this list
        // while a caller walks it.
        return [.. _endlessOffers];
    }

    public IEnumerable<IKestrovaGuildOfferServiceItem> GetKestrovaGuildOffers()
    {
        RefreshGuildOffers();
        return [.. _guildOffers.Available];
    }

    void OnRepositoryLoaded()
    {
        RefreshOneTimeOffers();
        RefreshLimitedTimeOffers();
        RefreshGuildOffers();
    }

    void RefreshOneTimeOffers()
    {
        if (!_repository.IsLoaded()) return;
        RefreshAllOffersIfNeeded();
        var hasChanged = false;
        // The operator |= evaluates both sides, so each item is brought up to date; with || the
        // loop would skip the rest after the first change.
        foreach (var item in _allOneTimeOffers) hasChanged |= _currentlyAvailableOneTimeOffers.Hold(item, item.CanBeBought());
        if (hasChanged) OnOffersChanged?.Invoke();
    }

    void RefreshLimitedTimeOffers()
    {
        if (!_repository.IsLoaded()) return;
        RefreshAllOffersIfNeeded();
        if (_limitedTimeOffers.Refresh()) OnOffersChanged?.Invoke();
    }

    void RefreshGuildOffers()
    {
        if (!_repository.IsLoaded()) return;
        // Noted before the rebuild, which empties the list. If one offer was available and the new
        // fetch has none, Refresh finds nothing to change and returns false, and only this flag
        // raises the event.
        var hadAny = _guildOffers.Available.Count > 0;
        RefreshAllOffersIfNeeded();
        if (_guildOffers.Refresh() || (hadAny && _guildOffers.Available.Count == 0)) OnOffersChanged?.Invoke();
    }

    void RefreshAllOffersIfNeeded()
    {
        var features = _kestrova.FeatureClient.GetActiveFeatures();
        // The order doesn't matter: equal counts and each feature known mean that nothing has
        // changed, and the items with their state are kept.
        if (features.Count == _lastFetchedFeatures.Count && features.TrueForAll(_lastFetchedFeatures.Contains)) return;

        // The lists of available items stay empty after this until the refresh of their own kind
        // fills them; only endless offers are ready at once.
        _lastFetchedFeatures.Clear();
        _lastFetchedFeatures.UnionWith(features);
        _allOneTimeOffers.Clear();
        _currentlyAvailableOneTimeOffers.Clear();
        _endlessOffers.Clear();
        _limitedTimeOffers.Clear();
        _guildOffers.Clear();

        // The id is what the store's answer finds its offer by.
        var ids = new HashSet<string>();
        foreach (var feature in features)
        {
            if (feature.id.Length == 0) _log.Warning("[KestrovaOffersService] Feature with null/empty id in fetch; leaving it out.");
            else if (!ids.Add(feature.id))
                _log.Warning($"[KestrovaOffersService] Duplicate feature id '{feature.id}' in fetch; leaving it out.");
            else if (feature is Offer offer) Sort(offer);
        }
    }

    void Sort(Offer offer)
    {
        // The order of the cases matters, as the one-time case would also match Core and Endless
        // offers paid with real money. A Guilds offer with a real price, or another campaign with
        // a virtual one, matches none of the first four and is logged.
        switch (offer.campaign, offer.GetPrice())
        {
            case ("Core", RealCurrencyPrice):
                _limitedTimeOffers.Add(offer);
                break;
            case ("Endless", RealCurrencyPrice):
                if (_factory.CreateKestrovaEndlessServiceItem(offer, RefreshAllOffersIfNeeded) is { } endless) _endlessOffers.Add(endless);
                break;
            case ("Guilds", VirtualCurrencyPrice):
                _guildOffers.Add(offer);
                break;
            case (not "Guilds", RealCurrencyPrice):
                if (_factory.CreateKestrovaOneTimeServiceItem(offer, RefreshOneTimeOffers) is { } once) _allOneTimeOffers.Add(once);
                break;
            case var (campaign, price):
                _log.Error($"[KestrovaOffersService] The live offer '{offer.name}' is left out: the campaign '{campaign}' is not paid with "
                    + $"{price?.GetType().Name ?? "nothing"}.");
                break;
        }
    }

    /// <summary>
    /// Today is derived from the same server time as Now, so the SDK sees one clock for both.
    /// </summary>
    sealed class ServerClock(IDateTimeService time) : IDateTimeProvider
    {
        public DateTime Now => time.ServerNow;
        public DateTime Today => Now.Date;
    }
}

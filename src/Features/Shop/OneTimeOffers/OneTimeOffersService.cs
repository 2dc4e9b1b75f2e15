/*
 * Keeps the one-time offers for sale in step with the saved ones. After loading, saved offers are
 * matched with the configs of the current set and their rewards brought up to date; if no item
 * results, a new set is created. GetOffers prunes the list before it answers and appends the live
 * offers, which are not kept here. A purchase takes the offer out of both the list and the save
 * before listeners are told.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.OneTimeOffers;

public sealed class OneTimeOffersService : IOneTimeOffersService
{
    readonly List<OneTimeOfferServiceItem> _offers = [];
    readonly OneTimeOffersRepository _repository;
    readonly DefinitionLibrary _library;
    readonly IKestrovaOffersService _liveOffers;
    readonly InterstitialRules _breaks;
    readonly OfferTill _till;
    readonly Container _container;

    public OneTimeOffersService(OneTimeOffersRepository repository, DefinitionLibrary library, IKestrovaOffersService liveOffers,
        InterstitialRules breaks, OfferTill till, Container container, IDataHandler saves)
    {
        (_repository, _library, _liveOffers, _breaks, _till, _container) = (repository, library, liveOffers, breaks, till, container);
        liveOffers.OnOffersChanged += () => OnOffersChanged?.Invoke();
        // Items are built only once all data is loaded, since building them asks about purchases
        // and ads.
        repository.WhenLoaded(() => saves.WhenAllDataLoaded(OnRepositoryLoaded));
    }

    public event Action? OnOffersChanged;

    public List<IOneTimeOfferServiceItem> GetOffers()
    {
        // Reading has a side effect: invalid offers leave the list here.
        RemoveNotValidOffers();
        var live = _liveOffers.GetOneTimeOffers();
        // An offer that is unavailable or has a useless reward is only hidden from this answer and
        // stays listed for later calls.
        return [.. _offers.Where(offer => offer.GetOfferConfig().IsAvailable() && offer.GetRewards().TrueForAll(IsOfUse)), .. live];
    }

    public void OnOfferPurchased(IOneTimeOfferServiceItem offer)
    {
        Remove(offer);
        RemoveNoAdsOffersIfPurchased();
        OnOffersChanged?.Invoke();
    }

    /// <summary>
    /// Starts over from the configs, dropping the saved rewards; products that the store knows as
    /// purchased still stay out.
    /// </summary>
    public void RefreshOffers()
    {
        _offers.Clear();
        _repository.ClearOffers();
        CreateOneTimeOffers();
    }

    // A saved reward whose kind has left the game is null.
    static bool IsOfUse(IReward? reward) => reward?.IsOfUse() != false;

    static bool IsNoAds(OneTimeOfferServiceItem offer) => offer.GetOfferConfig().GetOfferType() == EOfferType.NoAds_OneTime;

    List<OneTimeOfferConfig> GetCorrectOfferConfig() => _library
        .Get<OneTimeOffersConfig>(_breaks.AreShown ? OneTimeOffersConfig.WithNoAds : OneTimeOffersConfig.WithoutNoAds)
        .GetOneTimeOfferConfigs();

    void OnRepositoryLoaded()
    {
        _offers.Clear();
        _repository.TryRemoveOldOffersRevamp();
        var configs = GetCorrectOfferConfig();
        foreach (var saved in _repository.GetOffers())
        {
            // A type that the current set lacks gets no item, but its saved entry remains for a
            // later load.
            if (configs.Find(known => known.GetOfferType() == saved.OfferType) is not { } config) continue;
            var configured = config.GetRewards(_container);
            // A null reward, or a starter pack that differs in worth at index 0, takes the
            // configured rewards whole. Other offers are written only if GrownTo gives a different
            // list.
            if (saved.Rewards.Contains(null!)
                || (saved.OfferType == EOfferType.StarterPack_OneTime && configured.DiffersInWorth(saved.Rewards, index: 0)))
            {
                _repository.SetRewards(saved, configured);
            }
            else if (saved.Rewards.GrownTo(configured) is var grown && !grown.SequenceEqual(saved.Rewards))
            {
                _repository.SetRewards(saved, grown);
            }

            AddOfferItemIfValid(saved, config);
        }

        // This covers a first run as well as a save whose offers are all unknown or bought.
        if (_offers.Count == 0) CreateOneTimeOffers();
    }

    void CreateOneTimeOffers()
    {
        foreach (var config in GetCorrectOfferConfig())
            AddOfferItemIfValid(_repository.CreateOffer(config.GetOfferType(), config.GetRewards(_container)), config);
        OnOffersChanged?.Invoke();
    }

    void AddOfferItemIfValid(OfferInfo saved, OneTimeOfferConfig config)
    {
        var offer = config is StarterPackOfferConfig starter
            ? new StarterPackOneTimeOfferServiceItem(this, saved, starter, _till, _breaks)
            : new OneTimeOfferServiceItem(this, saved, config, _till);
        // Only the purchase limit counts here; the other checks wait for GetOffers.
        if (!offer.HasReachedPurchaseLimit()) _offers.Add(offer);
    }

    void RemoveNotValidOffers()
    {
        // The pack loses its no-ads reward first, so that its validity is then judged by what is
        // left.
        _offers.OfType<StarterPackOneTimeOfferServiceItem>().FirstOrDefault()?.TryToRemoveNoAdsRewardIfClaimed();
        // These offers leave the list only, while a no-ads offer dropped for a premium player also
        // leaves the save.
        _offers.RemoveAll(offer => !offer.IsValid() || (IsNoAds(offer) && !_breaks.AreMeantForThePlayer));
        RemoveNoAdsOffersIfPurchased();
    }

    void RemoveNoAdsOffersIfPurchased()
    {
        if (_breaks.IsPremium && _offers.Find(IsNoAds) is { } noAds) Remove(noAds);
    }

    void Remove(IOneTimeOfferServiceItem offer)
    {
        _repository.RemoveOffer(offer.GetOfferInfo());
        _offers.RemoveAll(listed => listed == offer);
    }
}

/*
 * Keeps the daily offers and tells listeners when the list changes. Init turns saved records into
 * items once all data has loaded. From then on UpdateExistingOffers, run by the tick of each
 * second and by GetOffers, takes out what has ended, fills free places through the picker, raises
 * OnOffersChanged and deletes records that no longer await the store. Until the tutorial's hero
 * part is completed, it does nothing. Live offers come from another service: they take up places
 * and are listed, but are not saved here.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;
using static Brimvale.Common.Offers.EOfferType;

namespace Brimvale.Features.LimitedTimeOffers;

/// <summary>Fills up the day's offers at midnight and after each new level, and drops those that have ended.</summary>
public sealed class LimitedTimeOffersService(LimitedTimeOffersRepository repository, LimitedTimeOffersConfig configs,
    LimitedTimeOfferPicker picker, IKestrovaOffersService liveOffers, IDateTimeService time, ITutorialService tutorial,
    IMainChapterInfoProvider chapters, IPlayerLevelService levels, IDataHandler saves, OfferTill till, Container container)
    : ILimitedTimeOffersService, IInitializable, IDisposable
{
    const int CHAPTER_TO_REFRESH_OFFERS = 29;

    readonly List<LimitedTimeOfferServiceItem> _offers = [];

    /// <summary>Off the list, but saved for as long as the store may still answer for them.</summary>
    readonly List<LimitedTimeOfferServiceItem> _offersToDestroy = [];

    List<ILimitedTimeOfferServiceItem> _liveOffers = [];
    /// <summary>
    /// Stays set until FillUp runs, so a level gained while updates are still held back is not
    /// lost.
    /// </summary>
    bool _forceUpdateOffers;
    /// <summary>
    /// While this is false, the next update raises OnOffersChanged even if the list is unchanged.
    /// </summary>
    bool _hasOffersUpdatedOnLaunch;
    bool _isRepositoryLoaded;

    public event Action? OnOffersChanged;

    public void Initialize()
    {
        repository.WhenLoaded(() => saves.WhenAllDataLoaded(Init));
        liveOffers.OnOffersChanged += () => OnOffersChanged?.Invoke();
        // The tick may come before the data does; updates return at once until Init has set
        // _isRepositoryLoaded.
        time.OnSecondTick += UpdateExistingOffers;
        levels.OnPlayerLevelChanged += OnPlayerLevelChanged;
    }

    public void Dispose()
    {
        time.OnSecondTick -= UpdateExistingOffers;
        levels.OnPlayerLevelChanged -= OnPlayerLevelChanged;
    }

    public IEnumerable<ILimitedTimeOfferServiceItem> GetOffers()
    {
        // Updating first keeps out an offer that has ended since the last tick. It also means that
        // a mere read can draw offers and raise OnOffersChanged.
        UpdateExistingOffers();
        return [.. _offers, .. _liveOffers];
    }

    public bool TryAddOffer(ILimitedTimeOfferConfig offerConfig, DateTime expirationDate)
    {
        // Only the rewards are tested here: an offer added by hand passes over the weekday, the
        // clash with similar offers and the maximum count.
        var rewards = offerConfig.GetRewards(container);
        if (rewards.Count == 0 || !rewards.CanAllBeGiven()) return false;
        CreateAndAddOfferFromConfig(offerConfig, rewards, expirationDate);
        return true;
    }

    public void SetLifetimeOffersCreatedCount(int count) => repository.SetLifetimeOffersCreatedCount(count);

    public void SetLastOfferCreationDate(DateTime date) => repository.SetLastOfferCheckDate(date);

    public int GetLifetimeOffersCreatedCount() => repository.GetLifetimeOffersCreatedCount();

    /// <summary>
    /// Looks through our own offers as they stand, with no update and no live offers.
    /// </summary>
    public bool TryGetHeroUpgradeLimitedOffer(string heroID, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer) =>
        (offer = _offers.Find(own => own.Info.OfferType == HeroUpgradeBundle && own.GetRewards().FindCardsHeroId() == heroID)) != null;

    public bool TryGetHeroUnlockLimitedOffer(string heroID, [NotNullWhen(true)] out ILimitedTimeOfferServiceItem? offer)
    {
        // Goes through GetOffers, so the list is brought up to date first and live offers are
        // searched too.
        offer = GetOffers().FirstOrDefault(listed => listed.GetOfferInfo().GetOfferType().IsDailyHero()
            && listed.GetOfferInfo().GetRewards().FindHeroId() == heroID);
        return offer != null;
    }

    /// <summary>The level that a load brings is no new one.</summary>
    void OnPlayerLevelChanged() => _forceUpdateOffers |= _isRepositoryLoaded;

    void Init()
    {
        _offers.Clear();
        _offersToDestroy.Clear();
        // Loops over a copy, because RemoveOffer changes the repository's list.
        foreach (var info in repository.GetOffers().ToList())
        {
            if (configs.GetOfferConfigForOfferInfo(info) is not { } config)
            {
                repository.RemoveOffer(info);
                continue;
            }

            // Made before the end is tested, because the constructor makes the item known to the
            // store and a late payment must still find it.
            var offer = new LimitedTimeOfferServiceItem(info, repository, config, till);
            if (HasEnded(offer))
            {
                _offersToDestroy.Add(offer);
                continue;
            }

            // Ended offers never get here, so one that is still waiting for the store keeps the
            // rewards it was saved with.
            RefreshRewards(info, config);
            _offers.Add(offer);
        }

        (_isRepositoryLoaded, _hasOffersUpdatedOnLaunch) = (true, false);
    }

    /// <summary>Some amounts grow with the chapter, or may have been changed by designers, since the offer was saved.</summary>
    void RefreshRewards(LimitedTimeOfferInfo info, IOfferConfig config)
    {
        var always = info.OfferType is Diamonds5K or Diamonds20K;
        var ifChanged = info.OfferType is JokerSpecialOffer_1 or JokerSpecialOffer_2
            || (info.OfferType == MixedOffer && chapters.GetTopCompletedChapter() >= CHAPTER_TO_REFRESH_OFFERS);
        // Diamond offers take the configured rewards each time, the others only when the worth
        // differs. A mixed offer keeps its saved ones at chapter 28 and is compared from 29 on.
        if (!always && !ifChanged) return;
        var configured = config.GetRewards(container);
        if (always || configured.DiffersInWorth(info.Rewards, index: 1)) repository.SetRewards(info, configured);
    }

    /// <summary>
    /// Bought offers and those whose rewards can no longer be given count as ended too, even before
    /// their date.
    /// </summary>
    bool HasEnded(LimitedTimeOfferServiceItem offer) => !offer.IsValid() || time.IsOver(offer.GetExpirationDateTime(), EClock.Device);

    void UpdateExistingOffers()
    {
        if (!_isRepositoryLoaded || !tutorial.GetIsHeroesCompleted()) return;
        _liveOffers = [.. liveOffers.GetLimitedTimeOffers()];

        // Ended offers leave before FillUp, so that their places are free and the picker does not
        // take them for present ones.
        var ended = _offers.FindAll(HasEnded);
        _offers.RemoveAll(ended.Contains);
        _offersToDestroy.AddRange(ended);

        // Counted after the removal, so a higher count below means that FillUp has added
        // something.
        var kept = _offers.Count;
        if (_forceUpdateOffers || time.IsNewDay(repository.GetLastOfferCheckDate(), EClock.Device)) FillUp();
        if (ended.Count > 0 || _offers.Count > kept || !_hasOffersUpdatedOnLaunch)
        {
            // Set before the event: a listener that calls GetOffers comes straight back here and
            // would otherwise raise it again.
            _hasOffersUpdatedOnLaunch = true;
            OnOffersChanged?.Invoke();
        }

        RemoveOffersToDestroyFromRepository();
    }

    void FillUp()
    {
        var today = time.Now.Date;
        _forceUpdateOffers = false;
        // The day counts as done even if nothing can be drawn; otherwise every tick would try
        // again.
        repository.SetLastOfferCheckDate(today);
        // With a maximum of 3, one own offer and one live one, there is one try. A try that finds
        // nothing uses up its turn, and the place stays empty until the next day or level.
        for (var count = _offers.Count + _liveOffers.Count; count < configs.GetMaxOffersCount(); count++)
        {
            // The list is read again on each turn, so a pick just added rules out others like it.
            // An offer drawn at 23:00 lasts one hour.
            if (picker.Pick(_offers.ConvertAll(offer => offer.Info)) is { } pick)
                CreateAndAddOfferFromConfig(pick.OfferConfig, pick.Rewards, today.AddDays(1));
        }
    }

    void CreateAndAddOfferFromConfig(ILimitedTimeOfferConfig config, List<IReward> rewards, DateTime expirationDate)
    {
        var price = config.GetIAPProductDefinition().GetFallbackPrice();
        // The record is made first, since the item reads its rewards and end from it and marks
        // purchases on it.
        var info = repository.CreateOffer(config.GetOfferType(), rewards, price, expirationDate, config.GetAnalyticsOfferName());
        repository.SetLifetimeOffersCreatedCount(repository.GetLifetimeOffersCreatedCount() + 1);
        _offers.Add(new(info, repository, config, till));
    }

    void RemoveOffersToDestroyFromRepository()
    {
        // FindAll returns a new list, so the loop may remove from the old one. An offer still
        // waiting for the store is looked at again on the next update.
        foreach (var offer in _offersToDestroy.FindAll(ended => !ended.IsPurchaseInProgress()))
        {
            _offersToDestroy.Remove(offer);
            repository.RemoveOffer(offer.Info);
        }
    }
}

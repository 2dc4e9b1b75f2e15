/*
 * Runs the offers that a player can buy once before a set end: one for each hero on sale until a
 * date, and one for SGear tokens. RecreateOffers builds the list from configs and saved records
 * once all data has loaded. After that the tick of each second drops what is no longer valid, and
 * a purchase removes its offer at once. Listeners hear of each such change through
 * OnOffersChanged.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.LimitedOneTimeOffers;

public sealed class LimitedOneTimeOffersService(LimitedOneTimeOffersRepository repository, LimitedOneTimeOffersConfig configs,
    IHeroesService heroes, IRewardsService rewards, IDateTimeService time, ITutorialService tutorial, IPlayerLevelService levels,
    IDataHandler saves, IRandom random, OfferTill till, Container container) : ILimitedOneTimeOffersService, IInitializable, IDisposable
{
    readonly List<ILimitedOneTimeOfferServiceItem> _offers = [];

    public event Action? OnOffersChanged;

    public void Initialize()
    {
        // Building the list reads heroes and feature unlocks besides this repository, so it waits
        // for all saved data.
        repository.WhenLoaded(() => saves.WhenAllDataLoaded(RecreateOffers));
        time.OnSecondTick += UpdateOffers;
    }

    public void Dispose() => time.OnSecondTick -= UpdateOffers;

    public void RecreateOffers()
    {
        _offers.Clear();
        // Each kind is guarded by itself, so a failure in one neither stops the other nor keeps
        // listeners from being told.
        till.Log.Guard(CreateHeroOffers);
        if (levels.HasUnlocked(FeatureEnum.SGear)) till.Log.Guard(CreateSGearTokensOffer);
        OnOffersChanged?.Invoke();
    }

    /// <summary>Only the tick drops an offer that has ended, so that whoever shows it always hears of it.</summary>
    public List<ILimitedOneTimeOfferServiceItem> GetOffers() => _offers.FindAll(offer =>
        offer.IsValid() && (offer.GetOfferType() != EOfferType.Hero_LimitedOneTime || tutorial.GetIsHeroesCompleted()));

    public void OnOfferPurchased(ILimitedOneTimeOfferServiceItem offer)
    {
        _offers.Remove(offer);
        OnOffersChanged?.Invoke();
    }

    /// <summary>
    /// Searches the list itself, without the checks for validity and the tutorial that GetOffers
    /// makes.
    /// </summary>
    public ILimitedOneTimeOfferServiceItem? GetOfferWithHero(string heroId) =>
        _offers.Find(offer => offer.GetRewards().FindHeroId() == heroId);

    /// <summary>
    /// Hero offers share one type, so with several of them two calls may return different offers.
    /// </summary>
    public ILimitedOneTimeOfferServiceItem? GetOfferWithType(EOfferType offerType) =>
        _offers.FindAll(offer => offer.GetOfferType() == offerType) switch
        {
            [] => null,
            [var only] => only,
            var several => random.Pick(several),
        };

    void UpdateOffers()
    {
        if (_offers.RemoveAll(offer => !offer.IsValid()) > 0) OnOffersChanged?.Invoke();
    }

    /// <summary>
    /// The first config of the type counts; further ones of that type are ignored.
    /// </summary>
    T? Find<T>() where T : class => configs.GetLimitedOneTimeOfferConfigs().OfType<T>().FirstOrDefault();

    void CreateHeroOffers()
    {
        if (Find<HeroLimitedOneTimeOfferConfig>() is not { } config) return;
        foreach (var hero in heroes.GetHeroDefinitions())
        {
            if (hero.IsUnlockedByDefault() || !hero.HasPurchaseInDollarsExpirationDate()) continue;
            List<IReward> goods = [rewards.CreateSpecificHeroReward(hero, config.GetHeroLevel()), .. config.GetRewards(container)];
            AddOfferItemIfValid(new(EOfferType.Hero_LimitedOneTime, goods, hero.GetPurchaseInDollarsExpirationDate()), config);
        }
    }

    void CreateSGearTokensOffer()
    {
        if (Find<SGearTokensLimitedOneTimeOfferConfig>() is not { } config || config.OfferLifetime <= TimeSpan.Zero) return;
        // This end holds only if no equal record is saved. With a lifetime of three days, an offer
        // first made on Monday and rebuilt on Tuesday still ends on Thursday. The flag below
        // carries the record through a restart.
        var end = time.Now + config.OfferLifetime;
        AddOfferItemIfValid(new(EOfferType.SGearTokensOneTime, config.GetRewards(container), end) { DoNotClearOnRepositoryLoad = true },
            config);
    }

    void AddOfferItemIfValid(LimitedOneTimeOfferInfo info, LimitedOneTimeOfferConfig config)
    {
        // Tested first, so that no record is saved for an offer without a store product.
        if (config.GetIAPProductDefinition() is null) return;
        var offer = new LimitedOneTimeOfferServiceItem(this, repository.FindOrAddOffer(info), repository, config, time, till);
        if (offer.IsValid()) _offers.Add(offer);
    }
}

using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Economy;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.PonctualOffers;

public sealed class PonctualOffersService(PonctualOffersRepository repository, PonctualOffersConfig configs, IHeroesService heroes,
    IRewardsService rewards, ICurrencyConversionService conversion, IEconomyService economy, IDateTimeService time,
    IGuildBossRaidService raid, IDataHandler saves, OfferTill till, Container container)
    : IPonctualOffersService, IInitializable, IDisposable
{
    const float HERO_CARDS_TO_DIAMONDS_REWARD_MULTIPLIER = 0.5f;
    const int DIAMONDS_REWARD_ROUND_STEP = 50;

    readonly List<PonctualOfferServiceItem> _offers = [];
    readonly HashSet<string> _heroesWithOldOffers = [];

    public event Action? OnOffersChanged;

    public void Initialize()
    {
        repository.WhenLoaded(() => saves.WhenAllDataLoaded(() => RenewOffersFor([.. heroes.GetHeroServiceItems()])));
        time.OnSecondTick += UpdateOffers;
    }

    public void Dispose() => time.OnSecondTick -= UpdateOffers;

    public void OnOfferPurchased(IPonctualOfferServiceItem offer)
    {
        _offers.RemoveAll(listed => listed == offer);

        // Their next offers wait for the second's tick: a new seller takes over the buyer, whom the old one has yet to tell.
        if (offer is PonctualOfferServiceItem { HeroId: var hero }) _heroesWithOldOffers.Add(hero);
        OnOffersChanged?.Invoke();
    }

    public IPonctualOfferServiceItem? GetOfferWithHero(string heroId) => Find(heroId, EOfferType.HeroPonctual);

    public IPonctualOfferServiceItem? GetCardsOfferWithHero(string heroId) => Find(heroId, EOfferType.HeroCardsPonctual);

    PonctualOfferServiceItem? Find(string heroId, EOfferType type) => raid.GetBossRaidData()?.BoostedHeroID == heroId
        ? _offers.Find(offer => offer.HeroId == heroId && offer.GetOfferType() == type)
        : null;

    /// <summary>A hero who has joined, or got a card, is at once offered what the next start would offer him.</summary>
    void UpdateOffers()
    {
        _heroesWithOldOffers.UnionWith(_offers.Where(offer => !offer.IsValid()).Select(offer => offer.HeroId));
        if (_heroesWithOldOffers.Count > 0)
            RenewOffersFor([.. heroes.GetHeroServiceItems().Where(hero => _heroesWithOldOffers.Contains(hero.GetDefinitionId()))]);
    }

    void RenewOffersFor(List<IHeroServiceItem> customers)
    {
        _offers.RemoveAll(offer => customers.Exists(hero => hero.GetDefinitionId() == offer.HeroId));
        _heroesWithOldOffers.Clear();
        CreateOffers<HeroPonctualOfferConfig>(customers, (hero, config) =>
            [rewards.CreateSpecificHeroReward(hero.GetDefinitionId(), config.GetHeroLevel())]);
        CreateOffers<HeroCardPonctualOfferConfig>(customers, MissingCardsOf);
        OnOffersChanged?.Invoke();
    }

    /// <summary>For each of them, wanted or not: a payment of the last run may be on its way.</summary>
    void CreateOffers<T>(List<IHeroServiceItem> customers, Func<IHeroServiceItem, T, List<IReward>> ownRewardsOf)
        where T : PonctualOfferConfig
    {
        var config = configs.GetPonctualOfferConfigs().OfType<T>().FirstOrDefault();
        if (config?.GetIAPProductDefinition() is null) return;
        foreach (var hero in customers)
        {
            List<IReward> goods = [.. ownRewardsOf(hero, config), .. config.GetRewards(container)];
            var offer = new PonctualOfferServiceItem(this, new(config.GetOfferType(), goods, hero.GetDefinitionId()), config, till);
            if (offer.IsValid() && (config is HeroPonctualOfferConfig || hero.GetCardRoom() > 0)) _offers.Add(offer);
        }
    }

    /// <summary>
    /// The price is the same for every hero, so half the worth of the cards that he no longer needs comes as diamonds, though never more
    /// than the full price buys: the last levels cost a fortune in cards.
    /// </summary>
    List<IReward> MissingCardsOf(IHeroServiceItem hero, HeroCardPonctualOfferConfig config)
    {
        var missing = hero.GetCardRoom();
        var rest = Math.Max(economy.GetAbsoluteMaxHeroCardsCost() - missing, 0);
        var worth = Math.Min(MathF.Floor(conversion.GetDiamondsForHeroCardsAmount(rest) * HERO_CARDS_TO_DIAMONDS_REWARD_MULTIPLIER),
            conversion.GetDiamondsFromDollars(config.GetNoDiscountPrice()));
        var diamonds = (int)MathF.Round(worth / DIAMONDS_REWARD_ROUND_STEP) * DIAMONDS_REWARD_ROUND_STEP;
        List<IReward> goods = [];
        if (missing > 0) goods.Add(rewards.CreateSpecificHeroCardsReward(hero.GetDefinitionId(), missing));
        if (diamonds > 0) goods.Add(rewards.CreateDiamondsReward(diamonds));
        return goods;
    }
}

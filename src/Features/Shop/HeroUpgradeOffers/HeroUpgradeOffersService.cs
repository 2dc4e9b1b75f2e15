/*
 * Builds and keeps the offers for hero cards and for unlocking heroes. Once the save data is
 * loaded, it fills an unlock offer for each hero and, for unlocked heroes, an upgrade offer per
 * band. Later requests go through the same fill methods, which reuse the item already in a
 * dictionary and replace only its goods. A request gives null when there is no config for it or
 * the item isn't valid.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.HeroUpgradeOffers;

public sealed class HeroUpgradeOffersService(HeroUpgradeOffersConfig configs, IHeroesService heroes, IRewardsService rewards,
    ICurrencyConversionService conversion, IDataHandler saves, OfferTill till, Container container)
    : IHeroUpgradeOffersService, IInitializable
{
    /// <summary>
    /// The purchase id is built from the offer name, the hero and the product body, so one hero can
    /// have an item for each band.
    /// </summary>
    readonly Dictionary<string, HeroUpgradeOfferServiceItem> _upgradeOffersByPurchaseId = [];
    /// <summary>
    /// The hero alone is enough as a key, because the config holds a single unlock offer.
    /// </summary>
    readonly Dictionary<string, BasicHeroUnlockOfferServiceItem> _unlockOffersByHeroId = [];

    public void Initialize() => saves.WhenAllDataLoaded(InitializeOffersOnHeroesLoaded);

    /// <summary>
    /// The room never falls below zero: 50 cards allowed and 60 held gives 0. A room of -10 would
    /// lead to a negative number of cards in the reward.
    /// </summary>
    public IHeroUpgradeOfferServiceItem? GenerateOffer(string heroId, int heroLevel, int maxAllowedHeroCards, int currentHeroCards) =>
        configs.GetOfferConfig(heroLevel) is { } config
            ? IfValid(FillUpgradeOffer(heroId, config, Math.Max(maxAllowedHeroCards - currentHeroCards, 0)), "Upgrade")
            : null;

    public IBasicHeroUnlockOfferServiceItem? GenerateHeroUnlockOffer(string heroId) =>
        configs.GetHeroUnlockOfferConfig() is { } config ? IfValid(FillUnlockOffer(heroId, config), "Unlock") : null;

    /// <summary>Nothing of these offers is saved, so all are made at the start: a payment of the last run may be on its way.</summary>
    void InitializeOffersOnHeroesLoaded()
    {
        foreach (var hero in heroes.GetHeroServiceItems())
        {
            if (configs.GetHeroUnlockOfferConfig() is { } unlock) FillUnlockOffer(hero.GetDefinitionId(), unlock);
            // A locked hero gets only the unlock offer here; his upgrade offers wait for a call of
            // GenerateOffer or the next start.
            if (!hero.IsUnlocked()) continue;
            foreach (var band in configs.GetAllOfferConfigs()) FillUpgradeOffer(hero.GetDefinitionId(), band, hero.GetCardRoom());
        }
    }

    /// <summary>The cards for which the hero has no room come as diamonds.</summary>
    HeroUpgradeOfferServiceItem FillUpgradeOffer(string heroId, HeroUpgradeOfferConfig config, int room)
    {
        // With a reward of 100 cards and room for 30, the player gets 30 cards, and the other 70
        // go to the conversion below.
        var cards = Math.Min(config.HeroUpgradeRewardAmount, room);
        List<IReward> goods = [rewards.CreateSpecificHeroCardsReward(heroId, cards), .. config.GetRewards(container)];
        if (conversion.GetDiamondsForHeroCardsAmount(config.HeroUpgradeRewardAmount - cards) is > 0 and var diamonds)
            goods.Add(rewards.CreateDiamondsReward(diamonds));

        var id = OfferPurchaseIdUtility.CreateHeroUpgradePurchaseId(config.GetAnalyticsOfferName(), heroId, BodyOf(config));
        // The item registered first is kept, so there is one object per purchase id and a refill
        // changes only its goods.
        if (!_upgradeOffersByPurchaseId.TryGetValue(id, out var offer))
            _upgradeOffersByPurchaseId[id] = offer = new(config, heroId, id, till);
        offer.UpdateData(goods);
        return offer;
    }

    BasicHeroUnlockOfferServiceItem FillUnlockOffer(string heroId, BasicHeroUnlockOfferConfig config)
    {
        var id = OfferPurchaseIdUtility.CreateHeroUnlockPurchaseId(config.GetAnalyticsOfferName(), heroId, BodyOf(config));
        if (!_unlockOffersByHeroId.TryGetValue(heroId, out var offer))
            _unlockOffersByHeroId[heroId] = offer = new(config, heroId, id, till);
        offer.UpdateData([rewards.CreateSpecificHeroReward(heroId, config.HeroLevel), .. config.GetRewards(container)]);
        return offer;
    }

    static string BodyOf(IOfferConfig config) => config.GetIAPProductDefinition().GetProductIdBody();

    /// <summary>
    /// An invalid item is logged and withheld from the caller, but it stays in its dictionary and
    /// is filled again at the next request.
    /// </summary>
    T? IfValid<T>(T offer, string kind) where T : AHeroOfferServiceItem
    {
        if (offer.IsValid()) return offer;
        till.Log.Error($"Can't generate Hero {kind} offer");
        return null;
    }
}

/*
 * Creates the four kinds of live offer item. The create methods lead to CreateItem, which builds a
 * config and then has the container make the item with its extra arguments. The config is put
 * together from the offer's tags, its reward lines and its price. If the type, a reward or the
 * product can't be resolved, the error is logged where it is found and null travels up to the
 * caller. Guild offers have their price checked first.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>Turns an offer of the SDK into what the game sells. One that can't be sold as written is logged and gives nothing.</summary>
public sealed class KestrovaFactory(
    Container container, IIIAPConfig iapConfig, ITagConverterService tagConverter, IKestrovaOfferAvailabilityService availability, ILog log)
{
    /// <summary>
    /// The patterns in the guild price check need a compile-time constant, so this can't become a
    /// readonly field or a setting.
    /// </summary>
    public const string GUILD_TOKEN_CURRENCY_TYPE = "GuildToken";

    const string OfferTypeTag = "OfferType";

    public KestrovaOneTimeServiceItem? CreateKestrovaOneTimeServiceItem(Offer offer, Action onPurchased) =>
        CreateItem<KestrovaOneTimeServiceItem>(offer, onPurchased);

    /// <summary>
    /// The end date is the only extra argument, because this item takes no purchase handler.
    /// </summary>
    public KestrovaLimitedTimeOfferServiceItem? CreateKestrovaLimitedTimeServiceItem(Offer offer, DateTime end) =>
        CreateItem<KestrovaLimitedTimeOfferServiceItem>(offer, end);

    public KestrovaEndlessOfferServiceItem? CreateKestrovaEndlessServiceItem(Offer offer, Action onPurchased) =>
        CreateItem<KestrovaEndlessOfferServiceItem>(offer, onPurchased);

    public KestrovaGuildOfferServiceItem? CreateKestrovaGuildServiceItem(Offer offer, DateTime end, Action onPurchased)
    {
        // The arms are tried in order, so only the first problem is logged. A missing price
        // already matches the first arm, since null is not a VirtualCurrencyPrice. A price of 0 in
        // the right currency passes two arms and fails at the amount.
        var problem = offer.GetPrice() switch
        {
            not VirtualCurrencyPrice => "must have VirtualCurrencyPrice.",
            VirtualCurrencyPrice { currencyType: not GUILD_TOKEN_CURRENCY_TYPE and var currency } =>
                $"has unsupported currency type '{currency}'. Expected '{GUILD_TOKEN_CURRENCY_TYPE}'.",
            VirtualCurrencyPrice { amount: < 1 and var amount } => $"has invalid virtual amount '{amount}'.",
            _ => null,
        };
        // The price can't be null here, but the result still can, when no config can be made from
        // the offer.
        if (problem is null) return CreateItem<KestrovaGuildOfferServiceItem>(offer, offer.GetPrice()!, end, onPurchased);
        log.Error($"Guild Kestrova offer '{offer.name}' {problem}");
        return null;
    }

    /// <summary>
    /// Null means the offer can't be sold, and the reason has been logged by then, so callers
    /// needn't log it again.
    /// </summary>
    public KestrovaOfferConfig? CreateKestrovaOfferConfig(Offer offer)
    {
        var tags = GetAllTags(offer);
        // Captures the tags read above, so the calls below name only a type and a key.
        T Tag<T>(string key) => tagConverter.Convert<T>(tags, key);

        var offerType = Tag<EOfferType>(OfferTypeTag);
        if (offerType == EOfferType.NotSet) return LeaveOut<KestrovaOfferConfig>(offer, "it has no known offer type");
        // Rewards come first: if they fail, the product isn't looked up, and the log has one
        // reason for the offer.
        if (CreateRewardDefinitions(offer) is not { } rewards || GetOrCreateIapProductDefinition(offer) is not { } product) return null;

        return new KestrovaOfferConfig(
            offerType, LiveText.Of(offer.visual.title), Tag<OfferDescription>(OfferDescription.TagKey).Value, offer.name, offer.id,
            Tag<OfferColorSchemeConfig>("OfferColorScheme"), Tag<OfferValueDefinition>("OfferValue"),
            Tag<OfferFullPrice>(OfferFullPrice.TagKey).Value, Tag<ShopPopupPriority>(ShopPopupPriority.TagKey).Value,
            Tag<DailyPurchaseLimit>(DailyPurchaseLimit.TagKey).Value, Tag<PurchaseGroupId>(PurchaseGroupId.TagKey).Value,
            Tag<PurchaseGroupLimit>(PurchaseGroupLimit.TagKey).Value, Tag<RandomGroupId>(RandomGroupId.TagKey).Value,
            rewards, product, availability.GetResolver(offerType), container);
    }

    /// <summary>Every entry of its tags and highlights that is a key, a colon and a value.</summary>
    public Dictionary<string, string> GetAllTags(Offer offer)
    {
        var tags = new Dictionary<string, string>();
        // The order matters for double keys: tags come before optional tags, and both before
        // highlight texts.
        foreach (var entry in offer.Tags.Concat(offer.OptionalTags).Concat(offer.visual.highlightTexts))
        {
            // Exactly two parts make a tag: 'a:b' is taken, while 'a' and 'a:b:c' are passed over
            // without an error. For a key that is already there, the first value stays and the
            // second is logged.
            if (entry.Split(':') is [var key, var value] && !tags.TryAdd(key, value))
                log.Error($"Failed to process tag: {entry} for offer: {offer.name}. Check if two tags don't have the same key.");
        }
        return tags;
    }

    /// <summary>All of them or none: the player is never sold less than the offer says.</summary>
    public List<IRewardDefinition>? CreateRewardDefinitions(Offer offer)
    {
        var rewards = new List<IRewardDefinition>();
        foreach (var line in offer.GetAllFeatureItems())
        {
            // Leaves at the first bad line and drops the rewards gathered so far: three good lines
            // and one with quantity 0 give null, not three rewards.
            if (line.quantity < 1) return LeaveOut<List<IRewardDefinition>>(offer, $"it has {line.quantity} of '{line.itemId}'");
            if (LiveRewardFactory.CreateLiveReward(line) is { } reward) rewards.Add(reward);
            else return LeaveOut<List<IRewardDefinition>>(offer, $"the game has no item '{line.item?.name}'");
        }
        return rewards;
    }

    /// <summary>Money buys only what the store's configuration lists; an offer with another price gets a product in name only.</summary>
    public IIAPProductDefinition? GetOrCreateIapProductDefinition(Offer offer)
    {
        // Token prices come this way, and so does an offer without a price, as null fails the type
        // test too.
        if (offer.GetPrice() is not RealCurrencyPrice price)
            return new KestrovaIapProductDefinition(offer.id, LiveText.Of(offer.visual.title), EIAPProductType.Consumable, 0);

        // The price carries a product id, while the configuration is searched by the body of one,
        // so it is converted first.
        var body = iapConfig.GetProductIdBody(price.productId);
        return iapConfig.FindProduct(body) ??
            LeaveOut<IIAPProductDefinition>(offer, $"IAP definition with product id body '{body}' was not found in IAPConfig");
    }

    /// <summary>
    /// The extra arguments travel as plain objects, so the compiler doesn't compare them with the
    /// constructor of T. Whoever changes an item's constructor must also change the create method
    /// that passes its arguments.
    /// </summary>
    T? CreateItem<T>(Offer offer, params object[] arguments) where T : KestrovaServiceItem =>
        CreateKestrovaOfferConfig(offer) is { } config ? container.Create<T>([new LiveOffer(offer, config), .. arguments]) : null;

    /// <summary>
    /// Returns null as the type the caller needs, so that logging and leaving fit in one
    /// expression.
    /// </summary>
    T? LeaveOut<T>(Offer offer, string reason) where T : class
    {
        log.Error($"[KestrovaFactory] The live offer '{offer.name}' is left out: {reason}.");
        return null;
    }
}

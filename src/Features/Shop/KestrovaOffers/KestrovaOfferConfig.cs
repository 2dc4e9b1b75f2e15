/*
 * Holds what was read from a live offer and hands it out through the interface that offers are
 * configured by. The plain values are returned as given, but rewards are made from their
 * definitions on request, and availability is worked out anew at each call from the given resolver
 * and those rewards.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>What a designer's definition is to the game's own offers, made from a live offer's tags.</summary>
public sealed class KestrovaOfferConfig(
    EOfferType offerType, StringWithTranslation offerName, StringWithTranslation offerDescription, string analyticsOfferName,
    string offerId, IOfferColorSchemeConfig offerColorScheme, OfferValueDefinition offerValueDefinition, float fullPrice,
    int shopPopupPriority, int dailyPurchaseLimit, string purchaseGroupId, int globalPurchaseGroupLimit, string? randomGroupId,
    List<IRewardDefinition> rewards, IIAPProductDefinition iapProductDefinition, Func<bool> isAvailableResolver, Container ownContainer)
    : IKestrovaOfferConfig
{
    public int GetDailyPurchaseLimit() => dailyPurchaseLimit;
    public string GetPurchaseGroupId() => purchaseGroupId;
    public int GetGlobalPurchaseGroupLimit() => globalPurchaseGroupLimit;
    /// <summary>
    /// An offer without a random group answers with an empty string, which RandomGroupFilter takes
    /// as its key for offers that pass without a draw.
    /// </summary>
    public string GetRandomGroupId() => randomGroupId ?? "";
    public string GetOfferId() => offerId;
    public EOfferType GetOfferType() => offerType;
    public StringWithTranslation GetOfferName() => offerName;
    public StringWithTranslation GetOfferDescription() => offerDescription;
    public string GetAnalyticsOfferName() => analyticsOfferName;
    public IOfferColorSchemeConfig GetOfferColorScheme() => offerColorScheme;
    public OfferValueDefinition GetOfferValueDefinition() => offerValueDefinition;
    public IIAPProductDefinition GetIAPProductDefinition() => iapProductDefinition;
    public float GetNoDiscountPrice() => fullPrice;
    public int GetShopPopupPriority() => shopPopupPriority;

    /// <summary>New ones at every call.</summary>
    public List<IReward> GetRewards(Container container) => [.. rewards.SelectMany(reward => reward.GetReward(container))];

    /// <inheritdoc cref="GetRewards(Container)"/>
    public List<IReward> GetRewards() => GetRewards(ownContainer);

    /// <summary>
    /// The resolver runs first, so no rewards are made for an offer that it rules out. An empty
    /// list of rewards makes the offer unavailable, and otherwise all of them together must be
    /// givable.
    /// </summary>
    public bool IsAvailable() => isAvailableResolver() && GetRewards() is [_, ..] made && made.CanAllBeGiven();
}

/*
 * Sets out the design data that the offer families share, from texts and colours to product and
 * price. Rewards are built with the container that the caller passes in. Colour scheme and value
 * definition can be null, so screens must manage without them.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Offers;

/// <summary>An offer as designers describe it.</summary>
public interface IOfferConfig
{
    EOfferType GetOfferType();
    StringWithTranslation GetOfferName();
    StringWithTranslation GetOfferDescription();
    string GetAnalyticsOfferName();
    IOfferColorSchemeConfig? GetOfferColorScheme();
    OfferValueDefinition? GetOfferValueDefinition();
    List<IReward> GetRewards(Container container);
    IIAPProductDefinition GetIAPProductDefinition();

    /// <summary>The price that is shown struck through.</summary>
    float GetNoDiscountPrice();

    bool IsAvailable();
    int GetShopPopupPriority();
}

using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>An offer of any family, with what the heroes' tab needs to show and sell it.</summary>
/// <param name="Expiry">Only for the families whose popup counts down.</param>
public sealed record HeroOffer(IOfferServiceItem Item, IOfferConfig Config, List<IReward> Rewards, DateTime? Expiry = null)
{
    public bool IsEndless => Item is IKestrovaEndlessOfferServiceItem;

    /// <summary>Under which the shortcut and the level's button report it.</summary>
    public EAnalyticsPlacementType UsualPlacement => Item is ILimitedTimeOfferServiceItem
        ? EAnalyticsPlacementType.limited_time_offers_popup
        : EAnalyticsPlacementType.hero_level_up;

    public static HeroOffer Of(IPonctualOfferServiceItem offer) => new(offer, offer.GetOfferConfig(), offer.GetRewards());
    public static HeroOffer Of(IHeroUpgradeOfferServiceItem offer) => new(offer, offer.GetOfferConfig(), offer.GetRewards());
    public static HeroOffer Of(IBasicHeroUnlockOfferServiceItem offer) => new(offer, offer.GetOfferConfig(), offer.GetRewards());

    public static HeroOffer Of(IKestrovaEndlessOfferServiceItem offer) =>
        new(offer, offer.GetOfferConfig(), offer.GetOfferInfo().GetRewards());

    public static HeroOffer Of(ILimitedTimeOfferServiceItem offer) =>
        new(offer, offer.GetOfferConfig(), offer.GetOfferInfo().GetRewards(), offer.GetOfferInfo().GetExpirationDate());

    public static HeroOffer Of(ILimitedOneTimeOfferServiceItem offer) =>
        new(offer, offer.GetOfferConfig(), offer.GetRewards(), offer.GetExpirationDate());

    /// <summary>A discount in one format, or a multiplier, rounded up, in the other; empty for an offer that claims no value.</summary>
    public static string FormatValue(OfferValueDefinition? value, string discountFormat, string multiplierFormat) => value switch
    {
        null => "",
        { DisplayMode: OfferValueDisplayMode.DiscountTier } => string.Format(discountFormat, (int)value.DiscountTier),
        _ => string.Format(multiplierFormat, (int)MathF.Ceiling(value.Value)),
    };
}

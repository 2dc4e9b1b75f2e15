using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;

namespace Brimvale.UI.HeroesPanel;

/// <summary>An offer of any family, with what the heroes' tab needs to show it.</summary>
public sealed record HeroOffer(IOfferServiceItem Item)
{
    public IOfferConfig Config => OfferContents.Of(Item).Config;
    public bool IsEndless => Item is IKestrovaEndlessOfferServiceItem;

    /// <summary>Under which the shortcut and the level's button report it.</summary>
    public EAnalyticsPlacementType UsualPlacement => Item is ILimitedTimeOfferServiceItem
        ? EAnalyticsPlacementType.limited_time_offers_popup
        : EAnalyticsPlacementType.hero_level_up;

    /// <summary>A discount in one format, or a multiplier, rounded up, in the other; empty for an offer that claims no value.</summary>
    public static string FormatValue(OfferValueDefinition? value, string discountFormat, string multiplierFormat) => value switch
    {
        null => "",
        { DisplayMode: OfferValueDisplayMode.DiscountTier } => string.Format(discountFormat, (int)value.DiscountTier),
        _ => string.Format(multiplierFormat, (int)MathF.Ceiling(value.Value)),
    };
}

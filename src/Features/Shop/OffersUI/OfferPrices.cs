using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The price that is shown struck through: what the goods are worth, a cent short of a whole number.</summary>
public static class OfferPrices
{
    public const MidpointRounding Nearest = MidpointRounding.ToEven;
    public const MidpointRounding Up = MidpointRounding.ToPositiveInfinity;

    /// <summary>None for an offer that is worth no more than it costs, or is not paid in money.</summary>
    public static string? Reference(ICostInfo cost, OfferValueDefinition? worth, IOfferConfig config, MidpointRounding rounding) =>
        worth is { Value: > 1 } && cost is ICostInfoWithAmount price
            ? JustBelow(MathF.Round(price.GetAmount() * worth.Value, rounding), cost, config)
            : null;

    public static string JustBelow(float whole, ICostInfo cost, IOfferConfig config) =>
        StorePrices.JustBelow(whole, cost, config.GetIAPProductDefinition());

    /// <summary>The per cents of a discount, or else the multiplier.</summary>
    public static float NumberOf(OfferValueDefinition worth) =>
        worth.DisplayMode == OfferValueDisplayMode.DiscountTier ? (int)worth.DiscountTier : worth.Value;

    /// <summary>Without a price the label is switched off.</summary>
    public static void ShowStruck(this Text label, string? price)
    {
        label.Object.SetActive(price != null);
        if (price != null) label.Value = $"<s>{price}</s>";
    }
}

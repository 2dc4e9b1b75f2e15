/*
 * Gives each tag its own result type, because the converter service finds a converter by that type
 * alone; the three whole-number tags therefore have three wrappers. Bad or missing text falls back
 * to an unset type, an empty definition, a price of 0 or the wrapper's default number. Only a bad
 * offer type is logged as an error, while a missing scheme or value definition is logged as
 * information and the other converters log nothing.
 */
using System.Globalization;
using Brimvale.Common.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>
/// Enum.TryParse accepts numbers also, so a number that stands for no offer type is ruled out by
/// IsDefined.
/// </summary>
public sealed class OfferTypeTagConverter(ILog log) : TagConverter<EOfferType>
{
    protected override EOfferType Read(string? text, string tagKey)
    {
        // Names joined by commas would be read as flags.
        if (Enum.TryParse<EOfferType>(text, ignoreCase: true, out var type) && Enum.IsDefined(type) && !text.Contains(',')) return type;
        log.Error($"Tag [{tagKey}] is missing or invalid. Falling back to {EOfferType.NotSet}.");
        return EOfferType.NotSet;
    }
}

public sealed class OfferColorSchemeConfigTagConverter(IKestrovaConfig config, ILog log) : TagConverter<OfferColorSchemeConfig>
{
    protected override OfferColorSchemeConfig Read(string? text, string tagKey)
    {
        if (text != null && config.OfferColorSchemeCatalog.GetSchemeByName(text) is { } scheme) return scheme;
        log.Info($"Tag {tagKey} could not be found. Returning empty scheme.");
        return new();
    }
}

public sealed class OfferValueDefinitionTagConverter(IKestrovaConfig config, ILog log) : TagConverter<OfferValueDefinition>
{
    protected override OfferValueDefinition Read(string? text, string tagKey)
    {
        if (text != null && config.OfferValueDefinitionCatalog.GetById(text) is { } value) return value;
        log.Info($"Tag {tagKey} could not be found. Returning empty OfferValueDefinition.");
        return new();
    }
}

public sealed class OfferFullPriceTagConverter : TagConverter<OfferFullPrice>
{
    /// <summary>
    /// The invariant culture reads 12.99 the same on each device, while 12,99 fails and gives 0.
    /// Infinity and NaN parse as floats, so they are ruled out separately.
    /// </summary>
    protected override OfferFullPrice Read(string? text, string tagKey) =>
        new(float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var price) && float.IsFinite(price) ? price : 0);
}

public sealed class OfferDescriptionTagConverter : TagConverter<OfferDescription>
{
    /// <summary>
    /// A missing tag is passed on as null, and the wrapper decides what that means.
    /// </summary>
    protected override OfferDescription Read(string? text, string tagKey) => new(text);
}

public sealed class ShopPopupPriorityTagConverter : TagConverter<ShopPopupPriority>
{
    /// <summary>
    /// Text such as 3.5 isn't a whole number and gives the default, but 0 and negative numbers are
    /// kept as written.
    /// </summary>
    protected override ShopPopupPriority Read(string? text, string tagKey) => new(WholeNumber(text) ?? ShopPopupPriority.Default.Value);
}

public sealed class DailyPurchaseLimitTagConverter : TagConverter<DailyPurchaseLimit>
{
    protected override DailyPurchaseLimit Read(string? text, string tagKey) => new(WholeNumber(text) ?? DailyPurchaseLimit.Default.Value);
}

public sealed class PurchaseGroupIdTagConverter : TagConverter<PurchaseGroupId>
{
    protected override PurchaseGroupId Read(string? text, string tagKey) => new(text);
}

public sealed class GlobalPurchaseGroupLimitTagConverter : TagConverter<PurchaseGroupLimit>
{
    protected override PurchaseGroupLimit Read(string? text, string tagKey) => new(WholeNumber(text) ?? PurchaseGroupLimit.Default.Value);
}

public sealed class RandomGroupIdTagConverter : TagConverter<RandomGroupId>
{
    protected override RandomGroupId Read(string? text, string tagKey) => new(text);
}

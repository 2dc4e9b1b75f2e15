using Brimvale.Common.Localization;

namespace Brimvale.Common.Offers;

// The values that a live offer carries in its tags, each with the key of its tag and what holds when the tag is missing or wrong.

public readonly record struct DailyPurchaseLimit(int Value)
{
    public const string TagKey = "DailyPurchaseLimit";
    public static DailyPurchaseLimit Default => new(1);
}

/// <summary>Offers of one group share a <see cref="PurchaseGroupLimit"/>.</summary>
public readonly struct PurchaseGroupId(string? value)
{
    public const string TagKey = "PurchaseGroupId";
    public string Value => value ?? "";
}

public readonly record struct PurchaseGroupLimit(int Value)
{
    public const string TagKey = "PurchaseGroupLimit";
    public static PurchaseGroupLimit Default => new(int.MaxValue);
}

/// <summary>Of the offers of one such group, one is picked at random.</summary>
public readonly struct RandomGroupId(string? value)
{
    public const string TagKey = "RandomGroupId";
    public string Value => value ?? "";
}

/// <summary>The price that is shown struck through.</summary>
public readonly record struct OfferFullPrice(float Value)
{
    public const string TagKey = "OfferFullPrice";
}

public readonly struct OfferDescription(string? text)
{
    public const string TagKey = "OfferDescription";
    public StringWithTranslation Value => LiveText.Of(text);
}

/// <summary>The offer's place among the shop's popups.</summary>
public readonly record struct ShopPopupPriority(int Value)
{
    public const string TagKey = "ShopPriority";
    public static ShopPopupPriority Default => new(100);
}

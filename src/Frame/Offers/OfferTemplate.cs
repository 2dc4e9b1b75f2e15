using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>One row of a list that says which template shows which kinds of offer.</summary>
public class OfferTemplate
{
    /// <summary>Left empty, the row takes every kind that no row above it has taken.</summary>
    public List<EOfferType> OfferTypes = [];

    public Template Prefab;

    public static T? Find<T>(List<T> rows, EOfferType offerType) where T : OfferTemplate =>
        rows.Find(row => row.OfferTypes.Count == 0 || row.OfferTypes.Contains(offerType));
}

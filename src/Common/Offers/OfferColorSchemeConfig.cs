/*
 * Gives an offer's card its four colours behind a read-only interface, and lets a scheme be found
 * by its id. A scheme starts with a clear inner background and white for the other three.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Offers;

/// <summary>The colours of an offer's card.</summary>
public interface IOfferColorSchemeConfig
{
    Color GetInnerBackgroundColor();
    Color GetBackgroundColor();
    Color GetBackgroundGradientColor();
    Color GetRewardsBackgroundColor();
}

public sealed class OfferColorSchemeConfig : Definition, IOfferColorSchemeConfig
{
    public Color InnerBackgroundColor = Color.Clear;
    public Color BackgroundColor = Color.White;
    public Color BackgroundGradientColor = Color.White;
    public Color RewardsBackgroundColor = Color.White;

    public Color GetInnerBackgroundColor() => InnerBackgroundColor;
    public Color GetBackgroundColor() => BackgroundColor;
    public Color GetBackgroundGradientColor() => BackgroundGradientColor;
    public Color GetRewardsBackgroundColor() => RewardsBackgroundColor;
}

/// <summary>The colour schemes that a live offer can name.</summary>
public sealed class OfferColorSchemeCatalog : Definition
{
    List<OfferColorSchemeConfig> _schemes = [];

    /// <summary>
    /// The name must equal the id exactly, letter case included. The first match wins, and null
    /// means that no scheme has that id.
    /// </summary>
    public OfferColorSchemeConfig? GetSchemeByName(string name) => _schemes.Find(scheme => scheme.Id == name);
}

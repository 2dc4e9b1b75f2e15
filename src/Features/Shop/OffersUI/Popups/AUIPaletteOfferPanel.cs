using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>A popup whose picture is a template of its own, and whose colours come with that picture.</summary>
public abstract class AUIPaletteOfferPanel : AUIOfferDescriptionPanel
{
    protected SceneObject _offerContent;

    UIOfferColorStyle _offerColorStyle;
    IOfferColorSchemeConfigRevamp? _currentOfferColorScheme;

    protected Color CellColor => _currentOfferColorScheme?.GetColor(ColorType.ColorI) ?? Color.White;

    /// <summary>Without a palette the popup keeps the colours that it has.</summary>
    protected void Paint(IOfferColorSchemeConfigRevamp? palette)
    {
        _currentOfferColorScheme = palette;
        if (palette != null) _offerColorStyle.Initialize(palette);
    }
}

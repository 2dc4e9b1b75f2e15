using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>Paints the pieces of a popup from a palette, so that one template serves offers of every colour.</summary>
public sealed class UIOfferColorStyle : Component
{
    List<ColorStyle> _colorStyles = [];
    IOfferColorSchemeConfigRevamp? _colorConfig;

    public void Initialize(IOfferColorSchemeConfigRevamp colorConfig)
    {
        _colorConfig = colorConfig;
        ApplyColors();
    }

    public void ApplyColors()
    {
        if (_colorConfig == null) return;

        foreach (var style in _colorStyles)
        {
            foreach (var image in style.Images) image?.Color = _colorConfig.GetColor(style.ColorType);
        }
    }
}

public sealed class ColorStyle
{
    public ColorType ColorType;
    public List<Graphic?> Images = [];
}

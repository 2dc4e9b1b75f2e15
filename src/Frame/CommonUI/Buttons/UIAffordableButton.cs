using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows on the button on its object whether its price can be paid: grey when not, and prices beside it red.</summary>
public sealed class UIAffordableButton : Component
{
    /// <summary>Prices that don't stand on the button's drawing; those that do stay white.</summary>
    List<Text> _priceTexts = [];

    /// <summary>Played in place of the button's own sound while the price is out of reach.</summary>
    string? _refusalSound;

    public void Initialize(bool isAffordable)
    {
        if (GetComponent<UIButton>() is { } button)
        {
            button.Dimmed = !isAffordable;
            if (_refusalSound != null) button.Sound = isAffordable ? null : _refusalSound;
        }

        foreach (var price in _priceTexts)
        {
            var lacking = price.Style.Outline > 0 ? Palette.Lacking : Palette.LackingDark;
            price.Color = isAffordable ? price.Style.Color : lacking;
        }
    }
}

/*
 * Draws the shortcut from one HeroOfferShortcutViewData, which the caller fills completely, and
 * passes clicks back through the callback inside it. Initialize may be called again for another
 * offer, since it sets both the visible and the hidden elements each time. The widget looks up no
 * offers itself.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Leads to the offer for the shown hero: its picture, name and value, and the time that is left.</summary>
public sealed class UISpecialHeroOfferShortcut : Component
{
    Text _offerNameText, _valueText;
    UITimerDisplay _timerDisplay;
    Image _offerIcon, _heroIcon;
    string valueTextFormat = "-{0}%", xValueTextFormat = "x{0}";
    List<OfferTypeSpriteEntry> _offerTypeSpriteMap = [];

    /// <summary>For the kinds of offer that the map doesn't list.</summary>
    string? _usualSprite;

    Action? _onClick;

    /// <summary>
    /// The caller formats the value here before it builds the view data. A discount tier of 30
    /// gives "-30%", while a multiplier of 2.4 is rounded up to "x3".
    /// </summary>
    public string GetFormattedValueText(OfferValueDefinition? value) => HeroOffer.FormatValue(value, valueTextFormat, xValueTextFormat);

    public void Initialize(HeroOfferShortcutViewData viewData)
    {
        (_offerNameText.Value, _valueText.Value, _onClick) = (viewData.OfferNameText, viewData.ValueText, viewData.OnClick);
        // The text's parent is hidden with it, so that no empty frame remains.
        _valueText.Object.Parent!.SetActive(viewData.ValueText != "");
        _timerDisplay.Object.SetActive(viewData.ShowTimer);
        _timerDisplay.SetEndTime(viewData.EndTime, viewData.UseServerTime);
        _heroIcon.Object.SetActive(viewData.HeroIcon != null);
        _offerIcon.Object.SetActive(viewData.HeroIcon == null);
        (viewData.HeroIcon == null ? _offerIcon : _heroIcon).Sprite = ResolveIcon(viewData);
    }

    /// <summary>
    /// The hero's picture wins, then the first map entry for the offer's type, then the usual
    /// sprite.
    /// </summary>
    string? ResolveIcon(HeroOfferShortcutViewData viewData) =>
        viewData.HeroIcon ?? _offerTypeSpriteMap.Find(entry => entry.OfferType == viewData.OfferType)?.Sprite ?? _usualSprite;

    void BUTTON_ON_CLICK() => _onClick?.Invoke();
}

public sealed class OfferTypeSpriteEntry
{
    public EOfferType OfferType;
    public string Sprite = "";
}

public readonly record struct HeroOfferShortcutViewData(string OfferNameText, string ValueText, DateTime EndTime, bool UseServerTime,
    bool ShowTimer, Action OnClick, EOfferType OfferType, string? HeroIcon);

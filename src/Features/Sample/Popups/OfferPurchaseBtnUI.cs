/*
 * Shows a price by switching on the part of the button that suits its kind, and passes presses to
 * one replaceable callback. Setup may be called again for another price: the button's own event is
 * subscribed once, in OnCreated, and reads the callback at each press.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using Zarnok.Live.Core;

namespace Zarnok.Live.Sample;

/// <summary>A button that shows a price in the form that its kind needs.</summary>
public sealed class OfferPurchaseBtnUI : Component
{
    UIButton _purchaseBtn;
    SceneObject _iapGO;
    SceneObject _virtualCurrencyGO;
    SceneObject _rewardedVideoGO;
    Text _priceTxt;
    Text _virtualCurrencyTxt;
    Image _virtualCurrencyIcon;

    // In a list, what costs nothing stands out in green.
    bool _isGreenWhenFree;

    Action? _onClick;
    Pemberkit _pemberkit;
    UIOffersConfigSO _uiConfig;

    public void Setup(IPrice? price, Action? btnClicked)
    {
        _onClick = btnClicked;
        // Without a price the callback is already replaced, but the looks stay as they were.
        if (price is null) return;
        // A free offer shares the part for real money, with FREE in place of the amount.
        _iapGO.SetActive(price is RealCurrencyPrice or FreePrice);
        _virtualCurrencyGO.SetActive(price is VirtualCurrencyPrice);
        _rewardedVideoGO.SetActive(price is RewardedVideoPrice);
        // The pattern takes in both kinds before the && applies, so a rewarded video turns green
        // under the same flag as a free price.
        if (_isGreenWhenFree && price is FreePrice or RewardedVideoPrice) _purchaseBtn.Style = ButtonStyle.Positive;
        if (price is FreePrice) _priceTxt.Value = "FREE";
        if (price is RealCurrencyPrice money) _priceTxt.Value = _pemberkit.GetLocalizedProductPrice(money.productId);
        // From here on, the price is in virtual currency: its amount, and the picture of its type.
        if (price is not VirtualCurrencyPrice currency) return;
        _virtualCurrencyTxt.Value = $"{currency.amount}";
        _virtualCurrencyIcon.Sprite = _uiConfig.GetItemImageById(currency.currencyType);
    }

    public void RemoveAllListeners() => _onClick = null;

    protected override void OnCreated() => _purchaseBtn.Click += () => _onClick?.Invoke();

    void Construct(Pemberkit pemberkit, UIOffersConfigSO uiConfig) => (_pemberkit, _uiConfig) = (pemberkit, uiConfig);
}

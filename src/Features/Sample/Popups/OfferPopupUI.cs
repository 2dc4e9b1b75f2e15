/*
 * Fills a popup with one offer's picture, price, rewards, multiplier, discount and countdown, and
 * closes it once the purchase is rewarded. Initialize of the base class has to come before Show,
 * because Show reads the feature that it stores. A press of the button goes through the base
 * class's Purchase, and the outcome comes back as a status.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>The popup of a single offer.</summary>
public sealed class OfferPopupUI : FeaturePopup
{
    Image _illustrationImg;
    SceneObject _discountGO;
    Text _discountTxt;
    SceneObject _multiplierGO;
    Text _multiplierTxt;
    Countdown _countDownTxt;
    SceneObject _rewardsContainer;
    Template<OfferPopupItemUI> _rewardItemPrefab;
    OfferPurchaseBtnUI _purchaseBtnUI;

    public override void Show()
    {
        var offer = (Offer)_feature;
        _purchaseBtnUI.Setup(offer.price, Purchase);
        _illustrationImg.Sprite = UIConfig.GetPopupImageById(offer.visual.offerImage);
        // A multiplier of 1 changes nothing, so its badge is hidden.
        _multiplierGO.SetActive(offer.multiplier != 1);
        _multiplierTxt.Value = $"x{offer.multiplier}";
        _countDownTxt.Init(offer.visual.showCountdown, offer.GetCondition<TimeConditions>());
        _discountTxt.ShowPlain(offer.visual.GetHighlightTextByKey("Discount"));
        // Judged by the text as shown, so the badge goes when there are no words for it.
        _discountGO.SetActive(_discountTxt.Value != "");
        foreach (var entry in offer.GetAllFeatureItems()) Instantiator.Instantiate(_rewardItemPrefab, _rewardsContainer).Init(entry);
    }

    public override void OnStatusChanged(string status, IFeature feature)
    {
        // Comes first, so that the loading screen is gone before the popup cheers and hides.
        base.OnStatusChanged(status, feature);
        if (status != nameof(FeatureStatus.PurchaseRewarded)) return;
        Cheer();
        Hide();
    }
}

/*
 * Runs the common course of an offer's popup from the panel data, which must be set before it is
 * shown. OnShowStart fills in texts, prices and timer, lets the concrete popup add its own part
 * through UpdateLayout, then sets the picture, reports the showing and holds back the close
 * button. A click is reported and then passed on with Close as an argument, so the receiver
 * settles when the popup goes. Hiding runs the data's closing callbacks.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>What every offer's popup does. It never decides the purchase: its button hands that to whoever opened it.</summary>
public abstract class AUIOfferDescriptionPanel : UIPanel<UIOfferDescriptionPanelData>
{
    const float CloseButtonFadeSeconds = 0.5f;

    protected Text _discountText;
    protected SceneObject _discountTag;
    protected IInstantiator _instantiator;

    Text _offerNameText, _offerDescriptionText, _oldPriceText, _costText;
    UITimerDisplay _timerDisplay;
    CanvasGroup? _closeButtonGroup;
    Template<UIBaseOfferRewardDisplay> _rewardVisualPrefab;
    StringWithTranslation _valueStringWithTranslation;
    /// <summary>
    /// With this default a tier numbered 50 reads "-50%".
    /// </summary>
    string _discountFormat = "-{0}%";
    ILocalizationService _localizationService;
    IOffersAnalyticsService _offersAnalyticsService;

    protected IOfferConfig Config => _panelData.GetOfferConfig();
    protected EOfferType OfferType => Config.GetOfferType();
    /// <summary>
    /// Evaluated lazily: each pass over it asks the rewards for their previews again.
    /// </summary>
    protected IEnumerable<IRewardInfo> Previews => _panelData.GetRewards().Select(reward => reward.GetPreview());

    void Construct(ILocalizationService localization, IInstantiator instantiator, IOffersAnalyticsService analytics) =>
        (_localizationService, _instantiator, _offersAnalyticsService) = (localization, instantiator, analytics);

    public static bool IsFomoOfferType(EOfferType offerType) => offerType is EOfferType.FomoOffer or EOfferType.FomoOfferWithHeroJoker;

    public override void OnShowStart()
    {
        _offerNameText.Value = _localizationService.GetTranslation(Config.GetOfferName());
        _offerDescriptionText.Value = _localizationService.GetTranslation(Config.GetOfferDescription());
        UpdatePrices();
        UpdateTimer();
        // Comes after UpdatePrices, so a popup can overwrite the discount tag and text that were
        // set there, as the starter pack's does.
        UpdateLayout();
        UIOfferPicture.ShowIn(Object, OfferType);
        TrackOfferShown();
        DelayCloseButton();
    }

    /// <summary>
    /// The null checks let a popup hide that has no data, no action or no analytics context.
    /// </summary>
    protected override void OnHideEnd()
    {
        _panelData?.GetOnHideEndAction()?.Invoke();
        _panelData?.GetAnalyticsContext()?.OfferClosedCallback?.Invoke();
    }

    /// <summary>Fills in what this kind of popup has of its own: colours, picture and rewards.</summary>
    protected abstract void UpdateLayout();

    /// <summary>The configuration says how the worth is put, and the panel's data what it is.</summary>
    protected string DescribeWorth(DiscountTier tier, float value) =>
        Config.GetOfferValueDefinition()?.DisplayMode == OfferValueDisplayMode.DiscountTier
            ? string.Format(_discountFormat, (int)tier)
            : _localizationService.GetTranslation(_valueStringWithTranslation, value);

    /// <summary>
    /// Empties the container first, so that showing the popup again does not add a second set of
    /// cells.
    /// </summary>
    protected void SpawnOfferRewards(SceneObject container, IEnumerable<IRewardInfo> rewards, Color background)
    {
        container.DestroyChildren();
        foreach (var reward in rewards) _instantiator.Instantiate(_rewardVisualPrefab, container).DisplayReward(reward, background);
    }

    void UpdatePrices()
    {
        var (cost, worth) = (_panelData.GetCostInfo(), _panelData.GetOfferValueDefinition());
        // Null when the worth is missing or at most 1, or when the cost has no amount. The struck
        // price and the discount tag then disappear together, while the real cost stays.
        var reference = OfferPrices.Reference(cost, worth, Config, OfferPrices.Nearest);
        _costText.Value = cost.GetCostTextWithIcon();
        _oldPriceText.ShowStruck(reference);
        _discountTag.SetActive(reference != null);
        if (worth != null) _discountText.Value = DescribeWorth(worth.DiscountTier, worth.Value);
    }

    void UpdateTimer()
    {
        // A FOMO offer shows no timer even if its data carries an expiry; for other offers the
        // type of the data decides.
        var ending = IsFomoOfferType(OfferType) ? null : _panelData as UILimitedTimeOfferDescriptionPanelData;
        _timerDisplay.Object.SetActive(ending != null);
        // The expiry is read as server time only for offers configured through
        // IKestrovaOfferConfig.
        if (ending != null) _timerDisplay.SetEndTime(ending.GetExpirationDate(), isServerTime: Config is IKestrovaOfferConfig);
    }

    void DelayCloseButton()
    {
        // Without a canvas group, or with a delay that is missing, zero or negative, the close
        // button is left as it is.
        if (_closeButtonGroup is not { } group || _panelData.GetDelayBeforeShowCloseButton() is not (> 0 and var delay)) return;

        // A fade left from an earlier showing would go on writing to the same alpha.
        World.Tweens.Kill(group);
        (group.Alpha, group.Interactable) = (0, false);
        var seconds = delay + CloseButtonFadeSeconds;
        // One tween covers both the wait and the fade, and must be linear so that share times
        // seconds is the time elapsed. With a delay of 2 it lasts 2.5 seconds: alpha is 0 up to
        // share 0.8, 0.5 at share 0.9 (2.25 seconds) and 1 at the end. Only then does the button
        // take clicks.
        World.Tweens.Over(seconds, share => group.Alpha = Maths.Clamp01((share * seconds - delay) / CloseButtonFadeSeconds))
            .Eased(Ease.Linear).InRealTime().BoundTo(group).OnComplete(() => group.Interactable = true);
    }

    /// <summary>
    /// An offer without an analytics context is shown and clicked without any report.
    /// </summary>
    void TrackOfferShown()
    {
        if (_panelData.GetAnalyticsContext() is { } offer) _offersAnalyticsService.TrackOfferShown(offer);
    }

    void TrackOfferButtonClicked()
    {
        if (_panelData.GetAnalyticsContext() is { } offer) _offersAnalyticsService.TrackOfferClicked(offer);
    }

    protected void BUTTON_ON_CLICK()
    {
        TrackOfferButtonClicked();
        // Close is handed over, not called, so the popup stays open until the receiver invokes it.
        // With no receiver the click is only reported.
        _panelData.GetOnPurchaseClick()?.Invoke(Close);
    }
}

/*
 * Shows the special days event as a list of day rows with timers and an offer for the paid track.
 * Showing the panel builds the missing rows, fills in the price, draws the state and scrolls to
 * the day that matters. While enabled it listens to the service, which redraws it after each saved
 * change and closes it when the event ends. It keeps no state of the event itself but asks the
 * service at each redraw.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Purchases;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SpecialDays;

/// <summary>A row for each day with its free and its paid present, and the price of the paid ones.</summary>
public sealed class SpecialDaysEventPanel : UIPanel<UISpecialDaysEventPanelData>, ISpecialDaysEventPanel
{
    const float EndedMessageSeconds = 2;

    Template<SpecialDaysEventItemBehaviour> _dayRow;
    SceneObject itemParent, premiumLabel;
    ScrollView scrollRect;
    UITimerDisplay newRewardTimerDisplay, _endTimerDisplay;
    UIButton buyPremiumButton;
    Text valueText;
    OfferValueDefinition valueDefinition;

    readonly List<SpecialDaysEventItemBehaviour> _items = [];
    ISpecialDaysEventService _days;
    IInstantiator _instantiator;
    IPopupTextMessageService _messages;
    ILocalizationService _localization;
    IOffersAnalyticsService _analytics;
    OfferAnalyticsData? _shown;

    void Construct(ISpecialDaysEventService days, IInstantiator instantiator, IPopupTextMessageService messages,
        ILocalizationService localization, IOffersAnalyticsService analytics) =>
        (_days, _instantiator, _messages, _localization, _analytics) = (days, instantiator, messages, localization, analytics);

    public override void OnShowStart()
    {
        // Rows are kept between showings, so only the missing ones are created.
        for (var day = _items.Count; day < _days.GetAmountOfDaysWhenYouGetRewards(); day++)
        {
            _items.Add(_instantiator.Instantiate(_dayRow, itemParent));
            _items[day].Initialize(day, () => buyPremiumButton.Transform.JPunch(new Vector2(0.1f), 0.2f));
        }

        buyPremiumButton.Value = _days.GetPremiumPrice();
        // Rounded up to a whole number: a value of 4.2 is shown as 5.
        valueText.SetKey("common.timesValue", (int)MathF.Ceiling(valueDefinition.Value));
        UpdateLayout();
        UpdateScrollRectPosition();
        // Tracked only while the paid track is still for sale. The offer is kept so that a click
        // reports the same data.
        if (!_days.IsPremiumPurchased()) _analytics.TrackOfferShown(_shown = GetOfferAnalyticsData());
    }

    protected override void OnEnabled()
    {
        _days.OnEventAvailableChanged += OnEventAvailableChanged;
        _days.OnRewardsStatusesUpdated += UpdateLayout;
    }

    protected override void OnDisabled()
    {
        _days.OnEventAvailableChanged -= OnEventAvailableChanged;
        _days.OnRewardsStatusesUpdated -= UpdateLayout;
    }

    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    void BUTTON_OnPremiumClick()
    {
        // A purchase that is still under way must not be started again; the player gets the
        // waiting panel instead.
        if (_days.IsPurchaseDeferred())
        {
            ShowWaiting();
            return;
        }

        var offer = _shown ?? GetOfferAnalyticsData();
        _days.TryPurchasePremium(result =>
        {
            // Only the waiting results need an answer here. A purchase that succeeds turns the
            // paid track on in the service, whose update event redraws this panel.
            if (result.Result is EPurchaseResult.Deferred or EPurchaseResult.PurchaseAlreadyInProgress) ShowWaiting();
        }, offer);
        _analytics.TrackOfferClicked(offer);

        void ShowWaiting() =>
            _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, _days.GetPendingPurchaseId()));
    }

    OfferAnalyticsData GetOfferAnalyticsData()
    {
        var offer = _days.GetPremiumCost().CreateOfferData(EAnalyticsPlacementType.special_days_event);
        return offer with { AnalyticsName = "special_days", PriceWithoutDiscount = offer.Price };
    }

    void UpdateLayout()
    {
        _items.ForEach(row => row.UpdateItemsLayout());
        buyPremiumButton.Object.SetActive(!_days.IsPremiumPurchased());
        valueText.Object.SetActive(!_days.IsPremiumPurchased());
        premiumLabel.SetActive(_days.IsPremiumPurchased());
        newRewardTimerDisplay.Object.SetActive(_days.IsNewRewardBeingGenerated());
        newRewardTimerDisplay.SetEndTime(_days.GetTimeWhenNextRewardWillBeGenerated(), isServerTime: true);
        _endTimerDisplay.SetEndTime(_days.GetEventEndTime(), isServerTime: true);
    }

    /// <summary>Shows the first present that can be taken, or else the first that wants the paid track, or else the next day.</summary>
    void UpdateScrollRectPosition()
    {
        var day = _items.FindIndex(row => row.HasPresentToClaim);
        // The rows find only presents the player may take now; this also finds paid ones that are
        // not bought yet.
        if (day < 0) day = _days.GetFirstAvailabelToClaimItemIndex();
        if (day < 0) day = _days.GetLastAvailableToClaimOrClaimedItemIndex() + 1;
        World.Interface.UpdateLayout();
        // With 7 rows, day 3 gives 3 / 6 = 0.5. If all days are unlocked, day is 7 and the clamp
        // holds it at 1. The Max avoids a division by zero with a single row.
        scrollRect.Fraction = Maths.Clamp01(day / Math.Max(1f, _items.Count - 1));
    }

    void OnEventAvailableChanged()
    {
        // The event is raised for both directions, but only the end closes the panel.
        if (_days.IsEventAvailable()) return;
        Close();
        _messages.ShowMessage(_localization.GetTranslation("events.over"), EndedMessageSeconds);
    }
}

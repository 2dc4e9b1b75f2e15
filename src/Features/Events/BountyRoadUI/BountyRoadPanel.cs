/*
 * Keeps one card for each step the road lists, in the same order, with the first one open to be
 * taken. A click starts the purchase but moves no card: OnUpdate compares the first card with the
 * road's first step, and slides or rebuilds when they differ. While a reward panel is open that
 * comparison is held back, so the cards move once the player has closed it. Analytics data for the
 * first step is kept from its showing to its click.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Purchases;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.BountyRoad;

/// <summary>The steps in sight as cards, which slide on when the first has been taken and its rewards shown.</summary>
public sealed class BountyRoadPanel : UIPanel<UIBountyRoadPanelData>, IBountyRoadPanel
{
    Template<BountyRoadItemBehaviour> itemPrefab;
    SceneObject itemContainer;
    SceneObject _dropRatesButton;
    UITimerDisplay timerDisplay;
    Text valueText;
    OfferValueDefinition valueDefinition;
    float moveDelay = 0.08f, moveDuration = 0.4f, animationDuration = 0.3f;

    /// <summary>From the road's middle to a column, and from one row to the next.</summary>
    Vector2 _spacing = new(260, 390);

    readonly List<BountyRoadItemBehaviour> items = [];
    IBountyRoadService _road;
    IInstantiator _instantiator;
    IRewardsService _rewards;
    IOffersAnalyticsService _analytics;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    /// <summary>
    /// Belongs to the first card, so it is cleared whenever another card takes that place; a click
    /// then asks for it anew.
    /// </summary>
    OfferAnalyticsData? _shown;
    bool _isShowingRewards;

    void Construct(IBountyRoadService road, IInstantiator instantiator, IRewardsService rewards, IOffersAnalyticsService analytics,
        ILocalizationService localization, IPopupTextMessageService messages) =>
        (_road, _instantiator, _rewards, _analytics, _localization, _messages) =
            (road, instantiator, rewards, analytics, localization, messages);

    public override void OnShowStart()
    {
        SetupPanel();
        // SetupPanel has to run first: it fills the cards and clears the kept offer.
        if ((_shown = _road.GetOfferAnalyticsDataForCurrentItem(items[0].Item)) != null) _analytics.TrackOfferShown(_shown);
    }

    protected override void OnHideEnd()
    {
        _road.SetIsOfferChanged(false);
        _panelData?.OnHideEnd?.Invoke();
    }

    // Also a toll that was paid late, a merge and a new road change the steps, so the cards simply follow them.
    protected override void OnUpdate()
    {
        timerDisplay.Object.SetActive(_road.GetIsAvailable());
        // The steps are compared as objects, not by their contents.
        if (_isShowingRewards || items.Count == 0 || items[0].Item == _road.BountyRoadItems[0]) return;
        // If the second card already holds the road's new first step, just one step was taken and
        // a slide is enough. Any other change rebuilds the cards.
        if (items.ElementAtOrDefault(1)?.Item == _road.BountyRoadItems[0]) Slide();
        else SetupPanel();
    }

    void BUTTON_ShowDropRates() =>
        _panelService.Open<IPackCardDropRatesMultiPanel>(new UIPackCardDropRatesMultiPanelData(BuildDropRatesSources()));

    void SetupPanel()
    {
        items.ForEach(card => card.Object.Destroy());
        items.Clear();
        _shown = null;
        while (items.Count < _road.BountyRoadItems.Count) SpawnItem();
        // The road must list at least one step here. The first card opens without animation, as
        // nothing was just taken.
        items[0].Unlock(seconds: 0);
        timerDisplay.SetEndTime(_road.GetActiveStateEndTime());
        // The value is rounded up to a whole number before it becomes a percentage: 2.3 gives 3,
        // shown as 300%.
        valueText.SetKey("bounty.value", $"{MathF.Ceiling(valueDefinition.Value) * 100:0}%");
    }

    BountyRoadItemBehaviour SpawnItem()
    {
        // The number of cards so far is the new card's index for its step, place and name, so the
        // card joins the list only afterwards.
        var card = _instantiator.Instantiate(itemPrefab, itemContainer);
        card.Initialize(_road.BountyRoadItems[items.Count], OnClaimClick);
        // Indices 0 to 4 give (-260, 0), (260, 0), (260, 390), (-260, 390) and (-260, 780).
        card.Transform.LocalPosition = PlaceOf(items.Count);
        card.Object.Name = "step" + items.Count;
        items.Add(card);
        _dropRatesButton.SetActive(BuildDropRatesSources().Count > 0);
        return card;
    }

    /// <summary>Two columns that snake downwards.</summary>
    Vector2 PlaceOf(int index) => new Vector2(index % 4 is 0 or 3 ? -1 : 1, index / 2) * _spacing;

    void Slide()
    {
        var wait = items[0].ShowClaimAnimation(animationDuration);
        // The taken card leaves the list at once, though it is seen until its animation ends; the
        // indices below are thus already the new ones.
        items.RemoveAt(0);
        _shown = null;
        foreach (var (index, card) in items.Index())
        {
            card.Object.Name = "step" + index;
            // Each card waits for the taken one to start shrinking, then sets off 0.08 seconds
            // after the card before it.
            card.MoveTo(PlaceOf(index), moveDuration, wait + moveDelay * index);
        }

        // The first card is looked up when the call fires. With the default times that is 0.75 +
        // 0.4 = 1.15 seconds after the slide began.
        World.Tweens.Call(wait + moveDuration, () => items[0].Unlock(animationDuration)).InRealTime().BoundTo(this);
        var last = SpawnItem().Transform;
        last.LocalScale = Vector2.Zero;
        // The new card already counts, so this is half a delay after the last moving card. With
        // six cards, that one leaves at 0.32 seconds past the wait and the new one grows from
        // 0.36.
        last.ScaleTo(1, animationDuration).Eased(Ease.EaseOutBack).After(wait + moveDelay * (items.Count - 1.5f)).InRealTime();
    }

    bool OnClaimClick(BountyRoadItemBehaviour card)
    {
        // A refusal returns false, which makes a locked card rattle. If the road is open but
        // another card was clicked, the first card's button is punched to show where to go on.
        if (!_road.GetIsAvailable()) _messages.ShowMessage(_localization.GetTranslation("events.over"));
        else if (card != items[0]) items[0].AnimatePurchaseButton();
        else
        {
            var offer = _shown ??= _road.GetOfferAnalyticsDataForCurrentItem(card.Item);
            card.Item.TryPurchase(result => PurchaseItemCallback(result, card.Item), offer);
            if (offer != null) _analytics.TrackOfferClicked(offer);
            return true;
        }

        return false;
    }

    /// <summary>
    /// A deferred purchase or one already in progress opens its own panel. Rewards are shown only
    /// for a result that has succeeded.
    /// </summary>
    void PurchaseItemCallback(RewardPurchaseResult result, IBountyRoadServiceItem step)
    {
        if (result.Result is EPurchaseResult.Deferred or EPurchaseResult.PurchaseAlreadyInProgress)
            _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
        if (!result.HasSucceeded) return;

        // Set before a panel opens, or OnUpdate would slide the cards beneath it; closing the
        // panel releases them.
        _isShowingRewards = true;
        _rewards.StackRewardInfos(result.Rewards);
        // The first reward with a pack history decides for the pack panel, which gets the latest
        // entry and the whole history. Without one, the plain reward panel opens.
        if (step.Rewards.Select(reward => reward.GetPackUpgradeHistory()).FirstOrDefault(history => history.Count > 0) is { } pack)
            _panelService.Open<ICardPackOpenPanel>(new CardPackOpenPanelData(pack[^1], pack, result.Rewards, OnClosed));
        else _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards, OnClosed));

        void OnClosed() => _isShowingRewards = false;
    }

    List<PackCardDropRatesSource> BuildDropRatesSources() =>
        PackCardDropRatesSourceUtility.PacksAmong(_road.BountyRoadItems.SelectMany(step => step.RewardsPreview));
}

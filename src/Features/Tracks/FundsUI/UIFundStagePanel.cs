/*
 * Shows one stage's levels as rows and lets the player claim and buy. OnShowStart subscribes
 * Refresh to the stage, so a change of its claim state redraws the rows and buttons. Claims, from
 * one row or for all at once, go through the stage and end in Open. Purchases go through the
 * track, with the offer data kept in _shown. A claim or a successful purchase then glides the list
 * to the row that matters next.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Funds;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Funds;

/// <summary>One stage of a fund: a row for each level, the paid tracks' prices, and the button that takes all.</summary>
public sealed class UIFundStagePanel : UIPanel<UIFundStagePanelData>, IUIFundStagePanel
{
    const float ScaleOfThreeButtons = 0.8f;

    RecycledList _list;
    Template<UIFundRewardsListItem> _row;
    Transform _buttonRow;
    SceneObject _paidHeading;
    Box _freeHeadings;
    UIButton _claimButton;
    List<UIFundPurchaseButton> _purchaseButtons = [];
    readonly Dictionary<IFundTrackServiceItem, OfferAnalyticsData> _shown = [];

    IInstantiator _instantiator;
    IRewardsService _rewards;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IOffersAnalyticsService _analytics;
    IFundStageServiceItem? _stage;

    void Construct(IInstantiator instantiator, IRewardsService rewards, ILocalizationService localization,
        IPopupTextMessageService messages, IOffersAnalyticsService analytics) =>
        (_instantiator, _rewards, _localization, _messages, _analytics) = (instantiator, rewards, localization, messages, analytics);

    public override void OnShowStart()
    {
        // The panel can be shown again for another stage, and without this the old one would go on
        // redrawing it.
        _stage?.OnClaimStateChanged -= Refresh;
        _stage = _panelData.FundStageServiceItem;
        _stage.OnClaimStateChanged += Refresh;
        Refresh(_stage);
        JumpToCorrectRewardItem(glide: false);
        _shown.Clear();
        // Free tracks count as bought and are passed over. The offer is kept so that showing,
        // click and purchase report the same data.
        foreach (var track in _stage.TrackItems)
            if (!track.IsPurchased && track.GetOfferAnalyticsDataForTrack() is { } offer) _analytics.TrackOfferShown(_shown[track] = offer);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _stage?.OnClaimStateChanged -= Refresh;
    }

    void BUTTON_OnClaimAllClick()
    {
        // Refresh only dims the button, so a click with nothing to claim is stopped here.
        if (_stage!.IsClaimable) Open(_stage.TryClaimAllRewards());
    }

    void Refresh(IFundStageServiceItem stage)
    {
        // Rows count from 0 and levels from 1, so row 0 shows level 1.
        _list.Show(stage.TotalLevels, parent => _instantiator.Instantiate(_row, parent),
            (row, index) => row.Show(stage, index + 1, RewardClickCallback));
        _claimButton.Dimmed = !stage.IsClaimable;
        _paidHeading.SetActive(stage.TrackItems.Any(track => !track.IsFree));
        _freeHeadings.Margin = UIFundRewardsListItem.MarginOfTracks(stage);
        foreach (var button in _purchaseButtons) button.Show(stage, Purchase);
        // Read after the Show calls, which set ActiveSelf: two tracks for sale shrink the row to
        // 0.8, one leaves it at 1.
        _buttonRow.LocalScale = new Vector2(_purchaseButtons.Count(button => button.Object.ActiveSelf) > 1 ? ScaleOfThreeButtons : 1);
    }

    /// <summary>
    /// Goes to the first unclaimed level, or to the one reached if nothing waits: level 4 is row 3.
    /// </summary>
    void JumpToCorrectRewardItem(bool glide) =>
        _list.ScrollToRow((_stage!.IsClaimable ? _stage.GetFirstUnclaimedRewardLevel() : _stage.CurrentProgressLevelIndex) - 1, glide);

    void RewardClickCallback(EFundTrackType type, int level)
    {
        // Null means no claim. A locked level is explained first, even on an unbought track. A
        // reached one points to the purchase button, and one already claimed does nothing.
        if (_stage!.TryClaimReward(type, level) is { } rewards) Open(rewards);
        else if (level > _stage.CurrentProgressLevelIndex)
            _messages.ShowMessage(_localization.GetTranslation("fund.locked", _stage.GetLevelForIndex(level - 1)));
        else if (!_stage.GetFundTrackIsPurchased(type))
            _purchaseButtons.Find(button => button.TrackType == type)?.Transform.JPunch(new Vector2(0.1f), 0.2f);
    }

    void Open(IReadOnlyList<IReward> rewards)
    {
        _rewards.OpenRewards(rewards, EAnalyticsPlacementType.fund);
        JumpToCorrectRewardItem(glide: true);
    }

    void Purchase(IFundTrackServiceItem track)
    {
        var shown = _shown.GetValueOrDefault(track);
        if (shown != null) _analytics.TrackOfferClicked(shown);
        track.TryPurchase(result =>
        {
            // The result can come after the panel is closed, when there is nothing to scroll.
            if (!IsActiveAndEnabled) return;
            if (result.HasSucceeded) JumpToCorrectRewardItem(glide: true);
            else if (result.Result != EPurchaseResult.Failure)
                _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
        }, shown);
    }
}

/*
 * Shows the race balls of a battle and lets a rewarded video add the same number again. Show fills
 * the widget, or hides it without balls or a joined, active event; the video's result goes to
 * OnWatched. Once _rewardDoubled is set, Show leaves the texts as they are and the button asks for
 * no further video.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

/// <summary>The race balls of this battle, the way to the next tier, and a break that doubles them once.</summary>
public sealed class UITolvatRaceWinLoseWidget : Component
{
    UICounter ballsText;
    Text nextTierText, ballsToNextTierText;
    UIButton doubleRewardButton;

    ITolvatRaceService _race;
    IAdsService _ads;
    int _collectedBalls;
    bool _rewardDoubled;
    EAnalyticsPlacementType _rvPlacement;

    void Construct(ITolvatRaceService race, IAdsService ads) => (_race, _ads) = (race, ads);

    public void Show(int collectedBalls, EAnalyticsPlacementType placement)
    {
        (_collectedBalls, _rvPlacement) = (collectedBalls, placement);
        Object.SetActive(collectedBalls > 0 && _race.EventState == LiveEventState.ActiveJoined);
        if (!Object.ActiveSelf || _rewardDoubled) return;

        ballsText.Show(collectedBalls, $"{collectedBalls}");
        UpdateBallsToNextTier();
        _ads.OnRewardedVideoButtonShown(ERewardedVideoTag.TolvatRaceDoubleBalls);
    }

    void UpdateBallsToNextTier()
    {
        _race.ForceUpdateEvent();
        // A TierReached of 2 shows 3; without a player the text is empty.
        nextTierText.Value = $"{_race.MyPlayer?.TierReached + 1}";
        ballsToNextTierText.SetKey("ballRace.result.toNext", $"<size=120%>{_race.BallsToNextTier}</size>");
    }

    void BUTTON_DoubleReward()
    {
        if (!_rewardDoubled) _ads.CreateRewardedVideoCost(ERewardedVideoTag.TolvatRaceDoubleBalls).TryPurchase(OnWatched, _rvPlacement);
    }

    void OnWatched(PurchaseResult result)
    {
        if (!result.HasSucceeded || _rewardDoubled) return;
        _rewardDoubled = true;
        // Credited before the IsDestroyed test, so the balls count even if the widget went away
        // during the video. With 12 balls, 12 more are added and the text counts to 24.
        _race.AddCollectedBalls(_collectedBalls);
        if (IsDestroyed) return;

        ballsText.CountTo(2 * _collectedBalls, $"{2 * _collectedBalls}", int.MaxValue);
        doubleRewardButton.Interactable = false;
        UpdateBallsToNextTier();
    }
}

/*
 * Shows the runners by rank and, once the race is over, offers the claim in place of the close
 * button. Redraw runs on showing and on each change of the race's state, and closes the panel if
 * the race is neither running nor waiting to be claimed. A click on the claim sets _isClaiming,
 * which stops all redrawing, then asks SharedRewards whether this device may take the prizes
 * before the race service pays them.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Places;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>Everybody's place and prizes; when the race is over, the claim.</summary>
public sealed class UITolvatRaceRankingsPanel : UIPanel<UITolvatRaceRankingsPanelData>, IUITolvatRaceRankingsPanel
{
    readonly Dictionary<RewardDefinition, IRewardInfo> _previews = [];

    UILiveEventBanner _banner;
    UIPlacesList _places;
    SceneObject _claimRewardButton, _closeButton, _ongoingEventLabel, _top1TokenBanner;

    ITolvatRaceService _race;
    IWeeklyTopTokenService _weeklyToken;
    ILocalizationService _texts;
    Container _container;
    SharedRewards _shared;
    /// <summary>
    /// Keeps the panel as it is during the claim: finishing the race changes its state, and Redraw
    /// would otherwise close the panel under the prizes.
    /// </summary>
    bool _isClaiming;

    bool IsOver => _race.EventState == LiveEventState.FinishedUnclaimed;

    void Construct(ITolvatRaceService race, IWeeklyTopTokenService weeklyToken, ILocalizationService texts, Container container,
        SharedRewards shared) =>
        (_race, _weeklyToken, _texts, _container, _shared) = (race, weeklyToken, texts, container, shared);

    public override void OnShowStart()
    {
        if (_isClaiming) return;
        // Without an entry for the player there is nothing to show. A finished race is still
        // claimed, which ends it without prizes, and the closing is put off by a tween instead of
        // happening in the middle of showing.
        if (_race.MyPlayer == null)
        {
            if (IsOver) _race.ClaimRewards();
            World.Tweens.Call(0, Close).InRealTime().BoundTo(this);
            return;
        }

        Redraw();
        _places.ScrollToOwn();
        _race.MarkOpened();
    }

    protected override void OnEnabled() => _race.OnEventStateChanged += Redraw;
    protected override void OnDisabled() => _race.OnEventStateChanged -= Redraw;
    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    // Once for each kind of prize: a pack is rolled when it is asked for.
    IRewardInfo? Preview(RewardDefinition? prize) => prize == null ? null
        : _previews.TryGetValue(prize, out var known) ? known
        : _previews[prize] = prize.GetReward(_container).First().GetPreview();

    void Redraw()
    {
        if (_isClaiming) return;
        if (!IsOver && !_race.IsOngoing)
        {
            // Another device has claimed it.
            Close();
            return;
        }

        _banner.Show(_race);
        _top1TokenBanner.SetActive(_weeklyToken.IsGivingSGearTokenThisWeek(_race));
        _claimRewardButton.SetActive(IsOver);
        _closeButton.SetActive(!IsOver);
        // Follows the visible button, so going back from a finished race claims it.
        _backButton = (IsOver ? _claimRewardButton : _closeButton).GetComponent<Button>();
        _ongoingEventLabel.SetActive(!IsOver);
        // The service lists the runners in the room's order, so they are sorted here.
        _places.Show([.. _race.Players.OrderBy(player => player.Rank).Select(PlaceOf)]);
    }

    Place PlaceOf(TolvatRacePlayerInfo player) => new(player.Rank, player.IsLocalPlayer ? _texts.GetTranslation("events.you") : player.Name,
        player, NumberFormatter.FormatCompared(player.TotalCollectedBalls), "race-ball", player.IsLocalPlayer)
    {
        Detail = $"{_texts.GetTranslation("ballRace.share")} {player.RewardSharePercentage}%",
        Prizes = [.. new[] { player.FirstReward, player.SecondReward }.Select(Preview).OfType<IRewardInfo>()],
    };

    async Task BUTTON_OnClaimRewardClick()
    {
        if (!IsOver || _isClaiming) return;
        // Set before the await, so that a second click during the wait returns at once.
        _isClaiming = true;
        _claimRewardButton.SetActive(false);
        // The key comes from the race's end, so it is the same for this race on each device. The
        // state may change during the wait, which is why IsOver is checked again afterwards.
        var isOurs = await _shared.Take($"ball-race-{_race.EndTime.Ticks}", _panelService);

        // It stays under the prizes: once it is gone, the home screen opens whatever waits next.
        if (isOurs && IsOver)
        {
            _race.ClaimRewards(Close);
            return;
        }
        // The prizes were not granted to this device, so the race is finished without paying; if
        // it is no longer waiting for a claim, the panel only closes.
        if (IsOver) _race.FinishEvent();
        Close();
    }
}

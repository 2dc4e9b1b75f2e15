/*
 * Leads the player from opening the race to its end. OnShowStart refreshes the event and either
 * closes again or builds the lava scene and the list from the same ranking; ShowView switches
 * between the two. OnUpdate then watches the state, and closes the panel or starts the end
 * sequence, which _eventFinished keeps to one run. The end offers a claim or, without prizes, a
 * plain way out. Either way goes through Close, which sets _isDone, and OnHideEnd reports to the
 * opener only after that.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Places;
using Brimvale.UI.Widgets;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>The race on the lava and as a list of places. At its end the runners cheer, and the list comes up with the claim.</summary>
public sealed class UIChapterRaceLeaderboardPanel : UIPanel<UIChapterRaceLeaderboardPanelData>, IUIChapterRaceLeaderboardPanel
{
    const string ScoreIcon = "icon-star-purple";

    ChapterRaceLavaScene _lavaScene;
    UIPlacesList _places;
    UITimerDisplay _timerDisplay;
    Text _result;
    List<SceneObject> _whileRunning = [];
    SceneObject _leaderboardSection, _leaderboardButton, _raceButton, _claimButton, _noRewardsInfo, _closeButton, _confetti;
    float _leaderboardDelayOnFinished = 3;
    string _cheerSound = "lava-cheer";

    IChapterRaceService _race;
    ILocalizationService _localization;
    IAudioService _audio;
    SharedRewards _shared;
    bool _eventFinished, _isClaiming, _isDone;

    bool IsOver => _race.EventState == LiveEventState.FinishedUnclaimed;

    void Construct(IChapterRaceService race, ILocalizationService localization, IAudioService audio, SharedRewards shared) =>
        (_race, _localization, _audio, _shared) = (race, localization, audio, shared);

    public override void OnShowStart()
    {
        // It shows again when the screen of a prize closes.
        if (_isDone) Close();
        // The scene is built once. When the panel shows again, the runners are kept, and nothing
        // is refreshed or saved.
        if (_lavaScene.Avatars.Count > 0) return;

        _race.ForceUpdateEvent();
        if (!IsOver && _race.EventState != LiveEventState.ActiveJoined)
        {
            Close();
            return;
        }

        // A race that is already over is shown without being entered.
        if (!IsOver && !_race.RaceEntered) _race.EnterRace();
        _timerDisplay.SetEndTime(_race.EndTime, isServerTime: true);
        _lavaScene.Initialise(UpdateLeaderboard());
        // The hops start from the last numbers shown, so these may be overwritten only after
        // Initialise has read them.
        _race.SaveLastChapterNumberShownForAllPlayers();
        ShowView(leaderboard: false);
        if (IsOver) SetupEndSequence();
    }

    public override void Close()
    {
        _isDone = true;
        base.Close();
    }

    public override bool OnBackPressed()
    {
        // While the claim button shows, back claims instead of closing. The press counts as
        // handled even if the panel isn't open yet and nothing is claimed.
        if (!_claimButton.ActiveSelf) return base.OnBackPressed();

        if (IsOpened()) BUTTON_Claim().LogFailure();
        return true;
    }

    protected override void OnHideEnd()
    {
        // The panel may also hide for a while behind another screen, and that isn't the end of it.
        if (_isDone) _panelData?.OnHideEnd?.Invoke();
    }

    protected override void OnUpdate()
    {
        // The state may change during a claim, and the check below would take that for a claim
        // made elsewhere and close the panel too early.
        if (_isClaiming || _isDone) return;

        // Another device may have claimed it.
        if (!IsOver && _race.EventState != LiveEventState.ActiveJoined) Close();
        else if (IsOver && !_eventFinished)
        {
            UpdateLeaderboard();
            SetupEndSequence();
        }
    }

    List<ChapterRacePlayerInfo> UpdateLeaderboard()
    {
        var byRank = _race.Players.OrderBy(player => player.Rank).ToList();
        _places.Show(byRank.ConvertAll(ToPlace));
        return byRank;
    }

    Place ToPlace(ChapterRacePlayerInfo player)
    {
        var name = player.IsLocalPlayer ? _localization.GetTranslation("events.you") : player.Name;
        return new Place(player.Rank, name, player, $"{player.NewProgression}", ScoreIcon, player.IsLocalPlayer)
        {
            Prizes = _race.GetRewardInfosForRank(player.Rank),
        };
    }

    void ShowView(bool leaderboard)
    {
        _leaderboardSection.SetActive(leaderboard);
        _leaderboardButton.SetActive(!leaderboard);
        // After the end there is no way back to the race, and confetti takes the button's place.
        _raceButton.SetActive(leaderboard && !_eventFinished);
        _confetti.SetActive(leaderboard && _eventFinished);
        _lavaScene.CameraController.SetCanScroll(!leaderboard);
        if (leaderboard) _places.ScrollToOwn();
    }

    void SetupEndSequence()
    {
        var rank = _race.MyPlayer!.Rank;
        var hasRewards = _race.GetRewardInfosForRank(rank).Count > 0;
        // Must be set before ShowView runs, which reads it.
        _eventFinished = true;
        _whileRunning.ForEach(part => part.SetActive(false));
        _result.Object.SetActive(true);
        _result.SetKey("chapterRace.result", rank);
        _claimButton.SetActive(hasRewards);
        _noRewardsInfo.SetActive(!hasRewards);
        _closeButton.SetActive(!hasRewards);

        // A player who is already looking at the list skips the cheering; the view is set again to
        // swap the race button for the confetti.
        if (_leaderboardSection.ActiveSelf) ShowView(leaderboard: true);
        else StartRoutine(Celebrate());
    }

    IEnumerator Celebrate()
    {
        yield return Wait.While(() => _lavaScene.Avatars.Any(avatar => avatar.IsTravelling));
        // The player may have opened the list or claimed during the wait. The list is checked once
        // more after the cheering, for the same reason.
        if (_leaderboardSection.ActiveSelf || _isClaiming) yield break;

        _audio.PlaySfx(_cheerSound);
        yield return _lavaScene.Celebrate(_leaderboardDelayOnFinished);
        if (!_leaderboardSection.ActiveSelf) ShowView(leaderboard: true);
    }

    void BUTTON_Race() => ShowView(leaderboard: false);
    void BUTTON_Leaderboard() => ShowView(leaderboard: true);
    void BUTTON_OnTutorialClick() => _panelService.Open<IUIChapterRaceJoinPanel>();

    async Task BUTTON_Claim()
    {
        if (!IsOver || _isClaiming) return;

        // Set before the await, so that a second press, or back, can't start another claim.
        _isClaiming = true;
        _claimButton.SetActive(false);
        // The start time gives each race its own key.
        var isOurs = await _shared.Take($"chapter-race-{_race.StartTime.Ticks}", _panelService);
        if (isOurs && IsOver)
        {
            // Close goes along as a callback, so this method doesn't close the panel itself.
            _race.ClaimRewards(Close);
            return;
        }
        // Without a share to claim, the event is finished and no rewards are asked for. The state
        // is read again because it may have changed during the await.
        if (IsOver) _race.FinishEvent();
        Close();
    }

    void BUTTON_Close()
    {
        // The note shows only after a race without prizes, where closing also finishes the event.
        // Before that, the button just closes the panel.
        if (_noRewardsInfo.ActiveSelf) _race.FinishEvent();
        Close();
    }
}

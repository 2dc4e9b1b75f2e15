/*
 * Draws the league at which the season preview rests, along with the player's own progress.
 * Opening the panel, browsing to another league and new server data all end in
 * UpdateSelectedLeagueVisuals, which takes the index from the preview and the league from the
 * season service. It shows the rank in place of the progress bar once the player is in the last
 * league, and tells MoveDoor whether the shown league is still ahead of them. Browsing alone does
 * not restart the progress bar.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>All leagues, one at a time: how far the player is in theirs, and behind a door what those above ask for.</summary>
public sealed class UIPantheonLeaguesPanel : UIPanel, IUIPantheonLeaguesPanel
{
    const int LastRankShown = 99;

    UIUnitDisplay _selectedHeroDisplay;
    UIPantheonSeasonPreview _seasonPreview;
    UIPantheonLeagueProgressBarView _leagueProgressBarView;
    Text _leagueNameText;
    SceneObject _lockedLeagueProgressRoot;
    Text _lockedLeagueProgressValueText;
    StringWithTranslation _glorySuffix = "league.glory";
    SceneObject _lockedDoorRectTransform;
    float _lockedDoorClosedY;
    float _lockedDoorOpenedY = -440;
    float _lockedDoorOpenDuration = 0.2f;
    float _lockedDoorCloseDuration = 0.25f;
    SceneObject _lastLeagueRankRoot;
    Text _lastLeagueRankText, _lastLeagueScoreText;
    Template<RewardsPreviewBubble> _rewardsPreviewBubblePrefab;
    Box _rewardsPreviewAnchor;

    IPantheonHeroSelectionService _heroes;
    ILocalizationService _texts;
    IPantheonSeasonService _season;
    IBubblePopupsService _bubbles;
    Container _container;
    IRewardsService _rewards;
    IAudioService _audio;
    /// <summary>
    /// League to return to at the next opening, or -1 for none. The tutorial button sets it and
    /// OnShowStart uses it up.
    /// </summary>
    int _pendingLeagueIndexOverride = -1;
    /// <summary>
    /// The state last asked of MoveDoor. It starts as open, so a first league that is not locked
    /// moves nothing.
    /// </summary>
    bool _isDoorClosed;

    void Construct(IPantheonHeroSelectionService heroes, ILocalizationService texts, IPantheonSeasonService season,
        IBubblePopupsService bubbles, Container container, IRewardsService rewards, IAudioService audio) =>
        (_heroes, _texts, _season, _bubbles, _container, _rewards, _audio) = (heroes, texts, season, bubbles, container, rewards, audio);

    public override void OnPanelCreated()
    {
        _seasonPreview.OnShowedLeagueChange += OnShowedLeagueChange;
        _season.OnServerDataChanged += OnServerDataChanged;
    }

    public override void OnShowStart()
    {
        // The preview goes first because it scrolls to the player's own league, which would undo
        // the jump to the remembered one.
        _seasonPreview.OnShowStart();
        if (_pendingLeagueIndexOverride >= 0) _seasonPreview.ScrollToLeagueIndex(_pendingLeagueIndexOverride, animated: false);
        _pendingLeagueIndexOverride = -1;
        if (_heroes.GetPlayerHeroDefinition(EPantheonGameModeType.Main) is { } hero)
            _selectedHeroDisplay.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        UpdateSelectedLeagueVisuals(forceProgressRefresh: true);
    }

    protected override void OnDestroyed()
    {
        // The season service is handed in from outside, so the panel takes its handler off when it
        // is destroyed.
        _season.OnServerDataChanged -= OnServerDataChanged;
        base.OnDestroyed();
    }

    void OnShowedLeagueChange() => UpdateSelectedLeagueVisuals(forceProgressRefresh: false);

    void OnServerDataChanged() => UpdateSelectedLeagueVisuals(forceProgressRefresh: true);

    void UpdateSelectedLeagueVisuals(bool forceProgressRefresh)
    {
        // An index outside the list, as when there are no leagues yet, leaves everything as it
        // was.
        if (_season.AllLeagueItems.ElementAtOrDefault(_seasonPreview.SelectedLeagueIndex) is not { } league) return;

        _leagueNameText.Value = league.Name;
        // With the player in league 2, league 3 is locked while 2 and 1 are not. A negative
        // current index locks league 0 too.
        var isFuture = _season.GetCurrentLeagueIndex() < _seasonPreview.SelectedLeagueIndex;
        // This asks about the player's league, not the shown one, so bar and rank do not change
        // places while browsing.
        var isAtTheTop = _season.CurrentLeagueItem is { IsLastLeague: true };
        _lockedLeagueProgressRoot.SetActive(isFuture);
        _leagueProgressBarView.Object.SetActive(!isAtTheTop);
        _lastLeagueRankRoot.SetActive(isAtTheTop);
        if (isFuture)
        {
            _lockedLeagueProgressValueText.Value =
                $"{LeagueLookups.FormatGlory(league.StartPoints)} {_texts.GetTranslation(_glorySuffix)}";
        }
        MoveDoor(isFuture);
        if (isAtTheTop) ShowRank();
        else if (forceProgressRefresh) _leagueProgressBarView.SetProgressAndAnimate();
    }

    void ShowRank()
    {
        if (_season.SeasonServerData?.SeasonLeaderboardData?.PlayerLeaderboardItem?.RankedUserInfo is not { } own) return;
        // Rank 7 gives "#7" and rank 100 gives "#99+". A rank below 1 also falls to "#99+".
        _lastLeagueRankText.Value = own.GetRank() is >= 1 and <= LastRankShown and var rank ? $"#{rank}" : $"#{LastRankShown}+";
        _lastLeagueScoreText.Value = $"{own.GetPoints()}";
    }

    void MoveDoor(bool isClosed)
    {
        // Going from one locked league to another keeps the door shut without a second bounce or
        // sound.
        if (isClosed == _isDoorClosed) return;
        _isDoorClosed = isClosed;
        var door = _lockedDoorRectTransform.Transform;
        // The earlier tween is dropped so that two do not pull at the door together. Activation
        // follows, since a finished opening leaves the door inactive.
        door.KillTweens();
        _lockedDoorRectTransform.SetActive(true);
        if (isClosed)
        {
            door.LocalPosition = new Vector2(0, _lockedDoorOpenedY);
            door.MoveLocalTo(new Vector2(0, _lockedDoorClosedY), _lockedDoorCloseDuration).Eased(Ease.EaseOutBounce).InRealTime();
            _audio.PlaySfx("land");
        }
        else
        {
            door.MoveLocalTo(new Vector2(0, _lockedDoorOpenedY), _lockedDoorOpenDuration).Eased(Ease.EaseInSine).InRealTime()
                .OnComplete(() => _lockedDoorRectTransform.SetActive(false));
        }
    }

    void BUTTON_OnOpenLeaguesTutorial()
    {
        _pendingLeagueIndexOverride = _seasonPreview.SelectedLeagueIndex;
        _panelService.Open<IUIPantheonLeaguesTutorialPanel>();
    }

    void BUTTON_OnOpenLeagueRewardsPreview()
    {
        if (_season.AllLeagueItems.ElementAtOrDefault(_seasonPreview.SelectedLeagueIndex) is not { } league) return;
        // The query is run into a list because the stacking call and the bubble's callback must
        // work on the same instance.
        List<IRewardInfo> rewards =
        [
            .. league.SeasonEndRewardDefinitions.SelectMany(definition => definition.GetReward(_container))
                .Where(reward => reward.IsAvailable()).Select(reward => reward.GetPreview()),
        ];
        _rewards.StackRewardInfos(rewards);
        var place = _rewardsPreviewAnchor.ScreenRect;
        _bubbles.ShowCustomBubble(_rewardsPreviewBubblePrefab, bubble => ((RewardsPreviewBubble)bubble).Show(rewards),
            new Vector2(place.Center.X, place.Top), Object);
    }
}

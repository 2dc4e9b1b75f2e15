/*
 * Runs the league's main screen: it refreshes the hero, the buttons and the armoury's lock when
 * shown, and opens the other screens from there. Events from the hero, notification and tutorial
 * services keep the hero and the armoury button up to date while the panel is enabled. The ways to
 * the armoury and the leagues first run a departure routine that slides the buttons off, and the
 * next showing slides them back. Two lessons of the tutorial can point at the play and armoury
 * buttons, and the second also unlocks the armoury for its own duration.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The league at home: the player's hero on his stage under the badge of his league, and the ways to everything else.</summary>
public sealed class UIPantheonMainPanel : UIPanel, IUIPantheonMainPanel
{
    /// <summary>How far the buttons slide aside when the hero leaves.</summary>
    static readonly Vector2 Aside = new(420, 0), Below = new(0, 520);

    /// <summary>
    /// Both the length of the slide and the wait before the armoury opens, so that the screen
    /// changes just as the buttons are gone.
    /// </summary>
    float _toArmoryTransitionDuration = 0.425f;
    float _toLeaguesTransitionDuration = 0.425f;
    UIPantheonSeasonPreview _pantheonSeasonPreview;
    UIUnitDisplay _selectedHeroDisplay;
    UIPantheonMainPanelHeroAnimationBehaviour _heroAnimationBehaviour;
    UIBadge _armoryNotification;
    Button _armoryButton, _playButton;
    Image _armoryIcon;
    SceneObject _armoryLock, _hexCardsButton;
    SceneObject _leftButtons, _rightButtons, _lowerButtons;
    StringWithTranslation _armoryLockedMessageSingular = "league.armoury.locked.one";
    StringWithTranslation _armoryLockedMessagePlural = "league.armoury.locked.many";
    StringWithTranslation _armoryWaitingMessage = "league.armoury.waiting";

    ISkillCardsPreloadService _cards;
    IGameFlowService _gameFlow;
    IPantheonArmoryConfig _armory;
    IPantheonService _pantheon;
    IPantheonHeroSelectionService _heroes;
    IPantheonSeasonService _season;
    IPantheonNotificationsService _notifications;
    PantheonMainPanelHeroAnimationFlags _flags;
    ITutorialPanelUtility _overlay;
    ITutorialService _tutorial;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    ISceneTransitionService _transitions;
    IAudioService _audio;

    /// <summary>Runs while the hero is on his way to another screen.</summary>
    Routine? _departure;

    /// <summary>
    /// Lets the armoury be opened during its lesson, before the tutorial counts as completed. It is
    /// cleared when the panel hides.
    /// </summary>
    bool _isArmoryOpenForLesson;

    /// <summary>
    /// False before the first departure, after one has finished, and once hiding has cleared it.
    /// </summary>
    bool IsLeaving => _departure is { IsDone: false };

    void Construct(ISkillCardsPreloadService cards, IGameFlowService gameFlow, IPantheonArmoryConfig armory, IPantheonService pantheon,
        IPantheonHeroSelectionService heroes, IPantheonSeasonService season, IPantheonNotificationsService notifications,
        PantheonMainPanelHeroAnimationFlags flags) =>
        (_cards, _gameFlow, _armory, _pantheon, _heroes, _season, _notifications, _flags) =
        (cards, gameFlow, armory, pantheon, heroes, season, notifications, flags);

    void Initialize(PantheonSequenceTrigger playLesson, PantheonArmorySequenceTrigger armoryLesson, ITutorialPanelUtility overlay,
        ITutorialService tutorial, IPopupTextMessageService messages, ILocalizationService texts, ISceneTransitionService transitions,
        IAudioService audio)
    {
        (_overlay, _tutorial, _messages, _texts, _transitions, _audio) = (overlay, tutorial, messages, texts, transitions, audio);
        // Each lesson is handed the method that points at its button; the callback it passes along
        // goes to the overlay, which waits for the press.
        playLesson.SetDelegate(HighlightPlayButton);
        armoryLesson.SetDelegate(HighlightArmoryButton);
    }

    public override void OnShowStart()
    {
        _pantheon.SetCurrentGameMode(EPantheonGameModeType.Main);
        _cards.PreloadPantheonBattleCardsAsync().LogFailure();
        _notifications.ProcessPantheonTabOpened();
        _pantheonSeasonPreview.OnShowStart();
        _hexCardsButton.SetActive(_panelService.CanOpen<IUIPantheonHexCardsPanel>());
        BringButtonsBack();
        UpdateArmoryButton();
        UpdateSelectedHeroDisplay();
        // The hero's behaviour reads these notices one frame after it is enabled, so they must be
        // given here and not later. The armoury comes first: if its flag is set, the victory flag
        // is not consumed in this showing.
        if (_flags.ConsumeReturningFromArmory()) _heroAnimationBehaviour.NotifyReturningFromArmory();
        else if (_flags.ConsumeReturningFromVictory()) _heroAnimationBehaviour.NotifyReturningFromVictory();
    }

    protected override void OnEnabled()
    {
        _heroes.OnPlayerSelectedHeroChanged += OnHeroChanged;
        _notifications.OnAnyNotificationChanged += UpdateArmoryButton;
        _tutorial.OnLessonsChanged += UpdateArmoryButton;
    }

    protected override void OnDisabled()
    {
        // Mirrors OnEnabled line by line. A handler left behind would go on updating a disabled
        // panel, and would run twice after the next enabling.
        _heroes.OnPlayerSelectedHeroChanged -= OnHeroChanged;
        _notifications.OnAnyNotificationChanged -= UpdateArmoryButton;
        _tutorial.OnLessonsChanged -= UpdateArmoryButton;
    }

    protected override void OnShowEnd() => _transitions.PreloadPantheonTransition();

    protected override void OnHideStart()
    {
        // Stops a departure that is still waiting, so that it cannot open its screen after the
        // player has gone elsewhere.
        _departure?.Stop();
        _departure = null;
        _isArmoryOpenForLesson = false;
    }

    void HighlightPlayButton(Action onComplete) => StartRoutine(_overlay.ArrowUntilPressed(_playButton, onComplete));

    void HighlightArmoryButton(Action onComplete)
    {
        // Must be set before the refresh below, which would otherwise still draw the button grey
        // and locked.
        _isArmoryOpenForLesson = true;
        UpdateArmoryButton();
        StartRoutine(_overlay.HandUntilPressed(_armoryButton, onComplete, mirrorX: true));
    }

    /// <summary>
    /// The mode is ignored: whichever one changed, the display is drawn again from the hero of the
    /// main mode.
    /// </summary>
    void OnHeroChanged(EPantheonGameModeType mode) => UpdateSelectedHeroDisplay();

    void UpdateSelectedHeroDisplay()
    {
        // Released even if no hero is chosen, which leaves the stage empty instead of showing the
        // former hero.
        _selectedHeroDisplay.ReleaseUnit();
        if (_heroes.GetPlayerHeroDefinition(EPantheonGameModeType.Main) is { } hero)
            _selectedHeroDisplay.DisplayUnitAsync(hero).LogFailure();
    }

    void UpdateArmoryButton()
    {
        _armoryNotification.Object.SetActive(IsArmoryOpen() && _notifications.HasAnyNotification());
        _armoryIcon.Look = IsArmoryOpen() ? Look.Plain : Look.Grey;
        _armoryLock.SetActive(!IsArmoryOpen());
    }

    /// <summary>
    /// The panel must be available in either case; the lesson only stands in for the completed
    /// tutorial. The icon, the lock, the notification mark and the click all ask here, so they
    /// agree.
    /// </summary>
    bool IsArmoryOpen() =>
        _panelService.CanOpen<IUIPantheonMetaPanel>() && (_isArmoryOpenForLesson || _tutorial.GetPantheonArmoryCompleted());

    void BUTTON_OnStartClick()
    {
        // While a departure runs, its routine is about to open another screen, so a battle must
        // not be started as well.
        if (IsLeaving) return;
        _pantheon.SetCurrentGameMode(EPantheonGameModeType.Main);
        // Clears the opponent set for the main mode, so that this match does not begin with one
        // set earlier.
        _heroes.SetOpponentHeroDefinition(null, EPantheonGameModeType.Main);
        _gameFlow.GoToPantheonBattleSceneLoader();
    }

    void BUTTON_OnOpenArmoryClick()
    {
        // A locked armoury answers with the reason even during a departure; an open one starts
        // only one departure, however often it is pressed.
        if (!IsArmoryOpen()) BUTTON_LockedArmory();
        else if (!IsLeaving) _departure = StartRoutine(OpenArmoryAfterToArmoryRoutine());
    }

    void BUTTON_LockedArmory()
    {
        _armoryLock.Transform.JRattle();
        _audio.PlaySfx("error");
        // With 5 matches required, 3 played leave 2 and the plural text, and 4 leave 1 and the
        // singular. From 5 on the result is held at 0: enough matches are played but something
        // else still keeps the armoury shut, so the waiting text is shown.
        var remaining = Math.Max(0, _armory.RequiredGamesForArmory - _season.MatchHistoryCount);
        var message = remaining switch { 0 => _armoryWaitingMessage, 1 => _armoryLockedMessageSingular, _ => _armoryLockedMessagePlural };
        _messages.ShowMessage(string.Format(_texts.GetTranslation(message), remaining));
    }

    void BUTTON_OnOpenLeaguesClick()
    {
        if (!IsLeaving) _departure = StartRoutine(OpenLeaguesAfterToLeaguesRoutine());
    }

    void BUTTON_OnOpenLeaderboardsClick() => _panelService.Open<IUIPantheonLeaderboardsPanel>();

    void BUTTON_OnOpenHexCardsClick() => _panelService.Open<IUIPantheonHexCardsPanel>();

    void BUTTON_OnChooseHeroClick() => _panelService.Open<IUIPantheonHeroSelectionPanel>();

    IEnumerator OpenArmoryAfterToArmoryRoutine()
    {
        _heroAnimationBehaviour.PlayWalkOutToArmory();
        SendButtonsAway(_toArmoryTransitionDuration);
        // Counted in real time like the slides, so that the two end together.
        yield return Wait.RealSeconds(_toArmoryTransitionDuration);
        _panelService.Open<IUIPantheonMetaPanel>();
    }

    // The leagues are shown in the same place, so only the buttons go.
    IEnumerator OpenLeaguesAfterToLeaguesRoutine()
    {
        SendButtonsAway(_toLeaguesTransitionDuration);
        yield return Wait.RealSeconds(_toLeaguesTransitionDuration);
        _panelService.Open<IUIPantheonLeaguesPanel>();
    }

    void SendButtonsAway(float seconds)
    {
        Slide(_leftButtons, -Aside, seconds, Ease.EaseInBack);
        Slide(_rightButtons, Aside, seconds, Ease.EaseInBack);
        Slide(_lowerButtons, Below, seconds, Ease.EaseInBack);
    }

    /// <summary>
    /// Undoes SendButtonsAway, which leaves the groups off to the side when another screen opens.
    /// Groups already in place are skipped, so a first showing has no slide.
    /// </summary>
    void BringButtonsBack()
    {
        foreach (var buttons in new[] { _leftButtons, _rightButtons, _lowerButtons })
        {
            if (buttons.Transform.LocalPosition != Vector2.Zero) Slide(buttons, Vector2.Zero, 0.35f, Ease.EaseOutBack);
        }
    }

    static void Slide(SceneObject buttons, Vector2 place, float seconds, Ease ease)
    {
        // Ends a slide still under way, or the old and the new one would both move the same group.
        buttons.Transform.KillTweens();
        buttons.Transform.MoveLocalTo(place, seconds).Eased(ease).InRealTime();
    }
}

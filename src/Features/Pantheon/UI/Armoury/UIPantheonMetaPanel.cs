/*
 * Runs the armoury panel from the hero's entrance to his exit. The first showing slides the troops
 * and cards in while RunIn brings the hero to his place; BUTTON_Close starts Leave, which plays
 * the way back and only then closes the panel. In between, the plinths and the notification badge
 * follow events that are subscribed to on show and dropped on hide. _hasEntered keeps the entrance
 * to one time, and _isClosing makes the buttons deaf during the exit.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The armoury's yard: the five troops on their plinths, and the hero, who comes running in, with his starting cards.</summary>
public sealed class UIPantheonMetaPanel : UIPanel, IUIPantheonMetaPanel
{
    /// <summary>The yard lies to the right of the league's arena.</summary>
    static readonly Vector2 Aside = new(1300, 0);

    /// <summary>
    /// In seconds. It also times the slide in and the hero's run out, not just the closing slide.
    /// </summary>
    float _closeAnimationDuration = 0.425f;
    List<UIPantheonBarracksSlotView> _barracksSlotViews = [];
    SceneObject _troops, _cards;
    Button _barracksButton;
    UIBadge _barracksTitleNotification;
    UIUnitDisplayBase _selectedHeroDisplay;
    Box _heroRunStartPoint, _heroRunEndPoint;

    /// <summary>Pixels a second.</summary>
    float _heroMovementSpeed = 800;

    Ease _heroRunEase = Ease.EaseOutCubic;
    /// <summary>
    /// Seconds before the end of the run at which the evolve animation and its sound start.
    /// </summary>
    float _evolveTriggerLeadTime = 0.35f;
    string _evolveSound = "cheer";

    IPantheonUnitsService _units;
    IPantheonHeroSelectionService _heroes;
    IPantheonHeroSelectedCardsService _startingCards;
    IPantheonNotificationsService _notifications;
    PantheonMainPanelHeroAnimationFlags _flags;
    PantheonArmorySequenceTrigger _lesson;
    ITutorialPanelUtility _overlay;
    IAudioService _audio;
    bool _hasEntered, _isClosing;

    void Construct(IPantheonUnitsService units, IPantheonHeroSelectionService heroes, IPantheonHeroSelectedCardsService startingCards,
        IPantheonNotificationsService notifications, PantheonMainPanelHeroAnimationFlags flags, PantheonArmorySequenceTrigger lesson,
        ITutorialPanelUtility overlay, IAudioService audio) =>
        (_units, _heroes, _startingCards, _notifications, _flags, _lesson, _overlay, _audio) =
        (units, heroes, startingCards, notifications, flags, lesson, overlay, audio);

    public override void OnShowStart()
    {
        _units.OnUnitsListChanged += RefreshBarracksSlots;
        _notifications.OnAnyNotificationChanged += UpdateBarracksTitleNotification;
        RefreshBarracksSlots();
        UpdateBarracksTitleNotification();
        ((IHighlightPantheonBarracksDelegate)_lesson).SetDelegate(HighlightBarracksSlot);
        // Later showings of the same panel refresh the contents but leave everything in place.
        if (!_hasEntered) Enter();
    }

    protected override void OnHideStart()
    {
        // Completing the tweens puts the hero at the end of his run. Stopped midway he would stay
        // there, as the entrance is not played again.
        _selectedHeroDisplay.Transform.KillTweens(complete: true);
        _units.OnUnitsListChanged -= RefreshBarracksSlots;
        _notifications.OnAnyNotificationChanged -= UpdateBarracksTitleNotification;
    }

    void Enter()
    {
        _hasEntered = true;
        SlideIn(_troops);
        SlideIn(_cards);
        StartRoutine(RunIn());
    }

    /// <summary>
    /// Fetches each slot anew by the view's grade and attack type, because a change of the units
    /// list can replace the slot objects. Without an onClick the places are only for show here.
    /// </summary>
    void RefreshBarracksSlots()
    {
        foreach (var view in _barracksSlotViews)
            view.Initialize(_units.GetSlotServiceItem(view.GradeType, view.AttackType), onClick: null);
    }

    void UpdateBarracksTitleNotification() => _barracksTitleNotification.Object.SetActive(_notifications.HasAnyNotification());

    /// <summary>
    /// Called by the lesson, which learns through onComplete that the player has pressed the
    /// button.
    /// </summary>
    void HighlightBarracksSlot(Action onComplete) => StartRoutine(_overlay.HandUntilPressed(_barracksButton, onComplete));

    void SlideIn(SceneObject part)
    {
        // The parts rest at local zero, so each starts 1300 to the right and slides home.
        part.Transform.LocalPosition = Aside;
        part.Transform.MoveLocalTo(Vector2.Zero, _closeAnimationDuration).Eased(Ease.EaseOutCubic).InRealTime();
    }

    void SlideOut(SceneObject part)
    {
        // An entrance slide may still be running and would pull the other way. It is not
        // completed, so the part leaves from where it is.
        part.Transform.KillTweens();
        part.Transform.MoveLocalTo(Aside, _closeAnimationDuration).Eased(Ease.EaseInCubic).InRealTime();
    }

    IEnumerator RunIn()
    {
        // Without a chosen hero the yard is shown with nobody running in.
        if (_heroes.GetPlayerHeroDefinition(EPantheonGameModeType.Main) is not { } hero) yield break;
        _selectedHeroDisplay.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        _selectedHeroDisplay.PlayLoopedAnimationClip(ClipNames.Run);

        // Places are known once the panel has been laid out.
        yield return null;
        var body = _selectedHeroDisplay.Transform;
        var (start, end) = (_heroRunStartPoint.Transform.Position, _heroRunEndPoint.Transform.Position);
        body.Position = start;
        // Speed is fixed and time follows from the distance: 1200 pixels at 800 a second take 1.5
        // seconds.
        var duration = Vector2.Distance(start, end) / _heroMovementSpeed;
        body.MoveTo(end, duration).Eased(_heroRunEase).InRealTime();
        // A run of 1.5 seconds waits 1.15 and evolves over the last 0.35. A run shorter than the
        // lead time, such as 0.25 seconds, would give a negative wait, so it evolves at once.
        yield return Wait.RealSeconds(Math.Max(0, duration - _evolveTriggerLeadTime));
        _selectedHeroDisplay.PlayEvolveAnimation();
        _audio.PlaySfx(_evolveSound);
    }

    void BUTTON_Close()
    {
        // A second press during the exit would otherwise start Leave again and turn the hero back
        // round.
        if (_isClosing) return;
        _isClosing = true;
        // Kept in an object handed in from outside, so it can still be read once this panel has
        // closed.
        _flags.ReturningFromArmory = true;
        StartRoutine(Leave());
    }

    IEnumerator Leave()
    {
        SlideOut(_troops);
        SlideOut(_cards);
        var body = _selectedHeroDisplay.Transform;
        body.KillTweens();
        // Mirrors him so that he faces the way he leaves. Multiplying keeps his size: a scale of
        // 0.8 by 0.8 becomes -0.8 by 0.8.
        body.LocalScale *= new Vector2(-1, 1);
        _selectedHeroDisplay.PlayLoopedAnimationClip(ClipNames.Run);
        // Takes the slides' duration instead of his own speed, so that he and the parts are gone
        // together.
        body.MoveTo(_heroRunStartPoint.Transform.Position, _closeAnimationDuration).Eased(Ease.EaseInQuad).InRealTime();
        // As long as the tweens and also in real time, so the panel closes when they end.
        yield return Wait.RealSeconds(_closeAnimationDuration);
        Close();
    }

    void BUTTON_OnHeroesCardsClick()
    {
        // With no hero chosen there are no slots or cards to hand over, so the click does nothing.
        if (_isClosing || _heroes.GetPlayerHeroDefinition(EPantheonGameModeType.Main)?.GetDefinitionId() is not { } hero) return;
        _panelService.Open<IUIPantheonHeroSelectedCardsPanel>(new UIPantheonHeroSelectedCardsPanelData
        {
            AllCardSlotServiceItems = _startingCards.GetAllCardSlotsForHero(hero),
            AllHeroSkillCardDefinitions = _startingCards.GetAllHeroSkillCardDefinitions(hero),
        });
    }

    void BUTTON_OnBarracksClick()
    {
        if (!_isClosing) _panelService.Open<IUIPantheonBarracksPanel>();
    }
}

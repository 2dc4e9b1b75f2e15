/*
 * Runs the lessons that point at home's buttons. Initialize gives each sequence trigger a
 * delegate, and the trigger's call starts a routine that guides the player through the overlay and
 * passes on onComplete. A routine can end early without completing its lesson, when a popup covers
 * home or there is nothing to point at.
 */
using System.Collections;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel;

public sealed partial class FightPanel
{
    Button _playButton;
    SceneObject? _speedBoostPopup;

    ITutorialPanelUtility _overlay;
    bool _seasonPassHighlighted;

    void Initialize(ITutorialPanelUtility overlay, PlayChapterSequenceSignalHandler play, SeasonPassSequenceTriggerRevamp season,
        MiningSequenceTrigger mining, SpeedBoostUnlockedSequenceTrigger speedBoost)
    {
        _overlay = overlay;
        play.SetDelegate(HighlightPlayChapterButton);
        season.SetDelegate(HighlightSeasonPassButton);
        mining.SetDelegate(HighlightEventsButtonForMining);
        speedBoost.OnFinishedDelegate = ShowSpeedBoostPopup;
    }

    /// <summary>
    /// Counts as a popup whatever is on top other than home itself and the tutorial's own overlay.
    /// </summary>
    public bool HasPopupOpened() =>
        !_panelService.IsTopPanelOfType(typeof(ITutorialPanel)) && !_panelService.IsTopPanelOfType(typeof(IFightPanel));

    public void HighlightPlayChapterButton(Action onComplete) => StartRoutine(PointAtPlay(onComplete));
    public void HighlightSeasonPassButton(Action onComplete) => StartRoutine(PointAtSeasonPass(onComplete));
    public void HighlightEventsButtonForMining(Action onComplete) => StartRoutine(PointAtEvents(onComplete));

    public void ShowSpeedBoostPopup() => _speedBoostPopup?.JShowScalePop();

    IEnumerator PointAtPlay(Action onComplete)
    {
        var hand = StartRoutine(_overlay.HandUntilPressed(_playButton, onComplete, useFade: false));
        // The hand runs as a routine of its own so that a popup can cut it short; waiting on it
        // directly would leave it pointing under the popup.
        yield return Wait.Until(() => hand.IsDone || HasPopupOpened());
        hand.Stop();
    }

    IEnumerator PointAtSeasonPass(Action onComplete)
    {
        SeasonPassButton.UpdateLockState(null, forceUnlock: true);
        // With forHighlight set, the lock state isn't worked out again, which would undo the
        // forced unlock above.
        SetSeasonPassActive(true, forHighlight: true);
        // Lets the button open the pass although its lesson isn't completed yet.
        _seasonPassHighlighted = true;
        try
        {
            yield return _overlay.ArrowUntilPressed(seasonPassMenuButton.GetComponent<Button>()!, onComplete);
        }
        finally
        {
            _seasonPassHighlighted = false;
        }
    }

    IEnumerator PointAtEvents(Action onComplete)
    {
        if (Object.GetComponentInChildren<IEventsShortcut>() is not { } events) yield break;
        var isAnnounced = false;
        _overlay.ShowNewFeature(events.MiningIcon, events.Button, events.MiningName, onHideStart: null, onHideEnd: () =>
            isAnnounced = true);
        // The overlay can also close without the feature's hide callback; without the second
        // condition the routine would wait forever.
        yield return Wait.Until(() => isAnnounced || !_panelService.IsOpen<ITutorialPanel>());
        if (!isAnnounced) yield break;
        // Set before the arrow appears, so that the press it asks for already opens the
        // challenges.
        events.OverridePanelToOpen(EEventsPanels.Challenges);
        yield return _overlay.ArrowUntilPressed(events.Button, onComplete);
    }
}

/*
 * Teaches the speed boost button during a battle. OnShowStart starts TryRunBattleTutorials if
 * HasLessons allows it; the routine waits for the scene transition, a short delay and a free
 * button, then runs the lesson as a tutorial sequence. The lesson calls back into
 * HighlightSpeedBoostButton, which shows a hand until the button is pressed.
 */
using System.Collections;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Battle.Hud;

public partial class BattlePanel
{
    const float SecondsBeforeLessons = 1.5f;

    Button _speedBoostButton;

    ITutorialService _tutorial;
    ITutorialPanelUtility _overlay;
    ISceneTransitionService _transition;
    SpeedBoostTutorialSequenceTriggerRevamp? _speedLesson;
    ILevelBehaviour? _level;

    protected virtual bool HasLessons => true;

    /// <summary>
    /// The panel must be on top, no movie, result or revive may run, and a ray at the button's
    /// centre must hit the button or something within it. A missing level, or one without waves,
    /// passes the second test.
    /// </summary>
    bool IsSpeedButtonFree => _panels.IsTopPanelInstanceId(Object.Id)
        && _level is not AWaveLevelBehaviour { CurrentState: GameMovieState or ResultState or ReviveState }
        && World.Interface.Raycast(_speedBoostButton.ScreenRect.Center)?.Object.IsWithin(_speedBoostButton.Object) == true;

    void Initialize(ITutorialService tutorial, ITutorialPanelUtility overlay, ISceneTransitionService transition,
        SpeedBoostTutorialSequenceTriggerRevamp? speedLesson = null, ILevelBehaviour? level = null) =>
        (_tutorial, _overlay, _transition, _speedLesson, _level) = (tutorial, overlay, transition, speedLesson, level);

    public void HighlightSpeedBoostButton(Action onFinished) => StartRoutine(_overlay.HandUntilPressed(_speedBoostButton, onFinished));

    IEnumerator TryRunBattleTutorials()
    {
        yield return Wait.While(() => _transition.IsHiding || _transition.IsShowing);
        yield return Wait.Seconds(SecondsBeforeLessons);
        if (_speedLesson is not { ShouldTriggerSequence: true }) yield break;

        // The lesson stops the game's time, so a movie over the button would never end.
        yield return Wait.Until(() => IsSpeedButtonFree);
        _speedLesson.SetDelegate(HighlightSpeedBoostButton);
        var queue = _tutorial.RunSequence([_speedLesson]);
        try
        {
            yield return queue;
        }
        finally
        {
            // In a finally, so that the sequence also stops if this routine is disposed while it
            // waits.
            queue.Stop();
        }
    }
}

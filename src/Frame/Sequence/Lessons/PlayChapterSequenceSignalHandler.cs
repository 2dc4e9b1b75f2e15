using System.Collections;
using Brimvale.Common.Sequence;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>Until the cards are taught, a hand shows the way into the next battle. It blocks nothing.</summary>
public sealed class PlayChapterSequenceSignalHandler(LessonStage stage)
    : LessonHandler<QueryPlayChapterSequenceSignal, RunPlayChapterSequenceSignal>(stage), IHighlightRectTransformDelegate
{
    Action<Action>? _highlightRectTransform;

    protected override bool IsDue => !Tutorial.GetIsPlayChapterCompleted();

    public void SetDelegate(Action<Action>? routine) => _highlightRectTransform = routine;

    protected override IEnumerator Teach(RunPlayChapterSequenceSignal signal)
    {
        signal.SetShouldBreakAfterComplete(!Tutorial.GetIsCardUpgradeCompleted());
        if (Tutorial.GetIsCardUpgradeCompleted())
        {
            Tutorial.SetIsPlayChapterCompleted(true);
            signal.SetIsCompleted(true);
            yield break;
        }
        yield return WaitFor(() => _highlightRectTransform != null);
        for (var isPressed = false; !isPressed && !HasLeftHome;)
        {
            _highlightRectTransform!(() => isPressed = true);

            // The hand goes when something opens over it, and is shown anew afterwards.
            yield return null;
            yield return Wait.Until(() => isPressed || HasLeftHome || IsHomeInFront);
        }
    }
}

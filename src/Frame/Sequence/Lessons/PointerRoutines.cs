using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.Launcher.GameFlow.UI;

/// <summary>For a panel's highlighters: a pointer on a button until it is pressed. An interrupted lesson gets no answer.</summary>
public static class PointerRoutines
{
    /// <param name="mirrorX">For a button at the right edge, where half of the hand would be outside.</param>
    public static IEnumerator HandUntilPressed(
        this ITutorialPanelUtility overlay, Button button, Action onPressed, bool useFade = true, bool mirrorX = false) =>
        overlay.UntilPressed(button, onPressed, isOver => overlay.ShowHand(button.Object, isOver, useFade, mirrorX));

    public static IEnumerator ArrowUntilPressed(this ITutorialPanelUtility overlay, Button button, Action onPressed) =>
        overlay.UntilPressed(button, onPressed, isOver => overlay.ShowArrow(button.Object, isOver));

    /// <param name="point">Shows the pointer, and is given the condition that ends it.</param>
    /// <param name="delay">Real seconds before the pointer is shown.</param>
    public static IEnumerator UntilPressed(
        this ITutorialPanelUtility overlay, Button button, Action onPressed, Action<Func<bool>> point, float delay = 0)
    {
        var isOver = false;
        button.Click += Finish;
        overlay.OnInterrupted += GiveUp;
        try
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            if (!isOver) point(() => isOver);
            yield return Wait.Until(() => isOver);
        }
        finally
        {
            isOver = true;
            button.Click -= Finish;
            overlay.OnInterrupted -= GiveUp;
        }

        void GiveUp(ELessonInterruption _) => isOver = true;

        void Finish()
        {
            if (isOver) return;
            isOver = true;
            onPressed();
        }
    }
}

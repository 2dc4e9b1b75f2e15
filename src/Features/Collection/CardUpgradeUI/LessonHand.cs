using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardUpgrades;

public static class LessonHand
{
    /// <summary>Shows the hand on a button until it is pressed, or until the lesson is interrupted, which calls nothing.</summary>
    public static IEnumerator PointUntilPressed(this ITutorialPanelUtility overlay, Button button, Action onPressed)
    {
        var isOver = false;
        button.Click += Finish;
        overlay.OnInterrupted += GiveUp;
        try
        {
            overlay.ShowHand(button.Object, () => isOver, useFade: false);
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

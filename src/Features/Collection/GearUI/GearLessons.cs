using System.Collections;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.Gear;

static class GearLessons
{
    /// <summary>Shows a lesson's arrow until its goal is reached, the target has gone or the player has left the lesson.</summary>
    public static IEnumerator PointAt(this ITutorialPanelUtility overlay, SceneObject target, Func<bool> isReached)
    {
        var isInterrupted = false;
        overlay.OnInterrupted += GiveUp;
        try
        {
            overlay.ShowArrow(target, IsOver);
            yield return Wait.Until(IsOver);
        }
        finally
        {
            overlay.OnInterrupted -= GiveUp;
        }

        bool IsOver() => isInterrupted || target.IsDestroyed || isReached();
        void GiveUp(ELessonInterruption _) => isInterrupted = true;
    }
}

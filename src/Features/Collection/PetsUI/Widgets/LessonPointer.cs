using System.Collections;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.Pets;

/// <summary>Keeps a lesson's arrow on one thing until it is pressed. Its owner calls <see cref="Complete"/> when it leaves.</summary>
sealed class LessonPointer(Component owner, ITutorialPanelUtility tutorial)
{
    SceneObject? _target;
    Action? _pendingComplete;

    public void PointAt(SceneObject target, Action onComplete)
    {
        (_target, _pendingComplete) = (target, onComplete);
        if (!owner.IsActiveAndEnabled)
        {
            Complete();
            return;
        }

        tutorial.ShowArrow(target, IsOver);
        owner.StartRoutine(CompleteWhenOver());

        bool IsOver() => _target != target || target.IsDestroyed;

        IEnumerator CompleteWhenOver()
        {
            yield return Wait.Until(IsOver);
            if (_pendingComplete == onComplete) Complete();
        }
    }

    public void NotePress(SceneObject pressed)
    {
        if (pressed == _target) _target = null;
    }

    /// <summary>The lesson blocks all input until it hears this.</summary>
    public void Complete()
    {
        var pending = _pendingComplete;
        (_target, _pendingComplete) = (null, null);
        pending?.Invoke();
    }
}

using Brimvale.Engine.Interface;

namespace Brimvale.UI.Tutorial;

/// <summary>
/// Draws an element above the dim and lets it take clicks there. It counts those who lift it: the next step of a lesson may point at it
/// before the last one has let go. A canvas that it had to add stays, without effect.
/// </summary>
sealed class LiftedElement : Component
{
    (bool OverrideSorting, int SortingOrder) _before;
    int _lifters;

    Canvas Canvas => Object.GetOrAddComponent<Canvas>();

    public static LiftedElement Lift(SceneObject target, int sortingOrder)
    {
        var element = target.GetOrAddComponent<LiftedElement>();
        var canvas = element.Canvas;
        if (element._lifters++ == 0) element._before = (canvas.OverrideSorting, canvas.SortingOrder);
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, sortingOrder);
        return element;
    }

    public void PutBack()
    {
        if (--_lifters == 0 && !IsDestroyed) (Canvas.OverrideSorting, Canvas.SortingOrder) = _before;
    }
}

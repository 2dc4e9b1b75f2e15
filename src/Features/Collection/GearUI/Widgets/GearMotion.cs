using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

static class GearMotion
{
    /// <summary>Lets the widget start at a point of the window, or a share of the way there, and fly to its place.</summary>
    public static void FlyInFrom(this Component widget, Vector2 point, float seconds, Ease ease, float share = 1)
    {
        widget.PutBack();
        widget.Transform.LocalPosition = widget.GetComponent<Box>()!.FromScreen(point) * share;
        widget.Transform.MoveLocalTo(Vector2.Zero, seconds).Eased(ease).InRealTime();
    }

    /// <summary>Flies from its place to a point of the window, and is switched off there.</summary>
    public static void FlyInto(this Component widget, Vector2 point, float seconds)
    {
        widget.PutBack();
        widget.Transform.MoveLocalTo(widget.GetComponent<Box>()!.FromScreen(point), seconds).Eased(Ease.EaseInQuad).InRealTime()
            .OnComplete(() => widget.Object.SetActive(false));
    }

    public static void PutBack(this Component widget)
    {
        widget.Transform.KillTweens();
        widget.Transform.LocalPosition = Vector2.Zero;
    }

    public static Vector2 Middle(this Component widget) => widget.GetComponent<Box>()!.ScreenRect.Center;
}

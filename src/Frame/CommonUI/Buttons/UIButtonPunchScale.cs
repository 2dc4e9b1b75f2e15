using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Punches its object, or another, when the pointer goes down on it, even if the button is switched off.</summary>
public sealed class UIButtonPunchScale : Component, IPressListener
{
    public Transform? Target;
    public float PunchScale = 0.1f;
    public float Duration = 0.2f;
    public int Vibrato = 10;
    public float Elasticity = 1;

    void IPressListener.OnPressed(PointerState pointer)
    {
        var target = Target ?? Transform;
        target.KillTweens(complete: true);
        target.PunchScale(new Vector2(PunchScale), Duration, Vibrato, Elasticity).InRealTime();
    }

    void IPressListener.OnPressEnded(PointerState pointer) { }
}

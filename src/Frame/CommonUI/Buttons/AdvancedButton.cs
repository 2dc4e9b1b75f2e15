using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A button that also tells when it goes down, when it has been held for a while and when it is let go.</summary>
public class AdvancedButton : UIButton
{
    double? _heldFrom;

    public event Action? OnPressedDown;

    /// <summary>Raised once in a press.</summary>
    public event Action? OnHeldDown;

    public event Action? OnReleased;

    /// <summary>Real seconds.</summary>
    public float HeldDownTriggerTime { get; set; } = 0.3f;

    public override void OnPressed(PointerState pointer)
    {
        base.OnPressed(pointer);
        if (!IsPressed) return;
        _heldFrom = Clock.RealTime;
        OnPressedDown?.Invoke();
    }

    public override void OnPressEnded(PointerState pointer)
    {
        var wasPressed = IsPressed;
        base.OnPressEnded(pointer);
        if (wasPressed) OnReleased?.Invoke();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsPressed || !(Clock.RealTime - _heldFrom > HeldDownTriggerTime)) return;
        _heldFrom = null;
        OnHeldDown?.Invoke();
    }
}

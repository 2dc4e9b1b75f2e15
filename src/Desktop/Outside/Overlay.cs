using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.Outside;

/// <summary>What a phone would show in place of the game: it covers every panel, and game time stands still behind it.</summary>
public abstract class Overlay : Component
{
    const float FadeSeconds = 0.15f;

    CanvasGroup _group;
    Box _window;

    IDisposable? _hold;

    protected bool IsOpen => _hold != null;

    protected CanvasGroup Group => _group;

    /// <summary>Escape, or the back button of the mouse.</summary>
    protected abstract void OnBackPressed();

    /// <summary>Its scene has gone from beneath it. The answer is still awaited: without one, nothing of its kind could follow.</summary>
    protected abstract void OnCutShort();

    protected void Open()
    {
        _hold = Clock.Hold();
        _group.Alpha = 0;
        _group.FadeTo(1, FadeSeconds);
        _window.Object.JLandInScale(0.22f, 0.8f, Ease.EaseOutBack);
    }

    /// <summary>False if it had closed already. It stops the pointer until it has faded, so that a double click hits nothing.</summary>
    protected bool Close()
    {
        if (!IsOpen) return false;
        Release();
        _group.FadeTo(0, FadeSeconds).OnComplete(Object.Destroy);
        return true;
    }

    protected override void OnUpdate()
    {
        if (IsOpen && World.Input.WasBackPressed && IsInFront()) OnBackPressed();
    }

    protected override void OnDestroyed()
    {
        var isAwaited = IsOpen;
        Release();
        if (isAwaited) OnCutShort();
    }

    bool IsInFront() => World.Interface.Raycast(_window.ScreenRect.Center) is not { } front || front.Object.IsWithin(Object);

    void Release()
    {
        _hold?.Dispose();
        _hold = null;
    }
}

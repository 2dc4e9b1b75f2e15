using System.Numerics;
using Brimvale.Engine.Input;

namespace Brimvale.Engine.Interface;

/// <summary>Turns the pointer's events into presses, taps, drags, wheel turns and hovering of the objects under it.</summary>
sealed class PointerRouter(InterfaceSystem system, GameClock clock, ILog log)
{
    /// <summary>A press that moves less than this is still a tap.</summary>
    const float DragDistance = 20;

    /// <summary>For so long after a tap, another on the same spot may be the second half of a double click.</summary>
    const float HastySeconds = 0.5f;

    /// <summary>What appears under a hasty pointer takes no tap before the player can have seen it.</summary>
    const float SecondsToSee = 0.25f;

    /// <summary>A frame that takes longer shows no more than others.</summary>
    const float LongestFrame = 0.05f;

    SceneObject? _hit;
    SceneObject? _pressed;
    SceneObject? _tapped;
    SceneObject? _hovered;
    IDragListener? _dragged;
    PointerState _pointer;
    long _pointerId;
    bool _isDown;
    Vector2 _spot;
    SceneObject? _spotTarget;
    double _now, _spotChangedAt, _tappedAt = double.MinValue;

    public void BeginFrame()
    {
        _now += MathF.Min(clock.RealDeltaTime, LongestFrame);
        WatchSpot();
    }

    /// <summary>Whether a tap there would hit what has only just appeared where the last one was.</summary>
    public bool IsTooHasty(Vector2 position)
    {
        WatchSpot();
        return _now - _tappedAt <= HastySeconds && _now - _spotChangedAt < SecondsToSee && Vector2.Distance(position, _spot) < DragDistance;
    }

    /// <summary>Takes what lies there for something new.</summary>
    public void ForgetSpot() => _spotTarget = null;

    public void Handle(in InputEvent input)
    {
        // The interface follows the finger that came first and ignores the others until it is lifted.
        if (_isDown && input.Pointer != _pointerId) return;
        switch (input.Kind)
        {
            case InputKind.PointerDown:
                _pointerId = input.Pointer;
                Press(input.Position);
                break;
            case InputKind.PointerMove:
                Move(input.Position);
                break;
            case InputKind.PointerUp:
                Move(input.Position);
                Release(mayTap: true);
                break;
            case InputKind.Wheel:
                Nearest<IWheelListener>(system.Raycast(input.Position)?.Object)?.GetComponent<IWheelListener>()!.OnWheel(-input.Wheel);
                break;
        }
    }

    // Notes when something else comes to lie where the last tap was.
    void WatchSpot()
    {
        if (_now - _tappedAt > HastySeconds) return;
        var target = TapTarget(system.Raycast(_spot)?.Object);
        if (target != _spotTarget) (_spotTarget, _spotChangedAt) = (target, _now);
    }

    void Press(Vector2 position)
    {
        Release(mayTap: false);
        _isDown = true;
        _pointer = new PointerState(position, position, Vector2.Zero);
        _hit = system.Raycast(position)?.Object;
        system.PressedLayer = Canvas.RootOf(_hit)?.Layer;
        if (_hit?.GetComponentInParent<ScrollView>() is { IsRushing: true } rushing) _hit = rushing.Object;
        if (system.Focused is { } field && _hit?.IsWithin(field.Object) != true) field.Blur();

        if (IsTooHasty(position))
        {
            _tappedAt = _now;
            return;
        }

        _pressed = Nearest<IPressListener>(_hit);
        _tapped = TapTarget(_hit);
        Tell<IPressListener>(_pressed, static (listener, pointer) => listener.OnPressed(pointer));
    }

    void Move(Vector2 position)
    {
        if (position == _pointer.Position) return;
        _pointer = _pointer with { Position = position, Delta = position - _pointer.Position };
        if (!_isDown)
        {
            Hover(Nearest<IHoverListener>(system.Raycast(position)?.Object));
            return;
        }

        if (_dragged is null && Vector2.Distance(position, _pointer.PressPosition) > DragDistance) StartDrag();
        else if (_dragged is null && _pressed?.GetComponent<Slider>() is IDragListener slider) slider.OnDragged(_pointer);
        if (_dragged is Component { IsActiveAndEnabled: true }) _dragged.OnDragged(_pointer);
    }

    void StartDrag()
    {
        for (var at = Nearest<IDragListener>(_hit); at != null; at = Nearest<IDragListener>(at.Parent))
        {
            var listener = at.GetComponent<IDragListener>()!;
            if (!listener.WantsDrag(_pointer.Position - _pointer.PressPosition)) continue;

            _tapped = null;
            if (_pressed != at) EndPress();
            _dragged = listener;
            listener.OnDragStarted(_pointer);
            return;
        }
    }

    void Release(bool mayTap)
    {
        if (!_isDown) return;
        _isDown = false;
        var (dragged, tapped) = (_dragged, _tapped);
        (_dragged, _tapped, _hit) = (null, null, null);
        var isTap = mayTap && tapped != null && TapTarget(system.Raycast(_pointer.Position)?.Object) == tapped;

        if (isTap) (_spot, _spotTarget, _spotChangedAt, _tappedAt) = (_pointer.Position, tapped, double.MinValue, _now);

        EndPress();
        if (dragged is Component { IsActiveAndEnabled: true }) dragged.OnDragEnded(_pointer);
        if (isTap) Tell<ITapListener>(tapped, static (listener, pointer) => listener.OnTapped(pointer));
    }

    void EndPress()
    {
        Tell<IPressListener>(_pressed, static (listener, pointer) => listener.OnPressEnded(pointer));
        _pressed = null;
    }

    void Hover(SceneObject? target)
    {
        if (target == _hovered) return;
        Tell<IHoverListener>(_hovered, static (listener, _) => listener.OnHoverChanged(false));
        _hovered = target;
        Tell<IHoverListener>(_hovered, static (listener, _) => listener.OnHoverChanged(true));
    }

    // A tap on a slider or a text field ends there, instead of reaching a button around it.
    static SceneObject? TapTarget(SceneObject? hit)
    {
        var target = Nearest<ITapListener>(hit);
        return target != null && hit!.GetComponentInParent<Control>() is { } control && !target.IsWithin(control.Object) ? null : target;
    }

    static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (at.GetComponent<T>() is Component { IsActiveAndEnabled: true }) return at;
        }

        return null;
    }

    void Tell<T>(SceneObject? target, Action<T, PointerState> tell)
    {
        for (var i = 0; target != null && i < target.Components.Count; i++)
        {
            if (target.Components[i] is not ({ IsActiveAndEnabled: true } and T listener)) continue;
            try
            {
                tell(listener, _pointer);
            }
            catch (Exception failure)
            {
                log.Error($"[{listener}] {failure}");
            }
        }
    }
}

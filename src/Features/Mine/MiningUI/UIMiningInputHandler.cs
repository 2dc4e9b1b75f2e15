using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Mining;

/// <summary>
/// Tells where on its box the pointer is, from 0,0 to 1,1. It watches the pointer itself, since a press may begin on a tool's button.
/// </summary>
public sealed class UIMiningInputHandler : Component
{
    Action<float, float>? _onPointerOver, _onPointerUp;
    Action? _onPointerExit;
    bool _active = true;
    bool _wasOver, _wasPressedOver;

    /// <summary>False while a mouse only hovers.</summary>
    public bool IsPressed => World.Input.IsPressed;

    public void Initialize(Action<float, float> onPointerOver, Action<float, float> onPointerUp, Action onPointerExit) =>
        (_onPointerOver, _onPointerUp, _onPointerExit) = (onPointerOver, onPointerUp, onPointerExit);

    public void Activate(bool active) => _active = active;

    protected override void OnUpdate()
    {
        if (_onPointerOver == null) return;
        var (input, box) = (World.Input, GetComponent<Box>()!);
        var area = box.ScreenRect;
        var isOver = _active && area.Contains(input.PointerPosition) && World.Interface.Raycast(input.PointerPosition) == box;
        var at = (input.PointerPosition - area.Min) / Vector2.Max(area.Size, Vector2.One);

        if (isOver && input.WasReleased && (_wasPressedOver || input.WasPressed)) _onPointerUp!(at.X, at.Y);
        else if (isOver) _onPointerOver(at.X, at.Y);
        else if (_wasOver) _onPointerExit!();
        (_wasOver, _wasPressedOver) = (isOver, isOver && input.IsPressed);
    }
}

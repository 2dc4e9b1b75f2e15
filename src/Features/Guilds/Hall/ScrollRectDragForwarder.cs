/*
 * Passes drags and wheel turns on to the ScrollView last given to SetTarget, and drops them while
 * there is none.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Lets drags and the wheel move a view that lies elsewhere.</summary>
public sealed class ScrollRectDragForwarder : Component, IDragListener, IWheelListener
{
    ScrollView? _target;

    public void SetTarget(ScrollView? target) => _target = target;

    /// <summary>
    /// Without an active, enabled target no drag is wanted; otherwise the target itself judges the
    /// direction.
    /// </summary>
    bool IDragListener.WantsDrag(System.Numerics.Vector2 direction) =>
        _target is { IsActiveAndEnabled: true } && _target.WantsDrag(direction);
    void IDragListener.OnDragStarted(PointerState pointer) => _target?.OnDragStarted(pointer);
    void IDragListener.OnDragged(PointerState pointer) => _target?.OnDragged(pointer);
    void IDragListener.OnDragEnded(PointerState pointer) => _target?.OnDragEnded(pointer);
    void IWheelListener.OnWheel(float notches) => (_target as IWheelListener)?.OnWheel(notches);
}

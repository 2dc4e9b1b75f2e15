using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>The pointer now, where it went down and how far it moved since the last event, all in window coordinates.</summary>
public readonly record struct PointerState(Vector2 Position, Vector2 PressPosition, Vector2 Delta);

/// <summary>A component that makes the box on its object stop the pointer. Events go to the nearest object that listens for them.</summary>
public interface IPointerListener;

public interface IPressListener : IPointerListener
{
    void OnPressed(PointerState pointer);

    /// <summary>Follows every press: when the pointer goes up, anywhere, or when a drag of an outer object takes it over.</summary>
    void OnPressEnded(PointerState pointer);
}

public interface ITapListener : IPointerListener
{
    /// <summary>The pointer went down and up on the object and nothing was dragged in between.</summary>
    void OnTapped(PointerState pointer);
}

public interface IDragListener : IPointerListener
{
    /// <summary>Whether a drag that sets off in this direction is for this object; if not, the objects around it are asked.</summary>
    bool WantsDrag(Vector2 direction) => true;

    void OnDragStarted(PointerState pointer);
    void OnDragged(PointerState pointer);
    void OnDragEnded(PointerState pointer);
}

public interface IWheelListener : IPointerListener
{
    /// <summary>Positive notches move on: down or to the right.</summary>
    void OnWheel(float notches);
}

public interface IHoverListener : IPointerListener
{
    void OnHoverChanged(bool isOver);
}

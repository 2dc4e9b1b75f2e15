using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Common.Input;

/// <summary>
/// The gestures of one pointer that begin beside the interface. Each is told twice: in inches, and "unscaled" in window coordinates,
/// which <see cref="Camera.ScreenToWorld"/> takes.
/// </summary>
public interface IInputService
{
    event Action<Vector2>? OnInputStart;
    event Action<Vector2>? OnInputStartUnscaled;

    /// <summary>Raised with the way since the last frame.</summary>
    event Action<Vector2>? OnInputMove;

    event Action<Vector2>? OnInputMoveUnscaled;
    event Action<Vector2>? OnInputMovePosition;
    event Action<Vector2>? OnInputMovePositionUnscaled;
    event Action<Vector2>? OnInputEnd;
    event Action<Vector2>? OnInputEndUnscaled;

    /// <summary>Raised after the end of a gesture that was short in time and way.</summary>
    event Action<Vector2>? OnTap;

    event Action<Vector2>? OnTapUnscaled;

    /// <summary>In window coordinates.</summary>
    Vector2 LastInputPosition { get; }

    /// <summary>Whether a gesture is running.</summary>
    bool IsInputActive();

    /// <summary>
    /// Whether something that stops the pointer is at a point, on a canvas of the given layers or else of the blocking ones.
    /// </summary>
    bool IsInputOverUI(Vector2 position, IReadOnlyList<SortingLayer>? layers = null);

    /// <summary>Whether the pointer is down, also over the interface.</summary>
    bool IsInputDown(out Vector2 position);
}

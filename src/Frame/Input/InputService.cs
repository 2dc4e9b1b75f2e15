/*
 * Turns the pointer's state into gestures, frame by frame: a start, moves, an end and perhaps a
 * tap. Tick decides which of Start, Move and End to call, and these share the active flag, the
 * start's place and time, and the last position. Raise sends each event twice, in inches and in
 * the pointer's own units. Ticking lasts from Initialize to Dispose.
 */
using System.Numerics;
using Brimvale.Common.Input;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Input;

public sealed class InputService(InputConfig config, World world) : IInputService, IInitializable, IDisposable
{
    readonly InterfaceSystem _interface = world.Interface;
    Vector2 _startPosition;
    double _startTime;
    bool _isActive;

    public event Action<Vector2>? OnInputStart;
    public event Action<Vector2>? OnInputStartUnscaled;
    public event Action<Vector2>? OnInputMove;
    public event Action<Vector2>? OnInputMoveUnscaled;
    public event Action<Vector2>? OnInputMovePosition;
    public event Action<Vector2>? OnInputMovePositionUnscaled;
    public event Action<Vector2>? OnInputEnd;
    public event Action<Vector2>? OnInputEndUnscaled;
    public event Action<Vector2>? OnTap;
    public event Action<Vector2>? OnTapUnscaled;

    public Vector2 LastInputPosition { get; private set; }

    /// <summary>
    /// At a scale of 2 and 320 dpi a unit is 0.00625 inches, so a way of 100 units is 0.625 inches.
    /// </summary>
    float InchesPerUnit => world.Screen.Scale / world.Screen.Dpi;

    // Gestures are known before any other service ticks.
    public void Initialize() => world.FrameBegan.Add(Tick);

    public void Dispose() => world.FrameBegan.Remove(Tick);

    public bool IsInputActive() => _isActive;

    /// <summary>
    /// Null layers mean the configured blocking ones, while an empty list matches nothing. Where no
    /// canvas is hit the answer is false.
    /// </summary>
    public bool IsInputOverUI(Vector2 position, IReadOnlyList<SortingLayer>? layers = null) =>
        _interface.Raycast(position)?.RootCanvas is { } canvas && (layers ?? config.BlockingLayers).Contains(canvas.Layer);

    public bool IsInputDown(out Vector2 position)
    {
        position = world.Input.IsPressed ? world.Input.PointerPosition : Vector2.Zero;
        return world.Input.IsPressed;
    }

    // A quick click may go down and up within one frame, and the next may begin in the frame in which the last one ended.
    void Tick()
    {
        var input = world.Input;
        if (_isActive && input.WasReleased) End();
        // Layers count only at the press: a gesture that began elsewhere goes on when it moves
        // over a blocking canvas.
        if (!_isActive && input.WasPressed && !IsBlocking(_interface.PressedLayer)) Start(input.PointerPosition);
        if (!_isActive) return;
        // For a click within one frame, Start has just run and this ends it at the same position,
        // so its distance is 0.
        if (!input.IsPressed) End();
        else if (input.PointerPosition != LastInputPosition) Move(input.PointerPosition);
    }

    bool IsBlocking(SortingLayer? layer) => layer is { } pressed && config.BlockingLayers.Contains(pressed);

    void Start(Vector2 position)
    {
        _isActive = true;
        _startPosition = LastInputPosition = position;
        _startTime = world.Clock.Time;
        Raise(OnInputStart, OnInputStartUnscaled, position);
    }

    void Move(Vector2 position)
    {
        // The step is measured from the last position, which must therefore be updated after it.
        // Listeners still read the previous position in LastInputPosition.
        Raise(OnInputMove, OnInputMoveUnscaled, position - LastInputPosition);
        Raise(OnInputMovePosition, OnInputMovePositionUnscaled, position);
        LastInputPosition = position;
    }

    void End()
    {
        // Cleared before the events, so listeners that ask IsInputActive already get false.
        _isActive = false;
        Raise(OnInputEnd, OnInputEndUnscaled, LastInputPosition);
        // A tap needs both limits kept, and a value equal to its limit still counts. The distance
        // runs straight from start to end, so a detour that returns can be a tap.
        var isShort = world.Clock.Time - _startTime <= config.MaxTapDuration;
        if (isShort && Vector2.Distance(_startPosition, LastInputPosition) * InchesPerUnit <= config.MaxTapDistance)
            Raise(OnTap, OnTapUnscaled, LastInputPosition);
    }

    void Raise(Action<Vector2>? inInches, Action<Vector2>? unscaled, Vector2 value)
    {
        inInches?.Invoke(value * InchesPerUnit);
        unscaled?.Invoke(value);
    }
}

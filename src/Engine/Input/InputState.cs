using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Input;

/// <summary>What the player does, fed by the window or by a test and read during the next step.</summary>
public sealed class InputState
{
    List<InputEvent> _waiting = [];
    List<InputEvent> _current = [];
    long _primary;

    /// <summary>The events of this step, in the order in which they happened.</summary>
    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(_current);

    /// <summary>Where the mouse or the first finger is, in interface coordinates.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>Whether the left button or a finger is down.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Whether the press began in this step.</summary>
    public bool WasPressed { get; private set; }

    /// <summary>Whether the press ended in this step.</summary>
    public bool WasReleased { get; private set; }

    /// <summary>Whether Escape or the back button of the mouse was pressed in this step.</summary>
    public bool WasBackPressed { get; private set; }

    /// <summary>Set while a text field is being edited, so that the system offers its keyboard and input method.</summary>
    public bool WantsText { get; set; }

    public void Feed(InputEvent input) => _waiting.Add(input);

    internal void BeginStep()
    {
        (_current, _waiting) = (_waiting, _current);
        _waiting.Clear();
        WasPressed = WasReleased = WasBackPressed = false;
        foreach (ref readonly var input in Events)
            Apply(input);
    }

    void Apply(in InputEvent input)
    {
        WasBackPressed |= input.Kind == InputKind.Back;
        if (input.Kind is not (InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp)) return;
        if (IsPressed && input.Pointer != _primary) return;

        PointerPosition = input.Position;
        if (input.Kind == InputKind.PointerDown && !IsPressed)
        {
            _primary = input.Pointer;
            IsPressed = WasPressed = true;
        }
        else if (input.Kind == InputKind.PointerUp && IsPressed)
        {
            IsPressed = false;
            WasReleased = true;
        }
    }
}

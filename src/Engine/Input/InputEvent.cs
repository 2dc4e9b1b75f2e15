using System.Numerics;

namespace Brimvale.Engine.Input;

public enum InputKind { PointerDown, PointerMove, PointerUp, Wheel, Text, Key, Back }

/// <summary>The keys that edit a text, and the one for developers' tools; letters arrive as <see cref="InputKind.Text"/>.</summary>
public enum Key { None, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, SelectAll, Copy, Cut, Paste, F12 }

/// <summary>One thing the player did. Positions are interface coordinates; the mouse is pointer 0, fingers have others.</summary>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 Position = default, long Pointer = 0, float Wheel = 0, string Text = "", Key Key = Key.None, bool Shift = false)
{
    public static InputEvent Down(Vector2 position, long pointer = 0) => new(InputKind.PointerDown, position, pointer);

    public static InputEvent Move(Vector2 position, long pointer = 0) => new(InputKind.PointerMove, position, pointer);

    public static InputEvent Up(Vector2 position, long pointer = 0) => new(InputKind.PointerUp, position, pointer);

    /// <summary>Notches of the wheel; positive is away from the player.</summary>
    public static InputEvent Scroll(Vector2 position, float notches) => new(InputKind.Wheel, position, Wheel: notches);

    public static InputEvent Typed(string text) => new(InputKind.Text, Text: text);

    public static InputEvent Pressed(Key key, bool shift = false) => new(InputKind.Key, Key: key, Shift: shift);

    /// <summary>Escape or the back button of the mouse.</summary>
    public static InputEvent Back() => new(InputKind.Back);
}

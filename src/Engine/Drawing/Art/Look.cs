namespace Brimvale.Engine.Drawing;

/// <summary>A variant in which a drawing is painted.</summary>
[Flags]
public enum Look
{
    Plain = 0,
    Grey = 1,

    /// <summary>The drawing's shape in white, for flashes and silhouettes.</summary>
    White = 2,

    /// <summary>Dark and nearly without colour.</summary>
    Locked = 4,

    /// <summary>Cut to the circle that fills its canvas.</summary>
    Round = 8,

    /// <summary>With the empty margin of its canvas, which is otherwise left out; meshes need it.</summary>
    Whole = 16,
}

using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>
/// A rectangle of the interface and the base of all its elements. Layout never touches the object's own position, scale and turn:
/// they come on top of it, around the pivot, and are free for tweens.
/// </summary>
[Element]
public partial class Box : Component
{
    /// <summary>Where the box stands on a picture of its screen; used instead of <see cref="Anchor"/>.</summary>
    public Placement? Place
    {
        get;
        set
        {
            Change(ref field, value);
            if (value is { Size: var size } && size != Vector2.Zero) Size = size;
        }
    }

    /// <summary>The point of the parent that <see cref="At"/> counts from.</summary>
    public Anchor Anchor { get; set => Change(ref field, value); } = Anchor.Center;

    /// <summary>The point of the box that stands at <see cref="At"/> and that it is scaled and turned around.</summary>
    public Anchor Pivot { get; set => Change(ref field, value); } = Anchor.Center;

    /// <summary>Distance from the anchor, or from the place that a row, a grid or <see cref="Place"/> gives the box.</summary>
    public Vector2 At { get; set => Change(ref field, value); }

    /// <summary>The size asked for. A side of 0 is left to the content; a plain box then fills its parent.</summary>
    public Vector2 Size { get; set => Change(ref field, value); }

    public Vector2 MinSize { get; set => Change(ref field, value); }

    /// <summary>A side of 0 has no limit.</summary>
    public Vector2 MaxSize { get; set => Change(ref field, value); }

    /// <summary>The directions in which the box fills its parent, less <see cref="Margin"/>.</summary>
    public Axes Stretch { get; set => Change(ref field, value); }

    /// <summary>The directions in which a plain box is as large as its largest child, instead of filling its parent.</summary>
    public Axes Hug { get; set => Change(ref field, value); }

    /// <summary>Kept free around the box.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>Kept free inside the box, around its children.</summary>
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>The share of a row's or column's spare room that this box takes.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Stands by its own anchor even inside a row or grid, and never counts as its parent's content.</summary>
    public bool Loose { get; set => Change(ref field, value); }

    /// <summary>Children are neither seen nor hit outside the box.</summary>
    public bool Clips { get; set; }

    /// <summary>Rounds the corners of what <see cref="Clips"/> leaves.</summary>
    public float ClipRadius { get; set; }

    /// <summary>Stops the pointer. Boxes that carry a pointer listener always do.</summary>
    public bool BlocksPointer { get; set; }

    /// <summary>A box smaller than this is still hit within this size.</summary>
    public Vector2 TouchSize { get; set; }

    /// <summary>The rectangle that layout gave the box, measured from its pivot.</summary>
    public Rect Rect
    {
        get
        {
            RootCanvas?.UpdateLayout();
            return Bounds;
        }
    }

    /// <summary>The upright rectangle around the box as it is shown now, in window coordinates.</summary>
    public Rect ScreenRect => Rect.Transformed(ScreenMatrix);

    /// <summary>The outermost canvas above the box; none while the box hangs in no canvas.</summary>
    public Canvas? RootCanvas => Canvas.RootOf(Object);

    /// <summary><see cref="Rect"/> as the last layout left it, for use while laying out and drawing.</summary>
    protected internal Rect Bounds { get; private set; }

    private protected Matrix3x2 ScreenMatrix => RootCanvas?.ScreenMatrixOf(Object) ?? Transform.Matrix;

    /// <summary>A point of the window, measured from the box's pivot.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        RootCanvas?.UpdateLayout();
        return Matrix3x2.Invert(ScreenMatrix, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;
    }

    /// <summary>Makes a child object that is the element <typeparamref name="T"/>.</summary>
    public T Add<T>(string name) where T : Box, new() => World.CreateObject(name, Object).AddComponent<T>();

    /// <summary>Has the canvas laid out again before it is next drawn, hit or measured.</summary>
    public void MarkDirty() => Object?.MarkTreeChanged();

    /// <summary>Draws the box behind its children, measured from its pivot.</summary>
    protected internal virtual void Draw(Painter painter) { }

    /// <summary>Draws in front of the children.</summary>
    protected internal virtual void DrawInFront(Painter painter) { }

    /// <summary>Sets a field that layout depends on.</summary>
    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        MarkDirty();
        return true;
    }
}

using System.Drawing;
using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

public sealed partial class Painter
{
    readonly Stack<Rectangle> _clips = [];
    readonly Stack<(Texture? Outer, int FirstVertex)> _layers = [];

    /// <summary>The part of the window that can be drawn on now, in the present coordinates.</summary>
    public Rect VisibleArea => Matrix3x2.Invert(Matrix, out var inverse)
        ? new Rect(_list.Clip.X, _list.Clip.Y, _list.Clip.Width, _list.Clip.Height).Transformed(inverse)
        : default;

    /// <summary>Whether any of the rectangle lies inside the window and the clips.</summary>
    public bool IsVisible(Rect rect)
    {
        var box = rect.Transformed(Matrix);
        var clip = _list.Clip;
        return box.Width > 0 && box.Height > 0 && clip.Width > 0 && clip.Height > 0 && float.IsFinite(box.Width + box.Height)
            && box.X < clip.Right && box.Right > clip.X && box.Y < clip.Bottom && box.Bottom > clip.Y;
    }

    /// <summary>Limits drawing to the upright box around a rectangle, inside the limits that are already set.</summary>
    public void PushClip(Rect rect)
    {
        _clips.Push(_list.Clip);
        _list.Clip = Clipped(rect.Transformed(Matrix), grow: -0.5f);
    }

    public void PopClip() => _list.Clip = _clips.Pop();

    /// <summary>Gathers what is drawn until <c>EndLayer</c> into one picture, which can fade or be cut as a whole.</summary>
    public void BeginLayer()
    {
        _layers.Push((_list.Target, _list.Vertices.Length));
        _list.Target = _device.Layer(_layers.Count - 1, _frameSize);

        // This quad clears the layer; it gets its size once it is known how much of the layer is used.
        _list.AddQuad(null, replaces: true).Clear();
    }

    public void EndLayer(float alpha = 1)
    {
        var (layer, used) = CloseLayer(null);
        var matrix = Matrix;
        Matrix = Matrix3x2.Identity;
        var uv = new Rect(used.X / layer.Width, used.Y / layer.Height, used.Width / layer.Width, used.Height / layer.Height);
        if (used.Width > 0 && used.Height > 0) Quad(layer, used, uv, new Vector4(alpha), new Vector4(alpha));
        Matrix = matrix;
    }

    /// <summary>Ends a layer and shows only what lies inside a box with round corners, which may be turned.</summary>
    public void EndLayer(float alpha, Rect box, float radius)
    {
        var (layer, _) = CloseLayer(box.Transformed(Matrix));
        if (!IsVisible(box)) return;
        var size = new Vector2(layer.Width, layer.Height);
        foreach (ref var corner in RoundedShape(layer, box, radius, new Vector4(alpha), new Vector4(alpha)))
            corner.Uv = corner.Position / size;
    }

    /// <summary>Promises that the rectangle is about to be covered; if it is the whole window, all before it is skipped.</summary>
    public void WillCover(Rect rect)
    {
        if (_layers.Count > 0 || !IsUpright || Tint.A < 1 || Additive) return;
        if (Clipped(rect.Transformed(Matrix), grow: -0.5f).Size == _frameSize) _list.Clear();
    }

    /// <summary>Recovers from a drawable that stopped halfway.</summary>
    internal void CloseClipsAndLayers()
    {
        _clips.Clear();
        _layers.Clear();
        _list.Target = null;
        _list.Clip = new Rectangle(Point.Empty, _frameSize);
    }

    (Texture Layer, Rect Used) CloseLayer(Rect? shown)
    {
        var layer = _list.Target!;
        (_list.Target, var firstVertex) = _layers.Pop();
        var vertices = _list.Vertices[firstVertex..];
        var pixels = Clipped(shown ?? Around(vertices[4..]), grow: 2);
        vertices[0].Position = new Vector2(pixels.Left, pixels.Top);
        vertices[1].Position = new Vector2(pixels.Right, pixels.Top);
        vertices[2].Position = new Vector2(pixels.Left, pixels.Bottom);
        vertices[3].Position = new Vector2(pixels.Right, pixels.Bottom);
        return (layer, new Rect(pixels.X, pixels.Y, pixels.Width, pixels.Height));
    }

    Rectangle Clipped(Rect box, float grow)
    {
        var clip = _list.Clip;
        if (!(box.Width > 0 && box.Height > 0)) return Rectangle.Empty;
        var left = (int)Math.Clamp(MathF.Floor(box.X - grow), clip.Left, clip.Right);
        var top = (int)Math.Clamp(MathF.Floor(box.Y - grow), clip.Top, clip.Bottom);
        var right = (int)Math.Clamp(MathF.Ceiling(box.Right + grow), left, clip.Right);
        var bottom = (int)Math.Clamp(MathF.Ceiling(box.Bottom + grow), top, clip.Bottom);
        return Rectangle.FromLTRB(left, top, right, bottom);
    }

    static Rect Around(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices)
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return Rect.FromCorners(min, max);
    }
}

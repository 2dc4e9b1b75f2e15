using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>The edge from which a filled picture grows.</summary>
public enum FillFrom { Left, Right, Top, Bottom }

public sealed partial class Painter
{
    /// <summary>
    /// Whether other threads are reading some of the drawings, so that it would take long to ask where they have paint. Whoever then draws
    /// nothing is asked once more for the same frame.
    /// </summary>
    public bool IsReading(ReadOnlySpan<Sprite> sprites)
    {
        var isReading = false;
        foreach (var sprite in sprites)
        {
            if (sprite.IsRead || !_drafts.CanLackDrawing()) continue;
            sprite.ReadElsewhere();
            isReading = true;
        }

        return isReading;
    }

    /// <summary>Stretches the sprite's canvas over the rectangle.</summary>
    public void Draw(Sprite sprite, Rect to, Color color, Look look = Look.Plain) => Draw(sprite, Canvas(sprite), to, color, look);

    /// <summary>Draws the sprite at its own size with a point of its canvas on the origin.</summary>
    public void Draw(Sprite sprite, Vector2 origin, Color color, Look look = Look.Plain) =>
        Draw(sprite, new Rect(-origin.X, -origin.Y, sprite.Size.X, sprite.Size.Y), color, look);

    /// <summary>Stretches an area of the sprite's canvas over the rectangle.</summary>
    public void Draw(Sprite sprite, Rect from, Rect to, Color color, Look look = Look.Plain)
    {
        if (!Shows(color) || !IsVisible(to) || from.Width <= 0 || from.Height <= 0) return;
        var painting = PaintingOf(sprite, look, Math.Abs(to.Width) / from.Width, Math.Abs(to.Height) / from.Height);
        DrawArea(painting, from, to, Mix(color));
    }

    /// <summary>
    /// Stretches only the middle. Borders are drawn at <paramref name="sliceScale"/> of their size; a drawing that is sliced in
    /// one direction only is scaled to fit the other.
    /// </summary>
    public void DrawSliced(Sprite sprite, Rect to, Color color, Look look = Look.Plain, float sliceScale = 1) =>
        DrawSliced(sprite, sprite.Slices, to, color, look, sliceScale);

    public void DrawSliced(Sprite sprite, Slices slices, Rect to, Color color, Look look = Look.Plain, float sliceScale = 1)
    {
        if (slices.IsEmpty)
        {
            Draw(sprite, to, color, look);
            return;
        }

        if (!Shows(color) || to.Width <= 0 || to.Height <= 0 || !IsVisible(to)) return;
        var (across, down) = (slices.Left + slices.Right, slices.Top + slices.Bottom);
        if (down == 0) sliceScale = to.Height / sprite.Size.Y;
        if (across == 0) sliceScale = to.Width / sprite.Size.X;
        var scaleX = Math.Min(sliceScale, to.Width / across);
        var scaleY = Math.Min(sliceScale, to.Height / down);
        if (across > 0 && down > 0) scaleX = scaleY = Math.Min(scaleX, scaleY);

        var painting = PaintingOf(sprite, look, scaleX, scaleY);
        var mixed = Mix(color);
        ReadOnlySpan<float> fromX = [0, slices.Left, sprite.Size.X - slices.Right, sprite.Size.X];
        ReadOnlySpan<float> fromY = [0, slices.Top, sprite.Size.Y - slices.Bottom, sprite.Size.Y];
        ReadOnlySpan<float> toX = [to.X, to.X + slices.Left * scaleX, to.Right - slices.Right * scaleX, to.Right];
        ReadOnlySpan<float> toY = [to.Y, to.Y + slices.Top * scaleY, to.Bottom - slices.Bottom * scaleY, to.Bottom];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
                DrawArea(painting, Cell(fromX, fromY, column, row), Cell(toX, toY, column, row), mixed);
        }
    }

    /// <summary>Repeats the sprite over the rectangle, starting at its upper left corner moved by the offset.</summary>
    public void DrawTiled(Sprite sprite, Rect to, Color color, Look look = Look.Plain, float tileScale = 1, Vector2 offset = default)
    {
        var tile = sprite.Size * tileScale;
        if (!Shows(color) || !IsVisible(to) || Math.Min(tile.X, tile.Y) * PixelScale < 1) return;
        var painting = PaintingOf(sprite, look, tileScale, tileScale);
        var shown = to.Intersect(VisibleArea);
        var start = to.Min + offset;
        start += Vector2.Round((shown.Min - start) / tile, MidpointRounding.ToNegativeInfinity) * tile;
        for (var y = start.Y; y < shown.Bottom; y += tile.Y)
        {
            for (var x = start.X; x < shown.Right; x += tile.X)
            {
                var cell = new Rect(x, y, tile.X, tile.Y).Intersect(to);
                var from = new Rect((cell.X - x) / tileScale, (cell.Y - y) / tileScale, cell.Width / tileScale, cell.Height / tileScale);
                DrawArea(painting, from, cell, Mix(color));
            }
        }
    }

    /// <summary>Shows a share of the sprite, from one edge.</summary>
    public void DrawFilled(Sprite sprite, Rect to, float amount, Color color, FillFrom edge = FillFrom.Left, Look look = Look.Plain) =>
        Draw(sprite, Share(Canvas(sprite), amount, edge), Share(to, amount, edge), color, look);

    /// <summary>Shows a share of the sprite as a clock's hand would sweep it; 0 degrees is straight up.</summary>
    public void DrawRadial(
        Sprite sprite, Rect to, float amount, Color color, float startDegrees = 0, bool clockwise = true, Look look = Look.Plain)
    {
        if (amount <= 0 || !Shows(color) || !IsVisible(to)) return;
        var painting = PaintingOf(sprite, look, to.Width / sprite.Size.X, to.Height / sprite.Size.Y);
        var sweep = Math.Min(amount, 1) * 360;
        var angle = clockwise ? startDegrees : startDegrees - sweep;
        for (var end = angle + sweep; angle < end;)
        {
            // One triangle for each side of the canvas that the sweep passes.
            var next = Math.Min(end, MathF.Floor((angle + 45) / 90 + 1e-4f) * 90 + 45);
            DrawTriangle(painting, sprite.Size, to, [new Vector2(0.5f), OnBorder(angle), OnBorder(next)], Mix(color));
            angle = next;
        }
    }

    Painting PaintingOf(Sprite sprite, Look look, float stretchX, float stretchY)
    {
        var alongX = new Vector2(Matrix.M11, Matrix.M12).Length() * stretchX;
        var alongY = new Vector2(Matrix.M21, Matrix.M22).Length() * stretchY;

        // A picture pulled long in one direction would be painted huge, and shimmer across the other.
        var scale = Math.Min(Math.Max(alongX, alongY), Math.Min(alongX, alongY) * 2);
        return _sprites.Get(new SpritePaintable(sprite, look), scale);
    }

    /// <summary>Draws as much of an area of the canvas as has paint on it.</summary>
    void DrawArea(Painting painting, Rect from, Rect to, Vector4 color)
    {
        var painted = from.Intersect(painting.Area);
        if (painted.Width <= 0 || painted.Height <= 0 || to.Width == 0 || to.Height == 0) return;
        var replaces = painting.IsOpaque && color.W >= 1;
        Quad(painting.Page.Texture, Map(painted, from, to), Map(painted, painting.Area, painting.Uv), color, color, replaces);
    }

    /// <summary>Draws a triangle given in shares of the canvas, cut to the area that has paint on it.</summary>
    void DrawTriangle(Painting painting, Vector2 size, Rect to, ReadOnlySpan<Vector2> shares, Vector4 color)
    {
        Span<Vector2> points = stackalloc Vector2[8];
        for (var i = 0; i < 3; i++)
            points[i] = shares[i] * size;
        points = points[..Polygon.Cut(points, 3, painting.Area)];
        if (points.Length < 3) return;

        ReadOnlySpan<int> fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6, 0, 6, 7];
        var corners = _list.Add(painting.Page.Texture, points.Length, fan[..((points.Length - 2) * 3)]);
        for (var i = 0; i < points.Length; i++)
        {
            var position = Vector2.Transform(Map(points[i], new Rect(0, 0, size.X, size.Y), to), Matrix);
            corners[i] = new Vertex(position, color, Map(points[i], painting.Area, painting.Uv));
        }
    }

    static Vector2 OnBorder(float degrees)
    {
        var direction = Direction(degrees);
        return new Vector2(0.5f) + direction / Math.Max(Math.Abs(direction.X), Math.Abs(direction.Y)) / 2;
    }

    static Rect Canvas(Sprite sprite) => new(0, 0, sprite.Size.X, sprite.Size.Y);

    static Rect Cell(ReadOnlySpan<float> x, ReadOnlySpan<float> y, int column, int row) =>
        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);

    static Rect Share(Rect rect, float amount, FillFrom edge)
    {
        amount = Math.Clamp(amount, 0, 1);
        return edge switch
        {
            FillFrom.Left => new Rect(rect.X, rect.Y, rect.Width * amount, rect.Height),
            FillFrom.Right => new Rect(rect.Right - rect.Width * amount, rect.Y, rect.Width * amount, rect.Height),
            FillFrom.Top => new Rect(rect.X, rect.Y, rect.Width, rect.Height * amount),
            _ => new Rect(rect.X, rect.Bottom - rect.Height * amount, rect.Width, rect.Height * amount),
        };
    }

    static Vector2 Map(Vector2 point, Rect from, Rect to) =>
        new(to.X + (point.X - from.X) / from.Width * to.Width, to.Y + (point.Y - from.Y) / from.Height * to.Height);

    static Rect Map(Rect rect, Rect from, Rect to)
    {
        var corner = Map(rect.Min, from, to);
        return new Rect(corner.X, corner.Y, rect.Width / from.Width * to.Width, rect.Height / from.Height * to.Height);
    }
}

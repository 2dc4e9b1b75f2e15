using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>A corner of a mesh. With a sprite, <paramref name="Uv"/> runs from 0 to 1 over its canvas.</summary>
public readonly record struct MeshPoint(Vector2 Position, Color Color, Vector2 Uv = default);

/// <summary>A point of a line that may change its width and colour along the way.</summary>
public readonly record struct LinePoint(Vector2 Position, float Width, Color Color);

public sealed partial class Painter
{
    /// <summary>Draws triangles, three indices each, in plain colours or showing a sprite at about its own size.</summary>
    public void Mesh(ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles, Sprite? sprite = null)
    {
        if (triangles.IsEmpty || Tint.A <= Invisible || !(PixelScale > 0)) return;
        var painting = sprite == null ? null : PaintingOf(sprite, Look.Whole, 1, 1);
        var corners = _list.Add(painting?.Page.Texture ?? PlainTexture(default), points.Length, triangles);
        for (var i = 0; i < points.Length; i++)
        {
            corners[i] = Plain(points[i].Position, Mix(points[i].Color));
            if (painting != null) corners[i].Uv = UvOf(painting, points[i].Uv);
        }
    }

    public void Line(Vector2 from, Vector2 to, float width, Color color) => Line([new(from, width, color), new(to, width, color)]);

    /// <summary>Draws a band through the points. A sprite is stretched along it, its left edge at the first point.</summary>
    public void Line(ReadOnlySpan<LinePoint> points, Sprite? sprite = null)
    {
        if (points.Length < 2 || Tint.A <= Invisible || !(PixelScale > 0)) return;
        var painting = sprite == null ? null : PaintingOf(sprite, Look.Whole, 1, 1);
        var texture = painting?.Page.Texture ?? PlainTexture(default);
        for (var i = 0; i < points.Length - 1; i++)
        {
            var corners = Bands(texture, 2, 4, closed: false);
            CrossSection(corners, points, i, painting, i / (points.Length - 1f));
            CrossSection(corners[4..], points, i + 1, painting, (i + 1) / (points.Length - 1f));
        }
    }

    /// <summary>Draws a band along which the sprite comes again after every <paramref name="length"/>, moved on by the offset.</summary>
    public void RepeatingLine(ReadOnlySpan<LinePoint> points, Sprite sprite, float length, float offset)
    {
        if (length <= 0 || Tint.A <= Invisible || !(PixelScale > 0)) return;
        var painting = PaintingOf(sprite, Look.Whole, 1, 1);

        // A page of the atlas can't wrap around, so the band is cut wherever the sprite begins anew.
        var start = -offset / length;
        start -= MathF.Floor(start);
        for (var i = 0; i < points.Length - 1; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            var end = start + Vector2.Distance(from.Position, to.Position) / length;
            for (var tile = MathF.Floor(start); tile < end && end > start; tile++)
            {
                var (first, last) = (Math.Max(tile, start), Math.Min(tile + 1, end));
                ReadOnlySpan<LinePoint> piece =
                    [Between(from, to, (first - start) / (end - start)), Between(from, to, (last - start) / (end - start))];
                var corners = Bands(painting.Page.Texture, 2, 4, closed: false);
                CrossSection(corners, piece, 0, painting, first - tile);
                CrossSection(corners[4..], piece, 1, painting, last - tile);
            }

            start = end;
        }
    }

    static LinePoint Between(in LinePoint from, in LinePoint to, float share) => new(
        Vector2.Lerp(from.Position, to.Position, share), float.Lerp(from.Width, to.Width, share), Color.Lerp(from.Color, to.Color, share));

    void CrossSection(Span<Vertex> corners, ReadOnlySpan<LinePoint> points, int index, Painting? painting, float shareOfSprite)
    {
        var point = points[index];
        var before = Unit(point.Position - points[Math.Max(0, index - 1)].Position);
        var after = Unit(points[Math.Min(points.Length - 1, index + 1)].Position - point.Position);
        var along = Unit(before + after);

        // At a bend the band widens, so that both legs keep their width; at a sharp one only up to twice.
        var across = new Vector2(-along.Y, along.X) / Math.Max(0.5f, Math.Max(Vector2.Dot(along, before), Vector2.Dot(along, after)));
        var edge = 0.5f / PixelScale;
        var solid = Math.Max(0, point.Width / 2 - edge);
        ReadOnlySpan<float> offsets = [-point.Width / 2 - edge, -solid, solid, point.Width / 2 + edge];
        for (var i = 0; i < 4; i++)
        {
            corners[i] = Plain(point.Position + across * offsets[i], i is 1 or 2 ? Mix(point.Color) : default);
            if (painting != null) corners[i].Uv = UvOf(painting, new Vector2(shareOfSprite, i < 2 ? 0 : 1));
        }
    }

    static Vector2 UvOf(Painting painting, Vector2 share) =>
        Map(Vector2.Clamp(share, Vector2.Zero, Vector2.One), new Rect(0, 0, 1, 1), painting.Uv);

    static Vector2 Unit(Vector2 vector) => vector.LengthSquared() > 1e-10f ? Vector2.Normalize(vector) : Vector2.Zero;
}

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
            CrossSection(corners, points, i, painting);
            CrossSection(corners[4..], points, i + 1, painting);
        }
    }

    void CrossSection(Span<Vertex> corners, ReadOnlySpan<LinePoint> points, int index, Painting? painting)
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
            if (painting != null) corners[i].Uv = UvOf(painting, new Vector2(index / (points.Length - 1f), i < 2 ? 0 : 1));
        }
    }

    static Vector2 UvOf(Painting painting, Vector2 share) =>
        Map(Vector2.Clamp(share, Vector2.Zero, Vector2.One), new Rect(0, 0, 1, 1), painting.Uv);

    static Vector2 Unit(Vector2 vector) => vector.LengthSquared() > 1e-10f ? Vector2.Normalize(vector) : Vector2.Zero;
}

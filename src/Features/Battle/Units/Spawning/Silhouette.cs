using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>What a standing unit takes up of the picture.</summary>
/// <param name="Bar">Its health bar with the badges at its ends, which is drawn over all units.</param>
readonly record struct Silhouette(Vector2 Feet, Rect Body, Rect Face, Rect Bar)
{
    /// <param name="solidWidth">The share of the drawing's width that hides what is behind it.</param>
    public static Silhouette Of(Character character, Vector2 feet, float solidWidth, Rect bar)
    {
        var drawn = character.DrawnBounds;
        return new Silhouette(feet, Rect.Around(drawn.Center, drawn.Size with { X = drawn.Width * solidWidth }), character.FaceBounds, bar);
    }

    public Silhouette At(Vector2 feet) => new(feet, Moved(Body, feet), Moved(Face, feet), Moved(Bar, feet));

    /// <summary>As it is in a crowd of another scale.</summary>
    public Silhouette Resized(float from, float to)
    {
        var (body, bar) = (to / from, CrowdStage.BarScaleAt(to) / CrowdStage.BarScaleAt(from));
        return new Silhouette(Feet, Scaled(Body, body, body), Scaled(Face, body, body), Scaled(Bar, body, bar));
    }

    Rect Moved(Rect part, Vector2 feet) => new(part.Min + feet - Feet, part.Size);

    Rect Scaled(Rect part, float place, float size) => Rect.Around(Feet + (part.Center - Feet) * place, part.Size * size);
}

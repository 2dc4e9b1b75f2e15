namespace Brimvale.Features.Battle.HexCards;

/// <summary>A beam whose picture hangs one unit down from its origin. It is stretched from start to target, held, and gone.</summary>
public sealed class HexBeamVFX : Component
{
    public void PlayInstant(Vector2 startPosition, Vector2 targetPosition, float holdDuration, Action? onComplete = null) =>
        PlayAnimated(startPosition, targetPosition, growDuration: 0, holdDuration, onComplete);

    public void PlayAnimated(Vector2 startPosition, Vector2 targetPosition, float growDuration, float holdDuration,
        Action? onComplete = null)
    {
        var length = Transform.PointBeamAt(startPosition, targetPosition);
        if (growDuration > 0)
        {
            Transform.LocalScale = new Vector2(1, 0);
            Transform.ScaleTo(new Vector2(1, length), growDuration);
        }

        World.Tweens.Call(growDuration + holdDuration, () =>
        {
            onComplete?.Invoke();
            Object.Destroy();
        }).BoundTo(this);
    }
}

public static class HexBeams
{
    /// <summary>Puts a hanging beam at the start, turns its lower end to the target and stretches it; gives its length.</summary>
    public static float PointBeamAt(this Transform beam, Vector2 start, Vector2 target)
    {
        var length = Vector2.Distance(start, target);
        beam.Position = start;
        beam.Rotation = (target - start).Degrees() + 90;
        beam.Scale = new Vector2(1, length);
        return length;
    }
}

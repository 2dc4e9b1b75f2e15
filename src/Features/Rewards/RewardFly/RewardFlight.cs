using System.Collections;
using System.Numerics;

namespace Brimvale.Features.Rewards.Fly;

/// <summary>One icon of a batch: it bursts out, drifts until its turn comes, and flies to its target in a curve. On real time.</summary>
sealed class RewardFlight(Transform icon, Transform target, int index, int count, IRandom random)
{
    const float DriftDistance = 14;
    const float Bend = 90 * 1.35f;

    /// <summary>The seconds between two icons of the batch.</summary>
    float Step => count < 2 ? 0.06f : Math.Clamp(1.05f / (count - 1), 0.06f, 0.22f);

    float Pace => Math.Clamp(Step / 0.2f, 0.75f, 1.15f);

    public IEnumerator Fly(float spreadRadius, Action? onArrival)
    {
        var away = UnitOf(random.InsideUnitCircle());
        var burst = icon.Position + away * spreadRadius * random.Range(0.2f, 1);
        icon.Position += away * 0.2f * spreadRadius * random.Range(0.2f, 1);
        icon.LocalScale = Vector2.Zero;

        icon.MoveTo(burst, 0.12f * Pace).Eased(Ease.EaseOutQuad).InRealTime();
        yield return icon.ScaleTo(1.25f, 0.12f * Pace).Eased(Ease.EaseOutBack).InRealTime();
        icon.ScaleTo(1, 0.06f * Pace).Eased(Ease.EaseOutQuad).InRealTime();
        yield return icon.MoveTo(burst + away * DriftDistance, 0.06f * Pace + Step * index).Eased(Ease.EaseOutSine).InRealTime();
        yield return AlongTheCurve().Eased(Ease.EaseInCubic).InRealTime().BoundTo(icon.Object);
        yield return icon.ScaleTo(0.5f, 0.1f * Pace).Eased(Ease.EaseInBack).InRealTime();

        icon.Object.Destroy();
        icon.Object.World.Log.Guard(onArrival);
    }

    static Vector2 UnitOf(Vector2 way) => way.LengthSquared() > 0.001f ? Vector2.Normalize(way) : -Vector2.UnitY;

    // The target may move, or go; the bend fades on the way.
    Tween AlongTheCurve()
    {
        var start = icon.Position;
        var end = target.Position;
        var way = UnitOf(end - start);
        var side = Bend * random.Range(0.9f, 1.1f) * (random.Value() < 0.5f ? -1 : 1);
        var offset = way * random.Range(-10, 20) + new Vector2(-way.Y, way.X) * side;
        return icon.Object.World.Tweens.Over(0.65f * Pace, t =>
        {
            if (!target.Object.IsDestroyed) end = target.Position;
            var control = (start + end) / 2 + offset * (1 - t);
            icon.Position = Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);
        });
    }
}

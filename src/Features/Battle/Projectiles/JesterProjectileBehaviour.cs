/*
 * Replaces the flight of an auto attack with a looping throw that ends one unit above the aim
 * point, at a speed raised by the pace shared with the other juggled projectiles.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>A juggled projectile: every throw is a loop, and faster than the one before.</summary>
public sealed class JesterProjectileBehaviour : AutoAttackProjectileBehaviour
{
    const float VerticalThrowWidth = 0.01f;
    const float LoopWidth = 0.2f;

    JugglingPace _pace;

    void Construct(JugglingPace pace) => _pace = pace;

    protected override Tween CreateTravelToPositionTweener(Vector2 targetPos)
    {
        // Changes Speed itself, so a later flight of this projectile multiplies on top. A third
        // throw has the factor 1.4 and turns 4 into 5.6.
        Speed *= _pace.NextThrow();
        var (start, end) = (Transform.Position, targetPos + Vector2.UnitY);
        var height = FlightPath.ArcHeight(start, end, ParabolaHeight);
        // Straight up and down, a single top point would put the whole path on one line.
        var path = MathF.Abs(start.X - end.X) < VerticalThrowWidth
            ? new FlightPath(start, Above(0.45f, -LoopWidth), Above(0.55f, LoopWidth), end)
            : new FlightPath(start, Above(0.5f, 0), end);
        return Follow(path, path.Length / FactoredSpeed, Ease.Linear);

        Vector2 Above(float share, float aside) => Vector2.Lerp(start, end, share) + new Vector2(aside, height);
    }

    protected override void SpawnImpactParticles(Vector2 hitPosition)
    {
        // False for a deflected shot that comes back to a source of another type.
        if (Target?.UnitType == TargetType) base.SpawnImpactParticles(hitPosition);
        else DamageInstance.ImpactEffect = DamageInstance.ImpactSound = "";
    }
}

using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>Rude's arrow. It flies to its target on one of three arcs; a piercing one goes on until it has left the field.</summary>
public sealed class RudeAutoAttackProjectileBehaviour : AutoAttackProjectileBehaviour
{
    const float PierceHeight = 0.6f;
    const float BeyondEdge = 3;
    const float FlatDistance = 1;
    const float FullHeightDistance = 3.5f;

    /// <summary>An arrow that arrives more steeply than this would never reach the edge, and goes on level instead.</summary>
    const float LeastHeadway = 0.3f;

    /// <summary>The share of its way over which its last direction is measured.</summary>
    const float LastStep = 0.02f;

    /// <summary>Carries the trails and turns with the flight.</summary>
    public Transform ProjectileParticlesHolder;

    /// <summary>Degrees added to the holder's turn.</summary>
    float _offsetAngle = 45;

    // The height over the straight way, for a share of that way.
    Curve _defaultCurve;
    Curve _midCurve;
    Curve _highCurve;
    Curve _flatCurve;

    // The trails, inactive objects of the template.
    SceneObject _defaultCurveParticle;
    SceneObject _midCurveParticle;
    SceneObject _highCurveParticle;

    LevelBounds _levelBounds;
    int _numberOfCurrentProjectile;
    bool _fliesOn;
    Vector2 _heading;

    void Construct(LevelBounds levelBounds) => _levelBounds = levelBounds;

    public static float GetBallisticHeightMultiplierByDistance(float distance) =>
        Math.Clamp((distance - FlatDistance) / (FullHeightDistance - FlatDistance), 0, 1);

    /// <summary>Chooses arc and trail: 2 is the middle one, 3 the high one; later arrows fly low without a trail.</summary>
    public void SetProjectileParticles(int numberOfArrow)
    {
        _numberOfCurrentProjectile = numberOfArrow;
        (numberOfArrow switch { 1 => _defaultCurveParticle, 2 => _midCurveParticle, 3 => _highCurveParticle, _ => null })?.SetActive(true);
    }

    /// <summary>Flies through the place where the target stands and hits everyone on its way.</summary>
    public IEnumerator FireAtPositions(AttackableBehaviour target)
    {
        _fliesOn = true;
        return FireAtPosition(target.Transform.Position + new Vector2(0, PierceHeight), isPenetratingProjectile: true);
    }

    protected override IEnumerator TravelToPosition(Vector2 targetPos)
    {
        yield return base.TravelToPosition(targetPos);
        if (!_fliesOn || IsRedirected) yield break;

        var (side, bounds) = (TargetType == UnitType.Enemy ? 1 : -1, _levelBounds.LevelBoundsX);
        var heading = _heading.X * side < LeastHeadway ? new Vector2(side, 0) : _heading;
        var way = (side > 0 ? bounds.Max : bounds.Min) + side * BeyondEdge - Transform.Position.X;
        yield return TravelBallisticTrajectoryToPosition(Transform.Position + heading * way / heading.X, _flatCurve, invertCurve: true);
    }

    protected override Tween CreateTravelToPositionTweener(Vector2 targetPos) => TravelBallisticTrajectoryToPosition(
        targetPos, _numberOfCurrentProjectile switch { 3 => _highCurve, 2 => _midCurve, _ => _defaultCurve }, invertCurve: false);

    Tween TravelBallisticTrajectoryToPosition(Vector2 targetPos, Curve ease, bool invertCurve)
    {
        var from = Transform.Position;
        var distance = Vector2.Distance(from, targetPos);
        var height = GetBallisticHeightMultiplierByDistance(distance);
        return World.Tweens.Over(distance / FactoredSpeed, share =>
        {
            Transform.Position = At(share);
            _heading = (At(MathF.Max(share, LastStep)) - At(MathF.Max(share - LastStep, 0))).Normalized();
            PointAlong(_heading);
            ProjectileParticlesHolder.LocalRotation = _heading.Degrees() + _offsetAngle;
        }).Eased(Ease.Linear).BoundTo(this);

        Vector2 At(float share) => Vector2.Lerp(from, targetPos, share)
            + new Vector2(0, height * (invertCurve ? -ease.Evaluate(1 - share) : ease.Evaluate(share)));
    }
}

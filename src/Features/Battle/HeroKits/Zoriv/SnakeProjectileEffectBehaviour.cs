using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>On the look of a projectile: lets it wriggle from side to side on its way.</summary>
public sealed class SnakeProjectileEffectBehaviour : Component
{
    /// <summary>The strength of the wriggle over the flight, from 0 to 1.</summary>
    Curve _distanceInfluence = Curve.Parse("0 1, 1 1");

    float _amplitude = 0.5f;

    /// <summary>Radians a second.</summary>
    float _frequency = 1;

    float _phase;

    ProjectileBehaviour _projectile;
    Vector2 _startPosition;

    protected override void OnCreated()
    {
        _projectile = GetComponentInParent<ProjectileBehaviour>()!;
        _startPosition = _projectile.Transform.Position;
    }

    protected override void OnLateUpdate()
    {
        var way = _projectile.Direction;
        if (way == Vector2.Zero) return;

        var share = Vector2.Distance(_startPosition, _projectile.Transform.Position) / way.Length();
        var offset = _distanceInfluence.Evaluate(share) * _amplitude * (float)Math.Sin(Clock.Time * _frequency + _phase);
        Transform.LocalPosition = way.Normalized().Rotated(90) * offset;
    }
}

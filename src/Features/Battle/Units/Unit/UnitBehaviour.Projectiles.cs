using System.Diagnostics.CodeAnalysis;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.Units;

// What the unit's ranged auto attack tells of its projectiles.
public sealed partial class UnitBehaviour
{
    /// <summary>A projectile is ready to fly and may still be changed; carries the source of the modifier that granted its shot.</summary>
    [AllowNull] public Action<AutoAttackProjectileBehaviour, string> OnProjectileCreated = delegate { };

    [AllowNull] public Action<AutoAttackProjectileBehaviour> OnBeforeProjectileHit = delegate { };
    [AllowNull] public Action<AutoAttackProjectileBehaviour> OnProjectileHit = delegate { };

    public UnitProjectileAutoAttack? GetProjectileAttack() => _actions.OfType<UnitProjectileAutoAttack>().FirstOrDefault();

    /// <summary>The point of the world that lies so far forward and up from the body's feet, whatever its facing and size.</summary>
    public Vector2 GetPointOnBody(Vector2 forwardAndUp) =>
        Body.ToWorld(forwardAndUp with { X = BodyFacingAndScaleBehaviour.IsFacingRight ? forwardAndUp.X : -forwardAndUp.X });
}

using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

// Fired at a position, a projectile hits those whom its path has crossed since the last physics step.
public partial class ProjectileBehaviour
{
    const float ColliderLag = 0.6f;

    readonly List<AttackableBehaviour> _hitTargets = [];
    readonly List<AttackableBehaviour> _targetsToHit = [];
    bool _isSweeping;
    bool _isPenetrating;
    Vector2 _lastColliderPosition;
    Vector2 _lastBasePosition;

    /// <summary>Everyone it has hit on its path; nobody is hit twice.</summary>
    public IReadOnlyList<AttackableBehaviour> HitTargets => _hitTargets;

    /// <summary>The point on the ground below it, where units stand.</summary>
    Vector2 BasePosition => Transform.Position - GetOffsetFromUnitBase();

    public static Vector2 GetClosestPointOnVector(Vector2 lineStart, Vector2 lineEnd, Vector2 point)
    {
        var along = (lineEnd - lineStart).Normalized();
        return lineStart + along * Math.Clamp(Vector2.Dot(point - lineStart, along), 0, Vector2.Distance(lineStart, lineEnd));
    }

    /// <summary>A little behind the projectile, so that it is seen inside a body before it hits.</summary>
    public Vector2 GetPenetratingProjectileColliderPosition() =>
        BasePosition - (BasePosition - _lastBasePosition).Normalized() * (ColliderLag * HitRadius);

    public bool DidProjectileCollidedWithTarget(Vector2 projectileColliderPosition, Vector2 targetPosition) =>
        Vector2.Distance(GetClosestPointOnVector(_lastColliderPosition, projectileColliderPosition, targetPosition), targetPosition)
            < HitRadius;

    protected override void OnPhysicsStep() => FindTargetsToHitAndHitThem();

    protected virtual void FindAndHitTargetsOnProjectilePath(Vector2 projectileColliderPosition)
    {
        // Gathered first, because a hit changes the list of the living.
        _targetsToHit.Clear();
        foreach (var unit in _attackablesContainer.GetAttackablesByType(TargetType))
        {
            if (_hitTargets.Contains(unit) || !DidProjectileCollidedWithTarget(projectileColliderPosition, unit.Transform.Position))
                continue;

            _targetsToHit.Add(unit);
            if (_isPenetrating) continue;

            _isSweeping = false;
            _tweener?.Kill();
            break;
        }

        foreach (var unit in _targetsToHit)
        {
            if (!AttackableBehaviour.IsAlive(unit)) continue;

            Target = unit;
            _hitTargets.Add(unit);
            if (_isPenetrating) HitInPassing();
            else HitTarget(Transform.Position);
        }
    }

    // Resolving changes a hit, and what one victim's armour, crit or dodge made of it is nothing to the next.
    void HitInPassing()
    {
        var carried = DamageInstance;
        Data.DamageInstance = carried.CreateCopy();
        HitTarget(Transform.Position);
        Data.DamageInstance = carried;
    }

    void BeginSweep(bool isPenetrating)
    {
        _isSweeping = !IsRedirected;
        _isPenetrating = isPenetrating;
        _lastColliderPosition = _lastBasePosition = BasePosition;
    }

    /// <summary>Catches up on the path flown so far; call it before ending a flight early.</summary>
    public void FindTargetsToHitAndHitThem()
    {
        // Several physics steps may pass between two moves.
        if (!_isSweeping || BasePosition == _lastBasePosition) return;

        var collider = GetPenetratingProjectileColliderPosition();
        FindAndHitTargetsOnProjectilePath(collider);
        _lastColliderPosition = collider;
        _lastBasePosition = BasePosition;
    }
}

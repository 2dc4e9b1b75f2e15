/*
 * Creates one hidden arrow on the weapon and switches it on and off every frame. The attack's
 * start and finish events set a flag, and the arrow shows only while that flag is set and the
 * unit's animation is winding up.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>Shows an arrow ready on the weapon while an auto attack runs, each time until it is loosed.</summary>
public class PrepareProjectileBehaviour : Component
{
    UnitProjectileAutoAttack _unitProjectileAutoAttack;

    /// <summary>The place on the weapon, if it is not the unit's arrow anchor.</summary>
    SceneObject? _prepareAnimatedProjectileContainer;

    Template _animatedProjectilePrefab;

    protected SceneObject _animatedProjectile;

    IInstantiator _instantiator;
    bool _isAttacking;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected override void OnCreated() => SetWeaponPrepareAnimatedProjectile();

    protected override void OnEnabled()
    {
        _unitProjectileAutoAttack.OnAttackStart += OnPerformAttack;
        _unitProjectileAutoAttack.OnAttackFinished += OnAttackFinished;
    }

    protected override void OnDisabled()
    {
        _unitProjectileAutoAttack.OnAttackStart -= OnPerformAttack;
        _unitProjectileAutoAttack.OnAttackFinished -= OnAttackFinished;
    }

    /// <summary>
    /// An override has to call this, or the arrow stays hidden.
    /// </summary>
    protected virtual void OnPerformAttack() => _isAttacking = true;

    /// <summary>
    /// Checked each frame because the arrow is loosed before the attack finishes; a second wind-up
    /// in the same attack shows it again.
    /// </summary>
    protected override void OnLateUpdate() =>
        _animatedProjectile.SetActive(_isAttacking && _unitProjectileAutoAttack.Unit.Animation.IsWindingUp);

    void OnAttackFinished() => _isAttacking = false;

    void SetWeaponPrepareAnimatedProjectile()
    {
        // Without a container of its own, this needs a UnitAnimationBehaviour with an ArrowAnchor
        // above it and throws if either is missing.
        var place = _prepareAnimatedProjectileContainer ?? GetComponentInParent<UnitAnimationBehaviour>()!.ArrowAnchor!.Object;
        _animatedProjectile = _instantiator.Instantiate(_animatedProjectilePrefab, place, activate: false);
    }
}

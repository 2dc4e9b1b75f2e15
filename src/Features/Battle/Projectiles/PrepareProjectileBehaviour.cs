using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>Shows an arrow ready on the weapon while an auto attack runs.</summary>
public class PrepareProjectileBehaviour : Component
{
    UnitProjectileAutoAttack _unitProjectileAutoAttack;

    /// <summary>The place on the weapon.</summary>
    SceneObject _prepareAnimatedProjectileContainer;

    Template _animatedProjectilePrefab;

    protected SceneObject _animatedProjectile;

    IInstantiator _instantiator;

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

    protected virtual void OnPerformAttack() => _animatedProjectile.SetActive(true);

    void OnAttackFinished() => _animatedProjectile.SetActive(false);

    void SetWeaponPrepareAnimatedProjectile() =>
        _animatedProjectile = _instantiator.Instantiate(_animatedProjectilePrefab, _prepareAnimatedProjectileContainer, activate: false);
}

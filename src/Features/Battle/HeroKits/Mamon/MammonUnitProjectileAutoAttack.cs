/*
 * Joins the throw to the spins that follow it. The held sword is hidden when a projectile is
 * created; a hit then makes a MammonSwordSpinAttack, kept in _spinAttacks until it reports its
 * end. PerformAttack waits for that list to empty, and cleanup returns the sword to the hand.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>Mamon throws his sword, which spins wherever it arrives; the attack ends with the last spin.</summary>
public sealed class MammonUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    Template<MammonSwordSpinAttack> _spinAttackPrefab;
    MammonHeldSword _heldSword;

    IInstantiator _instantiator;
    readonly List<MammonSwordSpinAttack> _spinAttacks = [];

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnProjectileHit += OnProjectileHit;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return base.PerformAttack();
        while (_spinAttacks.Count > 0) yield return null;
    }

    protected override void OnAttackCleanup() => _heldSword.TakeBack();

    protected override AutoAttackProjectileBehaviour CreateProjectile(Vector2 spawnPosition)
    {
        _heldSword.LetGo();
        return base.CreateProjectile(spawnPosition);
    }

    void OnProjectileHit(AutoAttackProjectileBehaviour projectile)
    {
        var spinAmount = (float)Unit.GetStat(SA.MammonSwordSpinAmount);
        // The stat is a diameter: a size of 3 reaches 1.5 from the centre.
        var radius = (float)Unit.GetStat(SA.MammonSwordSpinSize) / 2;
        if (spinAmount <= 0 || radius <= 0) return;

        var spin = _instantiator.Instantiate(_spinAttackPrefab, projectile.Transform.Position, _projectilesContainer.Object);
        // A missing or destroyed target has no place to ask for, so the landing point less the
        // sword's offset is used.
        var hitPosition = projectile.Target is { IsDestroyed: false } target
            ? target.Transform.Position
            : projectile.Transform.Position - projectile.GetOffsetFromUnitBase();
        Unit.FlashCards(SA.MammonSwordSpinSize);
        _spinAttacks.Add(spin);
        // Attached before the start, so that the end cannot be missed.
        spin.OnSpinAttackFinished += () => _spinAttacks.Remove(spin);
        spin.StartSpinAttack(Unit, hitPosition, spinAmount, radius, projectile);
    }
}

/*
 * Fires a counted series of bullets, picking a random enemy anew for each. Shoot drives the
 * series, ShootTarget times one shot, and the bullet counter they share also decides which hand
 * fires. The magazine stats are not touched here.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>By chance Cass lets fly a hail of bullets, each at any enemy and for his whole attack. They cost him none of his own.</summary>
public sealed class CowboyBulletStormAttackAction : UnitBasicProjectileAttackAction, ISpawnPassiveIconOnUse
{
    string? _icon;
    UnitClip _offhandAttackAnimation;

    DamageInstance.Factory _damage;
    int _bulletsFiredCounter;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(DamageInstance.Factory damage) => _damage = damage;

    /// <summary>
    /// The chance is rolled on every call that passes the base check, so asking twice may give two
    /// answers.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.CowboyBulletStormChance));

    protected override IEnumerator Shoot()
    {
        Unit.FlashCards(SA.CowboyBulletStormChance);
        Unit.FlashCards(SA.CowboyBulletStormBulletsCount);
        var count = Unit.GetStat(SA.CowboyBulletStormBulletsCount);
        var enemies = _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType);
        // The enemy count is read again before each bullet, so the hail stops early once nobody is
        // left to pick.
        for (_bulletsFiredCounter = 0; _bulletsFiredCounter < count && enemies.Count > 0; _bulletsFiredCounter++)
        {
            yield return ShootTarget(World.Random.Pick(enemies));
        }
    }

    protected override IEnumerator ShootTarget(AttackableBehaviour target)
    {
        Unit.Animation.PlayToIdleAnimation(GetAttackAnimation(), isBonusAction: true, out var callbackTime, out _);
        yield return Wait.Seconds(callbackTime / 2);
        // The bullet runs as its own routine, so the next shot does not wait for it.
        StartRoutine(CreateProjectileAndFire(target));
    }

    /// <summary>
    /// Even counts use the offhand clip, odd ones the base clip: bullets 0, 1, 2 go offhand, base,
    /// offhand.
    /// </summary>
    protected override UnitClip GetAttackAnimation() => _bulletsFiredCounter % 2 == 0 ? _offhandAttackAnimation : base.GetAttackAnimation();

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour target) =>
        _damage.Create(Owner, target, Unit.GetAttack(), DamageTags.SkillDamageTag);
}

/*
 * Throws an extra flask that does no damage of its own and leaves the poison to RavenAutoAttack.
 * CanUse rolls the chance, and PerformAttack pauses before the base attack. ShootTarget grows a
 * held flask over her in time with the animation, swaps it for a real projectile, and applies the
 * doubled poison after the flight.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>By chance Raven brews a second, larger flask with twice the doses.</summary>
public sealed class RavenExtraStacksProjectile : UnitBasicProjectileAttackAction, ISpawnPassiveIconOnUse
{
    const float PauseBefore = 0.5f;

    /// <summary>
    /// Must be set before the first throw, since the stack count, radius and splash of this flask
    /// all come from it.
    /// </summary>
    public RavenAutoAttack RavenAutoAttackBehaviour;
    public string? Icon;

    /// <summary>The flask while it grows over her, an inactive object of the template.</summary>
    public Transform ProjectileTransform;

    public string? ChargeEffect;
    public string? ChargeSfx;

    DamageInstance.Factory _damageInstanceFactory;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => Icon;

    void Construct(DamageInstance.Factory damage, IAudioService audio) => (_damageInstanceFactory, _audio) = (damage, audio);

    public override bool CanUse() => base.CanUse() && World.Random.RollChance(Unit.GetStat(SA.RavenExtraStacksChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.RavenExtraStacksChance);
        yield return Wait.Seconds(PauseBefore);
        yield return base.PerformAttack();
    }

    /// <summary>
    /// The held flask is one lasting object that is shown and hidden, so an attack cut short while
    /// it grows would otherwise leave it hanging over her.
    /// </summary>
    protected override void OnAttackCleanup() => ProjectileTransform.Object.SetActive(false);

    protected override UnitClip GetAttackAnimation() => Unit.Animation.SpecialAttackAnimation;

    protected override IEnumerator ShootTarget(AttackableBehaviour target)
    {
        Target = target;
        Owner.PlayEffect(ChargeEffect);
        _audio.PlaySfx(ChargeSfx);
        // The time until the throw also sets how long the flask grows, so it reaches full size
        // just as the animation lets go.
        Unit.Animation.PlayToIdleAnimation(GetAttackAnimation(), isBonusAction: false, out var untilThrow, out _);
        ProjectileTransform.Object.SetActive(true);
        ProjectileTransform.Position = Unit.GetPointOnBody(ProjectileSpawnerPosition);
        // The last throw left it at full size, so it has to start from nothing again.
        ProjectileTransform.LocalScale = Vector2.Zero;
        yield return ProjectileTransform.ScaleTo(1, untilThrow).Eased(Ease.EaseOutBack);

        ProjectileTransform.Object.SetActive(false);
        // Waits for the projectile to finish, so the poison does not show before the flask
        // arrives.
        yield return CreateProjectileAndFire(target);

        // Here rather than when the attack has finished, which one that was cut short before the throw does too.
        RavenAutoAttackBehaviour.OnProjectileHit(target, doubleStacks: true);
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = _damageInstanceFactory.Create(Owner, target, 0, DamageTags.SkillDamageTag);
        hit.CanBeBlocked = false;
        return hit;
    }
}

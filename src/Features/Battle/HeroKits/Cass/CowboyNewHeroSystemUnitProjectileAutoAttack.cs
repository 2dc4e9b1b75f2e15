/*
 * Fires a burst at one target, moving to another when it dies. PerformAttack reloads first,
 * CowboyShootTarget loops over the shots, and PerformAttackInstance sends each bullet and takes it
 * from the magazine. Between shots AddIncrementalDamage raises attack and animation speed for the
 * rest of the burst. FinishBurst undoes both, whether the burst ran out or the attack was cut
 * short.
 */
using System.Collections;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>Cass fires both revolvers in turn until they are empty, each bullet harder and quicker than the one before.</summary>
public sealed partial class CowboyNewHeroSystemUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    /// <summary>
    /// Marks the modifiers of a burst, so that FinishBurst can remove them together and leave other
    /// changes to Attack alone.
    /// </summary>
    public const string IncrementalBulletDamageModifierSource = "Cowboy Incremental Bullet Damage";

    /// <summary>With enough reloads on the way a burst would never end by itself.</summary>
    const int LongestBurst = 40;

    /// <summary>
    /// In percent. At 100 no shot would ever use up a bullet.
    /// </summary>
    const int HighestChanceToKeepBullet = 90;
    const float SpeedPerBullet = 0.1f;
    const float EmbersPerBullet = 30;
    const float MostEmbers = 150;

    UnitClip _offhandRevolverAttackAnimation;

    /// <summary>Grows with every bullet of a burst.</summary>
    ParticleEmitter _bulletsIncrementalDamageFX;

    // Set during a burst.
    float? _startSpeed;

    protected override IEnumerator PerformAttack()
    {
        if (BulletsLeft < MagazineSize) yield return ReloadForTheTurn();
        yield return base.PerformAttack();
    }

    protected override IEnumerator Shoot()
    {
        if ((Target = GetTarget()) != null) yield return CowboyShootTarget();
    }

    protected override UnitClip GetAttackAnimation() =>
        ProjectileFiredCount % 2 == 0 ? _offhandRevolverAttackAnimation : base.GetAttackAnimation();

    protected override void OnAttackCleanup() => FinishBurst();

    IEnumerator CowboyShootTarget()
    {
        // Noted before the first shot, because FinishBurst restores this speed and does nothing
        // without it.
        _startSpeed = Unit.Animation.AnimationSpeed;
        // The first bullet flies without a look at the magazine and without the increment.
        yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: false);
        while (BulletsLeft > 0 && ProjectileFiredCount < LongestBurst)
        {
            if (!AttackableBehaviour.IsAlive(Target) && (Target = GetTarget()) == null) break;

            // Called before each further shot, so the modifiers pile up: the third bullet carries
            // two.
            AddIncrementalDamage(_startSpeed.Value);
            if (BetweenProjectilesBonusDelay > 0) yield return Wait.Seconds(BetweenProjectilesBonusDelay);
            yield return PlayAnimationAndFireProjectileOnCallback(isBonusAction: true);
        }

        FinishBurst();
    }

    // The bullet before may land, and kill, while he takes aim: then this one goes to the next enemy, or stays in its chamber.
    protected override void PerformAttackInstance()
    {
        // Returning here skips the cost as well as the shot.
        if (!AttackableBehaviour.IsAlive(Target) && (Target = GetTarget()) == null) return;

        base.PerformAttackInstance();
        var keeps = BigFloat.Min(Unit.GetStat(SA.CowboyAutoAttackChanceToNotSpendBullet), HighestChanceToKeepBullet);
        // The floor of zero matters for the first bullet, which may be fired from an empty
        // magazine.
        if (World.Random.RollPercent(keeps)) Unit.FlashCards(SA.CowboyAutoAttackChanceToNotSpendBullet);
        else BulletsLeft = Math.Max(BulletsLeft - 1, 0);
    }

    void AddIncrementalDamage(float startSpeed)
    {
        var increment = Unit.GetStat(SA.CowboyAutoAttackBulletDamageIncrement);
        // With no increment the speed and the embers stay as they are, too.
        if (increment <= 0) return;

        Unit.Stats.AddModifier(SA.Attack, increment, StatModType.PercentMult, IncrementalBulletDamageModifierSource);
        // Capped at twice the speed at the start: from 1 it grows by 0.1 a bullet and stops at 2
        // after ten.
        Unit.Animation.AnimationSpeed = MathF.Min(Unit.Animation.AnimationSpeed + SpeedPerBullet, 2 * startSpeed);
        Unit.FlashCards(SA.CowboyAutoAttackBulletDamageIncrement);

        var embers = _bulletsIncrementalDamageFX;
        embers.Transform.Position = GetSpawnPosition();
        // A count of 3 gives a rate of 90; from 5 on it stays at 150.
        embers.Rate = MathF.Min(EmbersPerBullet * ProjectileFiredCount, MostEmbers);
        if (!embers.IsPlaying) embers.Play();
    }

    void FinishBurst()
    {
        // Reached at the end of the loop and again from OnAttackCleanup. The first call clears the
        // field, so the second cannot set the speed back to an outdated value.
        if (_startSpeed is not { } speed) return;

        _startSpeed = null;
        Unit.Stats.RemoveAllModifiersFromSource(SA.Attack, IncrementalBulletDamageModifierSource);
        Unit.Animation.AnimationSpeed = speed;
        _bulletsIncrementalDamageFX.Stop();
    }
}

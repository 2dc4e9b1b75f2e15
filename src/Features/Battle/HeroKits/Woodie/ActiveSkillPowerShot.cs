/*
 * Turns the basic projectile attack into a charged shot with its own chance, clip and damage.
 * PerformAttack adds a pause before the inherited attack, and the overrides of ShootTarget,
 * GetAttackAnimation and CreateDamageInstance supply what differs.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Woodie;

/// <summary>By chance Woodie draws one great arrow and sends it at the nearest enemy.</summary>
public sealed class ActiveSkillPowerShot : UnitBasicProjectileAttackAction, ISpawnPassiveIconOnUse
{
    const float PauseBeforeCast = 0.5f;

    public string? Icon;

    /// <summary>The arrow that grows on the string, an inactive object of the template.</summary>
    public Transform? ArrowTransform;

    public string? ChargeEffect;
    public string? ChargeSFX;

    DamageInstance.Factory _damageInstanceFactory;
    IAudioService _audio;

    public UnitBehaviour IconSpawnerUnit => Unit;

    public string? PassiveSpawnIcon => Icon;

    void Construct(DamageInstance.Factory damage, IAudioService audio)
    {
        _damageInstanceFactory = damage;
        _audio = audio;
    }

    /// <summary>
    /// The roll comes last, so it is made only when the basic attack could be used.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.PowerShotChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.PowerShotChance);
        yield return Wait.Seconds(PauseBeforeCast);
        yield return base.PerformAttack();
    }

    protected override UnitClip GetAttackAnimation() => Unit.Animation.SpecialAttackAnimation;

    /// <summary>
    /// Draw waits out the clip's release and hides the arrow on the string before the real
    /// projectile is made, so the two don't show together.
    /// </summary>
    protected override IEnumerator ShootTarget(AttackableBehaviour target)
    {
        Owner.PlayEffect(ChargeEffect);
        _audio.PlaySfx(ChargeSFX);
        yield return Bow.Draw(Unit, GetAttackAnimation(), ArrowTransform);
        yield return CreateProjectileAndFire(target);
    }

    /// <summary>
    /// The damage scales with PowerShotDamage and is tagged as skill damage.
    /// </summary>
    protected override DamageInstance CreateDamageInstance(AttackableBehaviour target) =>
        _damageInstanceFactory.Create(Owner, target, Unit.AttackTimes(SA.PowerShotDamage), DamageTags.SkillDamageTag);

    /// <summary>
    /// Draw hides the arrow only if it runs to its end; this covers an attack cut short while
    /// drawing.
    /// </summary>
    protected override void OnAttackCleanup() => ArrowTransform?.Object.SetActive(false);
}

using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>By chance Mamon takes a share of every enemy's full health and heals by what he has taken.</summary>
public abstract class MammonDrainAction : CastSkillAction
{
    const float CastSeconds = 0.35f;
    const float RecoverSeconds = 0.65f;

    /// <summary>What it takes from a boss who resists such shares, in attacks.</summary>
    const int AttacksAgainstBoss = 5;

    public UnitClip StealLifeAttackAnimation;
    public string? StealLifeSfx;

    string? _castEffect;

    /// <summary>Played on each enemy; it flies to him.</summary>
    string _stealLifeFx;

    protected abstract StatAttribute Chance { get; }
    protected abstract BigFloat PercentTaken { get; }

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(Chance));

    protected override IEnumerator PerformAttack()
    {
        Unit.Animation.PlayUntilAction(StealLifeAttackAnimation);
        Owner.PlayEffect(_castEffect);
        Unit.FlashCards(Chance);
        yield return Wait.Seconds(CastSeconds);
        yield return ApplyFXAndStealLife();
        yield return Wait.Seconds(RecoverSeconds);
        yield return base.PerformAttack();
    }

    IEnumerator ApplyFXAndStealLife()
    {
        _audioService.PlaySfx(StealLifeSfx);
        foreach (var enemy in Enemies.ToArray())
        {
            var hit = CreateDamageInstance(enemy);
            enemy.PlayEffect(_stealLifeFx)?.FlyTo(Unit.Animation.Character.BodyPoint);
            hit.ResolveDamage();

            // Thorns may have felled him.
            if (!Owner.isDead) Owner.AddHealth(hit.Damage, showText: true, applyHealthEfficiency: true);
            yield return null;
        }
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var resists = target.GetStat(SA.BossStats.HighDamageReduction) > 0;
        var hit = CreateSkillHit(target, resists ? Unit.GetAttack() * AttacksAgainstBoss : target.GetMaxHealth() * PercentTaken / 100);
        hit.ImpactEffect = hit.ImpactSound = "";
        return hit;
    }
}

/*
 * Applies the finished damage or heal to the target, shows it, then lets the source profit.
 * ResolveApplyDamage comes first: lifesteal needs the final Damage and the late miss, and
 * ResolveTargetDeath needs to know whether the target died. A miss found here shows its text and
 * takes no health.
 */
namespace Brimvale.Features.Battle.Units;

// The steps that change health and tell of it.
public sealed partial class DamageInstance
{
    const float SmallestShownDamage = 0.0001f;
    const float DotNumberShift = 0.3f;

    public void ResolveApplyDamage()
    {
        // Below zero the hit is a heal: the target's before-damage hook and TakeDamage are
        // skipped.
        if (Damage < 0)
        {
            Target.AddHealth(-Damage, showText: false, applyHealthEfficiency: true);
            Target.SpawnHealParticles();
            ShowDamageText();
            return;
        }

        // Runs before the checks below, because it may still change the hit.
        Target.OnBeforeTakeDamage(this);
        if (TargetStat(SA.ImmuneToDamage) > 0) Damage = 0;
        if (!IsCrit && DamageSource?.GetStat(SA.OnlyCritDealDamage) > 0) Damage = 0;
        if (IsMissed)
        {
            ProcessMiss();
            return;
        }

        if (IsCrit) FlashCards(DamageSource, SA.CritChance);
        if (IsCrit) FlashCards(DamageSource, SA.CritDamage);
        Target.TakeDamage(this);
        ShowDamageText();
    }

    void ShowDamageText()
    {
        var position = Target.Transform.Position;
        var isEnemy = Target.UnitType == UnitType.Enemy;
        if (Damage < -1)
        {
            _factory.Numbers.ShowDNP_Number(-Damage, BattleColors.Heal, position, false, true, isEnemy, Target.InstanceId);
        }
        else if (Damage <= SmallestShownDamage)
        {
            if (CanBeBlocked) ShowText(_factory.Translations.BlockedTemplate, TextHeight, BattleColors.Plain);
        }
        else if (ShouldShowDamageText)
        {
            // Moves damage over time sideways, apart from the other numbers.
            if (ContainsDamageTag(Tags.DotDamageTag)) position.X += DotNumberShift;
            var color = IsCrit ? BattleColors.Critical : DamageColor;
            _factory.Numbers.ShowDNP_Number(Damage, color, position, IsCrit, false, isEnemy, Target.InstanceId);
        }
    }

    public void ResolveLifesteal()
    {
        // A listener may have turned the hit into a miss as late as the apply step.
        if (!CanLifesteal || IsMissed || !AttackableBehaviour.IsAlive(DamageSource)) return;

        if (TargetStat(SA.ImmuneToLifesteal) <= 0) StealLife(DamageSource);

        // A share of the source's maximum health, whatever the damage: 5 with 2000 health heals
        // 100. Immunity to lifesteal does not stop it.
        var healShare = DamageSource.GetStat(SA.HealOnDamage) / 100;
        if (healShare > 0) DamageSource.AddHealth(healShare * DamageSource.GetMaxHealth(), ShouldShowDamageText, true);
    }

    void StealLife(AttackableBehaviour thief)
    {
        var onCrit = IsCrit ? thief.GetStat(SA.LifeStealOnCrit) : 0;
        if (onCrit > 0) FlashCards(thief, SA.LifeStealOnCrit);

        // ExtraLifestealChance is already a share, the stats are percentages: 10 and 5 with an
        // extra 0.05 give 0.2, so 200 damage steals 40, or 20 under a reduction of 50.
        var share = (thief.GetStat(SA.LifeSteal) + onCrit) / 100 + ExtraLifestealChance;
        var amount = Damage * share * (1 - TargetStat(SA.LifestealReduction) / 100);
        if (amount <= 0) return;

        // The cards and the event wait for a heal that has an effect.
        if (thief.GetEffectiveHealAmount(amount) > 0)
        {
            FlashCards(thief, SA.LifeSteal);
            thief.OnLifeStolen(this);
        }

        thief.AddHealth(amount, ShouldShowDamageText, true);
    }

    public void ResolveTargetDeath()
    {
        if (DamageSource == null || !Target.isDead || Target.IsKillCredited) return;

        // Set before the source is told, so that a hit caused by the news cannot credit the same
        // kill again.
        Target.IsKillCredited = true;
        DamageSource.OnTargetKilled(Target);
    }
}

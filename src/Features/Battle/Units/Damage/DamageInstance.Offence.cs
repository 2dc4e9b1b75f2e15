/*
 * Settles instant kill, crit, miss and boosts, the steps before the target's defence. They talk to
 * each other through the hit's flags: an instant kill clears CanMiss, and a crit may do so too, so
 * both must come before ResolveMiss. Percentages are whole numbers, 25 meaning a quarter.
 */
namespace Brimvale.Features.Battle.Units;

// The steps that decide whether a hit lands and how hard.
public sealed partial class DamageInstance
{
    const float InstaKillShareOfHeroHealth = 0.25f;
    /// <summary>
    /// Below 100, so that a chance of 100 beats the highest roll.
    /// </summary>
    const float HighestCritRoll = 99.95f;
    const int MaxEvasion = 90;
    const float HeadshotTextHeight = 1.5f;

    public void ResolveInstaKill()
    {
        if (!CanInstantKill || Target.IsBoss || TargetStat(SA.BossStats.HighDamageReduction) > 0) return;
        if (!_factory.Random.RollPercent(SourceStat(SA.InstaKillChance))) return;

        ShowText(_factory.Translations.HeadshotTemplate, HeadshotTextHeight, BattleColors.Critical);
        ShouldShowDamageText = false;
        IsInstaKill = true;

        // The killed would still dodge, and nobody would hear of the kill.
        CanMiss = false;
        if (TargetStat(SA.IsHero) <= 0)
        {
            // The later steps still run, which lets ResolveTargetDeath credit the kill.
            Target.Die(true);
            return;
        }

        CanCrit = false;
        // A hero is not killed outright: the hit ignores Defense and gains a quarter of the hero's
        // health, 250 for 1000.
        IgnoreArmorPercentage = 100;
        Damage += TargetStat(SA.Health) * InstaKillShareOfHeroHealth;
    }

    public void ResolveCrit()
    {
        if (CanCrit && !IsCrit && ContainsDamageTag(Tags.NormalDamageTag)) RollCrit();
        // Also covers hits that were made critical before this step and so skipped the roll.
        if (IsCrit && SourceStat(SA.CritCantMiss) > 0) CanMiss = false;
    }

    void RollCrit()
    {
        // Cleared at once, so that a hit rolls for its crit no more than once.
        CanCrit = false;
        var chance = SourceStat(SA.CritChance) + ExtraCritChance - TargetStat(SA.CritChanceReduction);
        IsCrit = _factory.Random.Range(0f, HighestCritRoll) < chance || WillBeCrit;
        // Crit damage 50 against a reduction of 20 leaves 30, which turns 200 damage into 260.
        if (IsCrit) Raise(SourceStat(SA.CritDamage) + ExtraCritDamage - TargetStat(SA.CritDamageReduction));
    }

    public bool ResolveMiss()
    {
        // A hit already marked as missed skips the rolls, but counts here only while CanMiss
        // holds.
        if (!CanMiss || (!IsMissed && ProcessIsHit())) return false;

        ProcessMiss();
        return true;
    }

    bool ProcessIsHit()
    {
        // Returns before the dodge is looked at, so such a hit does not use it up.
        if (SourceStat(SA.CantMiss) > 0) return true;

        var blinded = TargetStat(SA.BlindedStatus) > 0;
        var dodged = TargetStat(SA.DodgeNextAttack) > 0;
        if (dodged)
        {
            FlashCards(Target, SA.DodgeNextAttack);
            Target.StatsContainer.GetStat(SA.DodgeNextAttack).RemoveAllModifiers();
        }

        // Evasion 120 counts as 90: rolls 0 to 89 evade, 90 to 99 do not.
        var evaded = _factory.Random.RollPercent(BigFloat.Min(TargetStat(SA.Evasion), MaxEvasion));
        if (evaded) FlashCards(Target, SA.Evasion);

        // Rolled even after a dodge or an evasion, so the cards of several causes may flash for
        // one miss.
        var accurate = _factory.Random.RollPercent(SourceStat(SA.Accuracy) - SourceStat(SA.AccuracyReduction));
        if (!accurate) FlashCards(DamageSource, SA.AccuracyReduction);

        return accurate && !blinded && !dodged && !evaded;
    }

    void ProcessMiss()
    {
        ShowText(_factory.Translations.MissTemplate, TextHeight, BattleColors.Notice);
        IsMissed = true;
        Target.OnEvade(this);
    }

    public void ResolveDamageBoost()
    {
        if (TargetStat(SA.SwordAttack) > 0) RaiseBy(SourceStat(SA.DamageBoostAgainstMelee));
        if (Target.IsBoss) RaiseBy(SourceStat(SA.BoostDamageAgainstBoss));
        if (CanBonusDamageToRooted && TargetStat(SA.IsRooted) > 0) Damage *= 1 + SourceStat(SA.BonusDamageToRootedUnit) / 100;
        if (!CanBeBoosted) return;

        // NormalDamage is a bonus (0 changes nothing), SkillDamage a multiplier (100 changes nothing).
        if (ContainsDamageTag(Tags.NormalDamageTag)) Raise(SourceStat(SA.NormalDamage));
        if (ContainsDamageTag(Tags.SkillDamageTag)) Damage *= SourceStat(SA.SkillDamage) / 100;
        // Keeps a second pass from applying the tag bonuses again.
        CanBeBoosted = false;
    }

    /// <summary>A bonus that only attacks have. A flask without damage of its own hands it on to its poison.</summary>
    public void Raise(BigFloat percent)
    {
        Damage *= 1 + percent / 100;
        Strength *= 1 + percent / 100;
    }

    /// <summary>
    /// Unlike Raise, ignores zero and negative bonuses and leaves Strength alone.
    /// </summary>
    void RaiseBy(BigFloat percent)
    {
        if (percent > 0) Damage *= 1 + percent / 100;
    }
}

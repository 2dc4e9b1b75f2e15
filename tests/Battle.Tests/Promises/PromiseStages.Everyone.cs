/*
 * Assigns stages to stats such as crit, evasion, healing, low-health boosts and arrow patterns.
 * Some entries give only settings, some read the hits recorded over their rounds, and many with
 * Rounds: 0 strike, kill or take turns inside the reading itself. Those readings lean on the
 * helpers of this class, which act on the table first and then turn the outcome into a number.
 * Because acting changes health, stats and recorded hits, the order of steps inside a reading is
 * part of the measurement.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// LifeArrowRate takes each heal as 0.02 of health: 24 strikes and a share risen from 0.3 to
    /// 0.38 give 24 / 0.08 * 0.02 = 6. CrowdShotRate sums strikes from the first raised turn up to
    /// the second, then takes off what the first has above three: turns 1, 1, 4, 1, 1, 4 give 4 + 1
    /// + 1 - 1 = 5. LuckyDanceRate is the gap between the last two misses of forty blows, so misses
    /// at 34 and 39 read as 5. Both rates read 0 when two such events are not found.
    /// </summary>
    static Dictionary<string, PromiseStage> Everyone => new()
    {
        ["CritChance"] = new(table => Strikes(table).Average(hit => hit.IsCrit ? 1 : 0), Calm),
        ["CritDamage"] = new(table => (double)Crit(table).Damage / 1000, Rounds: 0),
        ["SkillDamage"] = new(Stats: "PowerShotChance 100", Hero: Shooter),
        ["Evasion"] = new(Dodged, Calm, Rounds: 0, Noise: 0.03, Hero: "Yasuhiro"),
        ["DamageReduction"] = Struck,
        ["MeleeDefence"] = Struck,
        ["RangedDefence"] = Struck,
        ["BossDamageReduction"] = Struck,
        ["BoostDamageAgainstBoss"] = new(Enemies: "IsBoss 1"),
        ["Health"] = new(table => (double)table.Hero.GetMaxHealth(), Rounds: 0),
        ["Defense"] = new(table => (double)table.Hero.GetStat(SA.Defense), Rounds: 0),
        ["LifeSteal"] = new(table => Healed(table, () => Hit(table, table.Hero, Foe(table)), of: 1000), Rounds: 0, Health: 0.3f),
        ["LifeStealOnCrit"] = new(table => Healed(table, () => Crit(table), of: 1500), Rounds: 0, Health: 0.3f),
        ["HealOnWaveStart"] = new(HealthShare, Rounds: 0, Health: 0.3f),
        ["Heal"] = new(HealthShare, Rounds: 0, Health: 0.3f),
        ["HealEfficiency"] = new(table => Healed(table, () => table.Hero.GetAttackable().AddHealth(1000, false, true), of: 1000),
            Rounds: 0, Health: 0.3f),
        ["ExtraHeal"] = new(table => Healed(table, () => table.Hero.GetAttackable().AddHealth(1000, false, true), of: 1000), Rounds: 0,
            Health: 0.3f),
        ["ExtraBalls"] = new(table => table.Skills.ExperienceBalls, Rounds: 0),
        ["AttackBoostAfterKill"] = new(table => AttackAfter(table, () => Kill(table)), Rounds: 0),
        ["AttackBoostAfterTurn"] = new(table => AttackAfter(table, () => table.Arena.Turn(table.Hero)), Rounds: 0),
        ["AttackBoostNextRound"] = new(table => AttackAfter(table, () => { }), Rounds: 0),
        ["LowHPBoostDamage"] = new(Health: 0.3f),
        ["LowHPBoostDefense"] = new(table => (double)table.Hero.GetStat(SA.Defense), Rounds: 0, Health: 0.3f),
        ["LowHPBoostHPPercent"] = new(table => HealthAtWhich(table, SA.Attack), Calm, Rounds: 0, Noise: 0.011),
        ["LowHPBoostDefenseHPPercent"] = new(table => HealthAtWhich(table, SA.Defense), Rounds: 0, Noise: 0.011),
        ["SurvivorInstinctAdditionalHp"] = new(table => { Kill(table); return (double)table.Hero.GetMaxHealth() / 1000000; }, Rounds: 0),
        ["HealthLostDamageOnWaveStart"] = new(table => table.Arena.Hits.Sum(hit => (double)hit.Damage) / 700000, Rounds: 0, Count: 1,
            Health: 0.3f),
        ["CounterAttackChance"] = new(Stats: Calm, Kind: "melee-enemy", Count: 1),
        ["ReturnDamage"] = new(table => SentBack(table, table.Hero), Rounds: 0),
        ["LuckyDanceHealRatio"] = new(table => Healed(table, () => Repeat(12, () => Hit(table, Foe(table), table.Hero, 0)), of: 1000000)
            / Suffered(table).Count(hit => hit.IsMissed), Rounds: 0, Health: 0.3f),
        ["LuckyDanceRate"] = new(table => Enumerable.Range(0, 40).Where(_ => Hit(table, Foe(table), table.Hero, 1).IsMissed)
            .TakeLast(2).ToList()
            is [var last, var next] ? next - last : 0, "Evasion 0", Rounds: 0),
        ["ExtraMultiAttackChanceOnReceiveDamage"] = new(table => ChanceAfter(table, SA.MultiAttackChance,
            () => Hit(table, Foe(table), table.Hero)), Rounds: 0),
        ["ExtraMultiAttackChanceOnWaveEnd"] = new(table => ChanceAfter(table, SA.MultiAttackChance, () => { }), Rounds: 0),
        ["CrowdPleaserAdditionalCritPerEnemy"] = new(table => ChanceAfter(table, SA.CritChance, () => { }), IsChance: false, Rounds: 0,
            Count: 1),
        ["CritAndRunAdditionalEvasionChance"] = new(table => ChanceAfter(table, SA.Evasion, () => Crit(table)), IsChance: false,
            Rounds: 0),
        ["IntroBalletAdditionalEvasionChance"] = new(table => ChanceAfter(table, SA.Evasion, () => { }), IsChance: false, Rounds: 0),
        ["LastStandAdditionalCritPerStep"] = new(table => ChanceAfter(table, SA.CritChance,
            () => Hit(table, Foe(table), table.Hero)) / 7, IsChance: false, Rounds: 0, Health: 0.25f),
        ["LastStandHpStep"] = new(table => 1 - HealthAtWhich(table, SA.CritChance), Rounds: 0, Noise: 0.011),
        ["LowHPEvasionFromRogueTalent"] = new(table => ChanceAfter(table, SA.Evasion, () => table.Arena.Hit(null, table.Hero, 1)),
            IsChance: false, Rounds: 0, Health: 0.3f),
        ["FindWeaknessMaxAdditionalDamage"] = new(table => (double)Hit(table, table.Hero, Foe(table)).Damage, Rounds: 0, Before: Near),
        ["FindWeaknessMaxAdditionalCrit"] = new(table => ChanceAfter(table, SA.CritChance, () => Hit(table, table.Hero, Foe(table))),
            IsChance: false, Rounds: 0, Before: Near),
        ["CounterAttackOnEvade"] = new(table => PromiseStage.Flashes(table) / Math.Max(1.0, Suffered(table).Count(hit => hit.IsMissed)),
            Calm + ",Evasion 90", Kind: "melee-enemy", Count: 1, IsChance: true),
        ["HeavyReloadTurnRate"] = new(Period, Archer, Rounds: 0, Hero: Shooter),
        ["HeavyReloadAdditionalProjectileCount"] = new(Peak, Archer, Rounds: 0, Hero: Shooter, Count: 1),
        ["CarefulPlanAdditionalProjectileCount"] = new(ShotsAfterDodge, Archer + ",RudeMultipleArrowCount 1", Rounds: 0, Count: 1,
            Hero: Shooter),
        ["DeadlyTangoAdditionalProjectileCount"] = new(ShotsAfterDodge, Archer, Rounds: 0, Count: 1, Hero: Shooter),
        ["SharpInstinctRate"] = new(EveryCrit, Archer + ",CritChance -100", Count: 1, Rounds: 24, Hero: Shooter),
        ["StrongBowRate"] = new(EveryCrit, Archer + ",CritChance -100", Count: 1, Rounds: 24),
        ["ExplosiveArrowRate"] = new(table => Strikes(table).Count() / (double)Strikes(table).Count(hit => hit.Damage > 1050), Archer,
            Count: 1, Rounds: 30),
        ["ExplosiveArrowExplodeDamage"] = new(table => Strikes(table).Max(hit => (double)hit.Damage) / 1000, Archer, Count: 1,
            Rounds: 10),
        ["LifeArrowRate"] = new(table => Strikes(table).Count() / (HealthShare(table) - 0.3) * 0.02, Archer, Count: 1, Rounds: 24,
            Health: 0.3f, Noise: 0.1),
        ["LifeArrowHealRatio"] = new(table => (HealthShare(table) - 0.3) / 4, Archer, Count: 1, Rounds: 24, Health: 0.3f),
        ["CrowdShotRate"] = new(table => Turns(table) is var turns && turns.Index().Where(turn => turn.Item > 1).ToList() is [var first,
            var second, ..]
            ? turns[first.Index..second.Index].Sum() - (first.Item - 3) : 0, Archer, Rounds: 0),
        ["CrowdShotExtraTargetCount"] = new(Peak, Archer, Rounds: 0),
        ["GatlingBowRate"] = new(Period, Archer, Rounds: 0),
        ["GatlingBowExtraProjectileCount"] = new(Peak, Archer, Rounds: 0, Count: 1),

        ["IntroBalletHitCount"] = new(table => HitsUntil(table, () =>
        {
            // The blow comes before the look at evasion, so the hit that uses up the bonus is
            // counted too: evasion still at 10 after four hits and at 0 after the fifth reads as
            // 5. Testing first would shift the count by one.
            Hit(table, Foe(table), table.Hero);
            // True ends the count. Should evasion stay at 9 or more through 99 hits, HitsUntil
            // throws instead of returning a number, so a bonus that does not wear off shows up as
            // an exception and not as a large reading.
            return table.Hero.GetStat(SA.Evasion) < 9;
        }), Rounds: 0),
        ["ProjectileCount"] = new(table => Strikes(table).Count(), OnlyStrikes, Count: 1, Rounds: 1),
        ["ChainCount"] = new(table => Strikes(table).Select(hit => hit.Target).Distinct().Count(), OnlyStrikes, Rounds: 1),
    };
}

/*
 * Sets up stages for stats that trigger on kills, hits, dodges, turns and wave ends. Chance
 * entries repeat the trigger through Groups, which gives the share of twenty waves in which it
 * worked, while the matching amount entries force the chance to 100 and trigger once. Other
 * entries search for a threshold by counting hits or by stepping health down or up.
 */
namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// ArmorPenetration turns the damage of a 1000 blow into 2 - 1000 / damage: 800 gives 2 - 1.25
    /// = 0.75, 500 gives 0 and 1000 gives 1. The healing chances start at a health share of 0.1,
    /// which leaves room for many heals in a row. Ball entries divide by their twenty kills, so 25
    /// balls read as 1.25.
    /// </summary>
    static Dictionary<string, PromiseStage> Gear => new()
    {
        ["AlmsKills"] = new(table => HitsUntil(table, () => Healed(table, () => Kill(table), of: 1) > 0), Rounds: 0, Health: 0.3f,
            IsWhole: true),
        ["AlmsHeal"] = new(table => Healed(table, () => Repeat(30, () => Kill(table)), of: 1000000), Rounds: 0, Health: 0.3f),
        ["WaveHealChance"] = new(table => Groups(table, () => Healed(table, table.Arena.Events.OnEndWaveBattle, of: 1) > 0), Rounds: 0,
            Health: 0.1f),
        ["WaveHeal"] = new(table => Healed(table, table.Arena.Events.OnEndWaveBattle, of: 1000000), "GearStats.WaveHealChance 100",
            Rounds: 0, Health: 0.3f),
        ["CallusDefence"] = new(table =>
        {
            // Fifteen hits come first so that the defence they build up is there when it is read.
            Repeat(15, () => Hit(table, Foe(table), table.Hero));
            // Two points of defence count as one: a stat of 10 reads as 5.
            return (double)table.Hero.GetStat(SA.Defense) / 2;
        }, Calm, Rounds: 0),
        ["CallusHits"] = new(table => HitsUntil(table, () => Hit(table, Foe(table),
            table.Hero).IsMissed || table.Hero.GetStat(SA.Defense) > 2.01), Calm, Rounds: 0, IsWhole: true),
        ["FirstHitHeal"] = new(table => Healed(table, () => Hit(table, Foe(table), table.Hero), of: 1000), Calm, Rounds: 0, Health: 0.3f,
            IsWhole: true),
        ["CritDamagePerTurn"] = new(table => CritDamageAfter(table, () => table.Arena.Turn(table.Hero, times: 2)), Rounds: 0),
        ["KillCritDamage"] = new(table => CritDamageAfter(table, () => Kill(table)), "GearStats.KillCritChance 100", Rounds: 0),
        ["KillCritChance"] = new(table => Groups(table, () => Rises(table, SA.CritDamage, () => Kill(table))), Rounds: 0),
        ["WaveCritDamage"] = new(table => CritDamageAfter(table, table.Arena.Events.OnEndWaveBattle), "GearStats.WaveCritChance 100",
            Rounds: 0),
        ["WaveCritChance"] = new(table => Groups(table, () => Rises(table, SA.CritDamage, table.Arena.Events.OnEndWaveBattle)),
            Rounds: 0),
        ["CritHealChance"] = new(table => Groups(table, () => Healed(table, () => Crit(table), of: 1) > 0), Rounds: 0, Health: 0.1f),
        ["CritHeal"] = new(table => Healed(table, () => Crit(table), of: 1000000), "GearStats.CritHealChance 100", Rounds: 0,
            Health: 0.3f),
        ["CritPerDodge"] = new(table => ChanceAfter(table, SA.CritChance, () => Dodge(table)), IsChance: false, Rounds: 0),
        ["VolleyTurns"] = new(Period, Archer, Rounds: 0, Hero: Shooter, IsWhole: true),
        ["VolleyShots"] = new(Peak, Archer, Rounds: 0, Hero: Shooter, Count: 1),
        ["SGradeCollectorBootsEpicBallsChance"] = new(table => Balls(table, "", 20) / 20, Rounds: 0),
        ["XPBoost"] = new(table => Balls(table, "", 20) / 20, Rounds: 0),
        ["EliteEnemyAdditionalBallsAmount"] = new(table => Balls(table, ",IsElite 1", 1), Rounds: 0),
        ["FreshEnemyHealth"] = new(table => LowestHealth(table, Foe(table)), Rounds: 0, IsWhole: true, Noise: 0.011),
        ["OpenerHealth"] = new(table => LowestHealth(table, table.Hero), Rounds: 0, IsWhole: true, Noise: 0.011),
        ["BossOpenerDamage"] = new(Enemies: "IsBoss 1"),
        ["AttackPerCard"] = new(table =>
        {
            // The attack has to be kept before the card is picked, since the pick may change it at
            // once.
            var before = table.Hero.GetAttack();
            // This pick is the one step between the two attack values, so the ratio shows what a
            // single card adds.
            table.Pick("cm_blood");
            // A ratio, not a difference: 1000 rising to 1050 reads as 1.05, and no effect reads as
            // 1.
            return (double)(table.Hero.GetAttack() / before);
        }, Rounds: 0),
        ["ArmorPenetration"] = new(table => 2 - 1000 / (double)Hit(table, table.Hero, Foe(table)).Damage, Rounds: 0, Enemies: Armoured),
        ["ChanceToPierceArmor"] = new(table => Groups(table, () => Hit(table, table.Hero, Foe(table)).Damage > 990), Rounds: 0,
            Enemies: Armoured),
        ["KillAttackMax"] = new(table => AttackAfter(table, () => Repeat(60, () => Kill(table))), Rounds: 0, IsWhole: false),
        ["SecondWindHeal"] = new(table => Healed(table, () => Hit(table, Foe(table), table.Hero, 0), of: 1000000), Rounds: 0,
            Health: 0.2f),
        ["SecondWindHealth"] = new(table => HealedAt(table), Rounds: 0, IsWhole: true, Noise: 0.011),
        ["TemperAttack"] = new(table => AttackAfter(table, () => Hit(table, Foe(table), table.Hero, 1)), Calm, Rounds: 0, Health: 0.3f),
        ["TemperHealth"] = new(table => HealthAtWhich(table, SA.Attack), Calm, Rounds: 0, IsWhole: true, Noise: 0.011),
        ["ExtraLifeFromDefenderSetHealthPercent"] = new(NextLife, Rounds: 0, IsWhole: true),
    };
}

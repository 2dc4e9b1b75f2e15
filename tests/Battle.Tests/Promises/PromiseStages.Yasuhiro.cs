/*
 * Measures the samurai's combos, parries, counters and finishers. Most stages start from Calm,
 * which switches off the chances that would add strikes, and append the one under test. Those
 * about being attacked ask for a single melee or ranged enemy and look at the hits suffered or the
 * skills that answer them.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Chances are shares of events: 3 ripostes to 10 hits suffered give 0.3. The reflected damage
    /// is divided by 400 because the enemy is made with Attack 400, so the two numbers must change
    /// together; 600 damage then reads as 1.5.
    /// </summary>
    static Dictionary<string, PromiseStage> Yasuhiro => new()
    {
        ["SamuraiChanceToPerformDoubleAttack"] = new(table => Combos(table, 2), Calm),
        ["SamuraiChanceToPerformTripleAttack"] = new(table => Combos(table, 3), Calm),
        ["SamuraiChanceToPerformQuadAttack"] = new(table => Combos(table, 4), Calm),
        ["SamuraiChanceToPerformPentAttack"] = new(table => Combos(table, 5), Calm, IsChance: true),
        ["SamuraiBlinkAmount"] = new(table => Strikes(table).Count(), Calm, Rounds: 1),
        ["SamuraiSuccessiveAttackDamageIncrease"] = new(Stats: Calm + ",SamuraiChanceToPerformDoubleAttack 100"),
        ["SamuraiChanceToBlockAttack"] = new(table => Suffered(table).Average(hit => hit.IsParried ? 1 : 0), Calm, Kind: "melee-enemy",
            Count: 1),
        ["SamuraiChanceToCounterAttack"] = new(table => Said("battle.riposte")(table) / Suffered(table).Count(), Calm,
            Kind: "melee-enemy", Count: 1),
        ["SamuraiCounterAttackProjectileAmount"] = new(table => Skills(table).Count(), Calm + ",SamuraiChanceToCounterAttack 100",
            Kind: "ranged-enemy", Count: 1, Rounds: 1),
        ["SamuraiExplosiveKunaiDamage"] = new(table => Skills(table).Min(hit => (double)hit.Damage) / 1000,
            Calm + ",SamuraiChanceToCounterAttack 100", Kind: "ranged-enemy", Count: 1, Rounds: 1, IsWhole: true),
        ["SamuraiReflectProjectileOnParryAttackDamageMultiplier"] = new(table => Damage(Skills(table)) / 400,
            Calm + ",SamuraiChanceToBlockAttack 100", "Attack 400", "ranged-enemy", Count: 1, Rounds: 1),
        ["SamuraiDefensivePoseChance"] = new(Stats: Calm, Kind: "melee-enemy", Count: 1),
        ["SamuraiChargeAttackPerHit"] = new(table => AttackAfter(table, () => Hit(table, Foe(table), table.Hero)), Calm, Rounds: 0),
        ["SamuraiDeathMarkUltraCritChance"] = new(table => Strikes(table).Average(hit => hit.Damage > 2000 ? 1 : 0), Calm,
            IsChance: true, Count: 1),
        ["SamuraiDeathMarkLifeStealPercent"] = new(table =>
        {
            // A round has already been fought, and its hits would swell the damage that the
            // healing of the next turn is divided by.
            table.Arena.Hits.Clear();
            // The turn runs inside this call, so the strikes can be summed only after it. The heal
            // stays in plain points, as the division below makes the share: 50 healed for 500
            // dealt is 0.1. The hero starts at 0.3 of his health to have room for healing.
            var healed = Healed(table, () => table.Arena.Turn(table.Hero), of: 1);
            return healed / Damage(Strikes(table));
        }, Calm, Count: 1, Rounds: 1, Health: 0.3f),
        ["SamuraiSpiritJumpAmount"] = new(table => Skills(table).Count() / 2.0, Calm + ",SamuraiSpirit 100", Rounds: 1),
        ["SamuraiFinisherKillEnemyBelowHPPercent"] = new(FinishedAt, Rounds: 0, Noise: 0.011),
        ["SamuraiLifeStealOnCriticalKillPercentage"] = new(table => Healed(table,
            () => table.Arena.Hit(table.Hero, table.Arena.Enemy("Health 1"), 1000,
            hit => hit.WillBeCrit = true), of: 1500), Rounds: 0, Health: 0.3f),
    };
}

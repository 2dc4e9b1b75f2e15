/*
 * Tells how the numbers of Rexx's bears and skills are measured, keyed by the last part of the
 * stat's id. A stage may give a function that reads the result from the battle table, and stats
 * that fix the chances which would blur it. The property builds a new dictionary at each read;
 * ByStat merges it with the other heroes' stages, so no key here may occur in theirs.
 */
using Brimvale.Features.Battle.HeroKits.Rexx;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// The crit chance leaves out hits whose source is the hero, so 3 crits in 20 of the remaining
    /// hits read as 0.15.
    /// </summary>
    static Dictionary<string, PromiseStage> Rexx => new()
    {
        ["RexxBearHealth"] = Companions,
        ["RexxBearDamage"] = new(table => Mean(table, SA.Attack), Rounds: 0),
        ["RexxBearAutoAttackSplashDamage"] = new(Mauled, "RexxBearCritChance 0,RexxWildRoarChance 0", Rounds: 1),
        ["RexxBearBleedDamage"] = new(Bled, "RexxBearCritChance 0,RexxWildRoarChance 0", Rounds: 1, Count: 1),
        ["RexxBearLowHPBoostDamage"] = new(Before: table => WoundCompanions(table, 0.2f),
            Stats: "RexxBearCritChance 0,RexxWildRoarChance 0"),
        ["RexxBearLowHPBoostHPPercent"] = new(table => Enumerable.Range(1, 99).Select(left => left / 100.0).TakeWhile(left =>
        {
            // Health climbs in steps of 1% until the multiplier is no longer above 1, so the last
            // share kept is the highest that still has the boost, or 0 if 1% has none. The noise
            // of 0.011 covers one step.
            Companion(table).SetStat(SA.CurrentHealth, Companion(table).GetMaxHealth() * (float)left);
            return Companion(table).GetComponentInChildren<BearAutoAttackAction>()!.LowHealthMultiplier > 1;
        }).LastOrDefault(), Rounds: 0, Noise: 0.011),
        ["RexxBearHealPerBleedStack"] = new(table =>
        {
            // The subtraction below relies on this 0.3: a bear at 0.36 after the turn, with 3
            // stacks on the foe, gives 0.06 / 3 = 0.02 per stack.
            WoundCompanions(table, 0.3f);
            table.Arena.Turn(table.Hero);
            return ((double)(Companion(table).GetCurrentHealth() / Companion(table).GetMaxHealth()) - 0.3) / Stacks(Foe(table));
        }, "RexxBearBleedDamage 20,RexxWildRoarChance 0", Rounds: 0, Count: 1),
        ["RexxCallOfTheBeastChance"] = new(table => EachTurn(table, table.Hero.UnitEffectsBehaviour.RemoveAllEffects), Rounds: 0),
        ["RexxBearCount"] = new(table => table.Arena.CompanionsOf(table.Hero).Count, Rounds: 1),
        ["RexxBearCritChance"] = new(table => table.Arena.Hits.Where(hit => hit.Source != table.Hero.GetAttackable())
            .Average(hit => hit.IsCrit ? 1 : 0), "RexxWildRoarChance 0", IsChance: true, Rounds: 9),
        ["RexxWildRoarDamage"] = new(Stats: "RexxWildRoarChance 100,RexxBearCount 0"),
        ["RexxWildRoarStunDuration"] = new(StacksAfterTurn, "RexxWildRoarChance 100", Rounds: 0),
        ["RexxCallOfTheBeastDamage"] = new(table => AttackAfter(table, () => table.Arena.Turn(table.Hero)),
            "RexxCallOfTheBeastChance 100", Rounds: 0),
        ["RexxCallOfTheBeastDuration"] = new(table =>
        {
            // The stacks are there to read only after this turn, in which the chance of 100 takes
            // effect.
            table.Arena.Turn(table.Hero);
            return Stacks(table.Hero);
        }, "RexxCallOfTheBeastChance 100", Rounds: 0),
    };
}

/*
 * Gives stages to the rage, axe and extra-life stats. Rage is recognised by the size of the
 * strikes, which is why the axe dance and the added crits are switched off where they would
 * disturb that.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Duration counts the first unbroken run above 1200: 1000, 1500, 1500, 1000 reads as 2, while
    /// a strike of exactly 1200 ahead of that run ends it at 0.
    /// </summary>
    static Dictionary<string, PromiseStage> Hald => new()
    {
        ["BarbarianRageAttack"] = new(Stats: "BarbarianRageAttackAddedCritChance 0,BarbarianDanceOfAxesChance 0"),
        ["BarbarianRageAttackDuration"] = new(table => Strikes(table).SkipWhile(hit => hit.Damage < 1200)
            .TakeWhile(hit => hit.Damage > 1200).Count(), "BarbarianRageAttackAddedCritChance 0,BarbarianDanceOfAxesChance 0", Rounds: 8),
        ["BarbarianRageAttackAddedCritChance"] = new(table => Strikes(table).Skip(4).Average(hit => hit.IsCrit ? 1 : 0),
            "BarbarianRageAttackDuration 90,BarbarianDanceOfAxesChance 0"),
        ["BarbarianRageAttackLifesteal"] = new(table => Healed(table, () => Hit(table, table.Hero, Foe(table)), of: 1000),
            "BarbarianRageAttackDuration 90,BarbarianDanceOfAxesChance 0,BarbarianRageAttackAddedCritChance 0", Rounds: 3, Health: 0.3f),
        ["BarabarianIncrementalAxeDamage"] = new(Stats: "BarbarianDanceOfAxesChance 0"),
        ["BarbarianDanceOfAxesDamage"] = new(Stats: "BarbarianDanceOfAxesChance 100"),
        ["BarbarianSecondExtraLifeHealthPercent"] = new(NextLife, Rounds: 0),
    };
}

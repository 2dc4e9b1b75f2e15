/*
 * Measures stats of companions, roots and healing, partly on the hero and partly on the companions
 * that a played round provides. Readings that call Companion or Mean need at least one companion,
 * or they throw.
 */
namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// The accuracy entry reads what is missing from 100 after adding the reduction back: accuracy
    /// 80 with reduction 0 gives 0.2.
    /// </summary>
    static Dictionary<string, PromiseStage> Fenna => new()
    {
        ["DruidEntAmount"] = new(table => table.Arena.CompanionsOf(table.Hero).Count, Rounds: 1),
        ["DruidEntHealthIncrease"] = Companions,
        ["DruidReinforceRootsPercentFromHP"] = new(table => Mean(table, SA.Defense) / Mean(table, SA.Health), Rounds: 1),
        ["DruidThornsReturnDamagePercent"] = new(table => SentBack(table, Companion(table)), Rounds: 1),
        ["DruidEntExplodeDamagePercent"] = new(Burst, Rounds: 1),
        ["DruidTreesTrapDuration"] = new(table => HitsUntil(table, () =>
        {
            // A round is played before the roots are looked at, so the lowest possible reading is
            // 1.
            table.Arena.Round();
            // One enemy still rooted keeps the count going; an empty enemy list counts as free.
            return table.Arena.Units.EnemyUnits.TrueForAll(enemy => enemy.GetStat(SA.IsRooted) <= 0);
        }), Rounds: 0),
        ["DruidRootsLinkDamagePercent"] = new(SharedByRoots, "DruidEntAmount 2,DruidTreesTrapDuration 9", Count: 2, Rounds: 1),
        ["BonusDamageToRootedUnit"] = new(Stats: "DruidTreesTrapDuration 9"),
        ["DruidNaturesBlessingRegenPercent"] = new(table => Healed(table, () => table.Arena.Turn(table.Hero), of: 1000000), Rounds: 1,
            Health: 0.3f),
        ["DruidConsumeTreesWithAdditionalPercent"] = new(Eaten, Rounds: 0),
        ["DruidNaturesEmbraceChance"] = new(table => PromiseStage.Flashes(table) / 19.0),
        ["DruidDropBallsFromEntsAmount"] = new(table => (double)Companion(table).GetStat(SA.PlayerUnitExperienceDropOnDeath), Rounds: 1),
        ["DruidVeilOfWhispersAuraReduceAccuracyPercent"] = new(table =>
            (double)(100 + Foe(table).GetStat(SA.AccuracyReduction) - Foe(table).GetStat(SA.Accuracy)) / 100, Rounds: 1),
    };
}

/*
 * Gives the archer's cards their trials: each entry pairs a card id with a function that reads one
 * number from a fight, the bound or bounds for that number, and the conditions of the fight.
 */
namespace Brimvale.Battle.Tests;

public sealed class WoodieCardTrials : CardTrials
{
    /// <summary>
    /// With these three at zero there are no earned attacks, power shots or rain, so chance skills
    /// do not blur a count of strikes.
    /// </summary>
    const string NoLuck = "ArcherExtraAttackOnCritCount 0, PowerShotChance 0, RainOfArrowsChance 0";

    public override string Hero => "VUZ Hero Archer OLD";

    /// <summary>
    /// wo_oak divides skill damage by the number of skill hits, so a card that merely brought more
    /// of them would not pass.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["wo_lucky"] = new(Said("battle.multi-attack"), 1.2, 2.4, Rounds: 300),
        ["wo_draw"] = new(table => Skills(table).Count(), 1.6, 3.6, Stats: "RainOfArrowsChance 0"),
        ["wo_leaf"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.6, 3.5, Health: 0.3f),
        ["wo_spare"] = new(Dealt, 1.5, 1.8, Stats: NoLuck),
        ["wo_oak"] = new(table => Damage(Skills(table)) / Skills(table).Count(), 1.55, 1.65, Stats: "RainOfArrowsChance 0"),
        ["wo_rain"] = new(table => Skills(table).Count(), 1, Stats: NoLuck),
        ["wo_acorn"] = new(table => Strikes(table).Count(), 1.05, 1.5, Stats: NoLuck),
        ["wo_mule"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.4, 2.8, Stats: NoLuck),
        ["wo_sap"] = new(Healed, 1, Health: 0.3f),
        ["wo_apples"] = new(table => Strikes(table).Count(), 1.2, 1.45, Stats: NoLuck),
        ["wo_roll"] = new(Said("battle.triple-attack"), 1),
        ["wo_storm"] = new(table => Damage(Skills(table)), 1.7, 3.4, After: "wo_rain", Stats: NoLuck),
        ["wo_pecker"] = new(table => Strikes(table).Count(), 1.3, 2.1, Stats: NoLuck),
        ["wo_split"] = new(table => Strikes(table).Count(), 1.5, 2.6),
    };
}

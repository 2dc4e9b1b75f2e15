/*
 * Ties Rogue's card keys to trials that separate his own blows from those of his shadows.
 * ByShadows sums the damage done to enemies by anyone but him, Dodges counts the hits that missed
 * him, and other entries count or average skill hits. Plain is given to most trials so that swaps,
 * backstabs and fans do not blur the figure.
 */
namespace Brimvale.Battle.Tests;

public sealed class RogueCardTrials : CardTrials
{
    const string Plain = "RogueShadowSwapChance 0, RogueBackstabChance 0, RogueFanOfKnivesChance 0";

    public override string Hero => "VUZ Hero Rogue";

    /// <summary>
    /// The entries ro_spot and ro_silver divide skill damage by the number of skill hits, so they
    /// show the strength of one hit and not how often it comes.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ro_lamp"] = new(ByShadows, 1.4, 1.5, Stats: Plain),
        ["ro_stab"] = new(table => Skills(table).Count(), 1.6, 4, Stats: "RogueFanOfKnivesChance 0"),
        ["ro_swap"] = new(Said("battle.shadow-swap"), 1, Stats: Plain),
        ["ro_smoke"] = new(table => table.Hero.Value(SA.Evasion), 3.5, 3.5, Rounds: 0, IsQuiet: true),
        ["ro_dice"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.7, 3.5, Stats: Plain),
        ["ro_run"] = new(Dodges, 1.3, 3, Stats: Plain + ", CritChance 100"),
        ["ro_plus"] = new(ByShadows, 1.64, 1.74, Stats: Plain),
        ["ro_spot"] = new(table => Damage(Skills(table)) / Skills(table).Count(), 1.6, 1.75, Stats: "RogueFanOfKnivesChance 0"),
        ["ro_fan"] = new(table => Skills(table).Count(), 1, Stats: Plain),
        ["ro_sleeve"] = new(table => Strikes(table).Count(), 1.5, 1.5, Stats: Plain),
        ["ro_tango"] = new(table => Strikes(table).Count(), 1.15, 1.7, Stats: Plain),
        ["ro_cat"] = new(Dodges, 2, 5, Stats: Plain),
        ["ro_silver"] = new(table => Damage(Skills(table)) / Skills(table).Count(), 1.7, 1.75, After: "ro_fan", Stats: Plain),
        ["ro_copy"] = new(ByShadows, 2.3, 2.7, After: "ro_sleeve", Stats: Plain),
        ["ro_house"] = new(ByShadows, 3.3, 3.45, Stats: Plain),
    };

    /// <summary>
    /// Worked out by subtraction: the hits on enemies less those by the hero. Damage to enemies
    /// from another source would therefore be counted as the shadows' too.
    /// </summary>
    static double ByShadows(CardTable table) =>
        Damage(table.Arena.Hits.Where(hit => hit.Target.UnitType == UnitType.Enemy).Except(table.Arena.HitsBy(table.Hero)));

    static double Dodges(CardTable table) => Suffered(table).Count(hit => hit.IsMissed);
}

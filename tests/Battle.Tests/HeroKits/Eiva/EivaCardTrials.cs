/*
 * Lists the trials for Eiva's cards, with measures that split her strikes by sign: positive damage
 * is a dart, negative damage is a heal. Cards that help both sides of her attack are measured by a
 * product.
 */
namespace Brimvale.Battle.Tests;

public sealed class EivaCardTrials : CardTrials
{
    public override string Hero => "Eiva";

    /// <summary>
    /// For ei_window a third more darts and twice the healing give 4/3 × 2 = 2.67, inside 2.6 to
    /// 2.7. In ei_full the product is zero unless both moonbursts and darts occur. The 0.75 of
    /// ei_new means that one hit in four does no harm.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ei_wisp"] = new(Darts, 1.33, 1.34, Rounds: 10, IsQuiet: true),
        ["ei_nurse"] = new(Mended, 2, 2, Health: 0.5f, Rounds: 10),
        ["ei_wick"] = new(Shot, 1.2, 1.24, Rounds: 10),
        ["ei_tea"] = new(Mended, 1.49, 1.51, Health: 0.5f, Rounds: 10),
        ["ei_dance"] = new(Shot, 1.15, 1.3, Rounds: 10),
        ["ei_minds"] = new(Darts, 1.15, 1.45, Rounds: 40),
        ["ei_prism"] = new(Darts, 1.1, 1.4, After: "ei_minds", Rounds: 40),
        ["ei_window"] = new(table => Darts(table) * Mended(table), 2.6, 2.7, Health: 0.5f, Rounds: 10),
        ["ei_walker"] = new(table => Skills(table).Count(), 1.7, 4.5),
        ["ei_cold"] = new(table => Damage(Skills(table)), 1.5, 1.8, Rounds: 40),
        ["ei_fall"] = new(table => Heard(table, "moonburst"), 5, Rounds: 30),
        ["ei_tide"] = new(table => Damage(Skills(table)), 1.35, 1.6, After: "ei_fall", Stats: "EivaMistyStepChance 0", Rounds: 30),
        ["ei_new"] = new(table => Suffered(table).Count(hit => hit.Damage > 0 && !hit.IsMissed), 0.74, 0.76, Rounds: 20, IsQuiet: true),
        ["ei_full"] = new(table => Heard(table, "moonburst") * Darts(table), 5, Rounds: 30),
    };

    static double Darts(CardTable table) => Strikes(table).Count(hit => hit.Damage > 0);

    static double Shot(CardTable table) => Damage(Strikes(table).Where(hit => hit.Damage > 0));

    /// <summary>
    /// Heals are stored as negative damage, so the sum is negated to make more healing a larger
    /// figure.
    /// </summary>
    static double Mended(CardTable table) => -Damage(Strikes(table).Where(hit => hit.Damage < 0));
}

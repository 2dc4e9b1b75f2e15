/*
 * Lists the trials for the Druid's cards, most of which work through her ents and roots. Measures
 * therefore read companions, rooted enemies or experience balls as well as hits, using the helpers
 * of the companion base class. Ent numbers and root durations are fixed in some trials to keep the
 * figures steady.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class FennaCardTrials : CompanionCardTrials
{
    /// <summary>
    /// An enemy with this much health lasts through the rounds, and its attack is strong enough to
    /// fell the ents that it reaches, which the cards tried against it need.
    /// </summary>
    const string Brute = "Health 900000, Attack 20000, MovementSpeed 900";

    public override string Hero => "Druid";

    /// <summary>
    /// For fe_sapling, going from two to three in both ents and rooted enemies gives 9 / 4 = 2.25.
    /// For fe_anchor, roots that hold three turns instead of two squeeze 3 / 2 = 1.5 times as
    /// often.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["fe_sapling"] = new(table => Companions(table).Count * Rooted(table), 2.25, 2.25, Rounds: 1),
        ["fe_rings"] = new(table => Each(table, SA.Health), 1.39, 1.41, Rounds: 1),
        ["fe_bark"] = new(table => Each(table, SA.Defense), 1, Rounds: 1),
        ["fe_bramble"] = new(table => Damage(ByCompanions(table)), 1.5, Rounds: 10),
        ["fe_conker"] = new(table => Damage(ByCompanions(table)), 1.15, Enemies: Brute, Rounds: 2),
        ["fe_anchor"] = new(table => Skills(table).Count(), 1.5, 1.5, Rounds: 6, Stats: "DruidTreesTrapDuration 2"),
        ["fe_grip"] = new(table => Damage(Skills(table)), 2, 2.8, Rounds: 6),
        ["fe_post"] = new(table => Damage(Skills(table)), 2, Rounds: 3, Stats: "DruidEntAmount 3"),
        ["fe_creeper"] = new(Rooted, 1.4, Enemies: Minion, Rounds: 3, Stats: "DruidTreesTrapDuration 9, DruidEntAmount 1", IsQuiet: true),
        ["fe_duck"] = new(Dealt, 1.35, 1.45, Rounds: 1, Stats: "DruidEntAmount 3, CritChance 0"),
        ["fe_sap"] = new(table => Skills(table).Count(), 4, Rounds: 30),
        ["fe_dew"] = new(Healed, 1, Health: 0.3f, Rounds: 10),
        ["fe_greens"] = new(table => (double)table.Hero.GetAttack(), 2.5, 5, Rounds: 2),
        ["fe_windfall"] = new(Balls, 1, Enemies: Brute, Rounds: 3),
        ["fe_orchard"] = new(Balls, 1, Enemies: Brute, Rounds: 3),
    };

    /// <summary>
    /// Dead enemies are left out, so a root counts only while its victim lives.
    /// </summary>
    static double Rooted(CardTable table) => table.Arena.Attackables.AliveEnemyAttackables.Count(enemy => enemy.GetStat(SA.IsRooted) > 0);

    static double Balls(CardTable table) => table.Arena.Get<IExperienceBallsOnFloorTracker>().Count;
}

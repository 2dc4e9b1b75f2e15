/*
 * Lists the trials of the shared cards by card id, with the measure, the expected numbers and the
 * setting of each. The measures at the end count strikes of a certain kind on the table, and
 * trials that count shots equip the hero first through Before.
 */
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests;

/// <summary>The cards that are in several decks.</summary>
public sealed class SharedCardTrials : CardTrials
{
    public override string Hero => "Yasuhiro";

    /// <summary>
    /// Trials with Rounds: 0 read a stat or need no rounds of fighting, while cards that build up
    /// over time get more rounds.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["cm_dance"] = new(Dodged, 2),
        ["cm_trophy"] = new(table => (double)table.Hero.GetMaxHealth(), 1.08, 1.2, Enemies: Minion, Rounds: 5),
        ["cm_fuse"] = new(table => Strikes(table).Count(), 1.3, Rounds: 20),
        ["cm_third"] = new(Crits, 2),
        ["cm_reload"] = new(Shots, 1.2, 2, Before: GiveBow),
        ["cm_crowd"] = new(Crits, 1.4),
        ["cm_close"] = new(Dealt, 1.2, 1.4),
        ["cm_simmer"] = new(Dealt, 1.1, 1.6, Rounds: 10),
        ["cm_entrance"] = new(Dodged, 2, Rounds: 3),
        ["cm_payback"] = new(table => Strikes(table).Count(), 1.3, 1.9),
        ["cm_run"] = new(Dodged, 2),
        ["cm_practice"] = new(table => (double)table.Hero.GetStat(SA.MultiAttackChance), 2, Rounds: 0),
        ["cm_plan"] = new(Shots, 1.03, 1.6, Before: GiveBow),
        ["cm_grudge"] = new(Dealt, 2, Health: 0.5f, Rounds: 0, Before: table => table.Arena.Enemy(Dummy)),
        ["cm_nap"] = new(table => (double)table.Hero.GetAttack(), 1.79, 1.81, Rounds: 0),
        ["cm_shell"] = new(table => (double)table.Hero.GetStat(SA.Defense), 1.5, Health: 0.3f, Rounds: 0),
    };

    /// <summary>
    /// Adds a ranged attack to the hero. Without it there would be no arrows for Shots to count.
    /// </summary>
    static void GiveBow(CardTable table) => table.Arena.Add(table.Hero,
        new UnitProjectileAutoAttack { ProjectilePrefab = Arena.Template("shot-arrow").As<AutoAttackProjectileBehaviour>() });

    /// <summary>
    /// Arrows are told apart from other strikes by their impact sound, so this depends on the sound
    /// set in the shot-arrow template.
    /// </summary>
    static double Shots(CardTable table) => Strikes(table).Count(hit => hit.ImpactSound == "arrow-hit");

    static double Crits(CardTable table) => Strikes(table).Count(hit => hit.IsCrit);

    /// <summary>
    /// A parried hit can also be marked as missed, so parries are excluded to leave real dodges.
    /// </summary>
    static double Dodged(CardTable table) => Suffered(table).Count(hit => hit is { IsMissed: true, IsParried: false });
}

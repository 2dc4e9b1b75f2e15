/*
 * Lists, by card id, how each of these cards is tried: what is measured on the table, the expected
 * numbers, and the conditions such as enemies, rounds and starting health. The measures are
 * functions that take a CardTable, some written here and some, like Dealt and Healed, inherited
 * from CardTrials.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

/// <summary>The cards of every deck.</summary>
public sealed class CommonCardTrials : CardTrials
{
    /// <summary>
    /// Cards with other prefixes, such as he_rice and ln_stew, are tried on this same hero.
    /// </summary>
    public override string Hero => "Yasuhiro";

    /// <summary>
    /// The indexer syntax lets a repeated id silently replace the earlier trial instead of
    /// throwing, so keep ids unique. Healing cards start at a low Health to leave room for the
    /// heal, and those with Rounds: 0 are measured without any fighting.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["cm_edge"] = new(Dealt, 1.15, 1.21, IsQuiet: true),
        ["cm_blood"] = new(table => table.Hero.Health(), 1.19, 1.23, IsQuiet: true),
        ["cm_guard"] = new(table => Damage(Suffered(table)), 0.9, 0.92, IsQuiet: true),
        ["cm_eye"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.5, 2.8),
        ["cm_cruel"] = new(table => Damage(Strikes(table).Where(hit => hit.IsCrit)), 1.26, 1.27),
        ["cm_again"] = new(table => Strikes(table).Count(), 1.05, 1.3),
        ["cm_tithe"] = new(Healed, 2, Health: 0.3f),
        ["cm_feet"] = new(table => Suffered(table).Count(hit => hit is { IsMissed: true, IsParried: false }), 2),
        ["cm_momentum"] = new(table => (double)table.Hero.GetAttack(), 1.5, Enemies: Minion, Rounds: 5),
        ["cm_cornered"] = new(Dealt, 1.35, 1.46, Health: 0.45f),
        ["cm_campfire"] = new(table => table.Hero.Health(), 1.14, 1.15, Health: 0.3f, Rounds: 0),
        ["cm_pockets"] = new(table => table.Arena.Get<IExperienceBallsOnFloorTracker>().Count, 1.25, 1.8, Enemies: Minion),
        ["cm_slayer"] = new(Dealt, 1.29, 1.31, Enemies: Boss, IsQuiet: true),
        ["cm_breather"] = new(table => table.Hero.Health(), 1.08, 1.09, Health: 0.3f, Rounds: 0, IsQuiet: true),
        ["cm_change"] = new(table => table.Skills.ExperienceBalls, 1.99, 2.01, After: "cm_change", Rounds: 0, IsQuiet: true),
        ["he_rice"] = new(table => table.Hero.Health(), 1.71, 1.72, Health: 0.3f, Rounds: 0, IsQuiet: true),
        ["he_bath"] = new(table => table.Hero.Health(), 2.57, 2.58, Health: 0.3f, Rounds: 0, IsQuiet: true),
        ["ln_orange"] = new(table => table.Hero.Health(), 1.71, 1.72, Health: 0.3f, Rounds: 0, IsQuiet: true),
        ["ln_sponge"] = new(table => table.Hero.Health(), 2.42, 2.43, Health: 0.3f, Rounds: 0, IsQuiet: true),
        ["ln_stew"] = new(table => table.Hero.Health(), 2.85, 2.86, Health: 0.3f, Rounds: 0, IsQuiet: true),
    };
}

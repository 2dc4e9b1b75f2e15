/*
 * Ties Raven's card keys to trials, each built from a measure read off a battle table and one or
 * two numbers. Some measures are passed by name, others are lambdas that count ticks, sounds or
 * missed hits.
 */
namespace Brimvale.Battle.Tests;

public sealed class RavenCardTrials : CardTrials
{
    public override string Hero => "Raven";

    /// <summary>
    /// The entries ra_limp and ra_snail measure a reciprocal, so that less damage suffered or a
    /// slower enemy gives a higher figure: a speed cut to 0.75 of its value raises 1 / speed by a
    /// factor of about 1.33.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ra_brew"] = new(Dealt, 1.17, 1.19, Rounds: 20),
        ["ra_spoon"] = new(Dealt, 1.35, 1.55, Rounds: 20),
        ["ra_glass"] = new(table => Ticks(table).Count(), 1.4, Rounds: 3, Kind: "enemy", Stats: "RavenPoisonRadius 1"),
        ["ra_special"] = new(table => Heard(table, "brew"), 1.7, 5),
        ["ra_breath"] = new(Dealt, 1.5, 3, Rounds: 20),
        ["ra_own"] = new(Healed, 1, Health: 0.1f, Rounds: 20),
        ["ra_sugar"] = new(Healed, 1.9, 2.1, After: "ra_own", Health: 0.1f, Rounds: 20),
        ["ra_supper"] = new(Healed, 1, Enemies: Minion, Health: 0.1f, Rounds: 10),
        ["ra_fever"] = new(Dealt, 1.15, 1.45, Rounds: 60, Stats: "RavenExtraStacksChance 0"),
        ["ra_shade"] = new(Dealt, 1.3, 1.6, After: "ra_fever", Rounds: 60),
        ["ra_onion"] = new(table => Suffered(table).Count(hit => hit.IsMissed), 1, Rounds: 30),
        ["ra_limp"] = new(table => 1 / Damage(Suffered(table)), 1.08, 1.17, Rounds: 20),
        ["ra_snail"] = new(table => 1 / table.Arena.Units.EnemyUnits[0].Value(SA.MovementSpeed), 1.33, 1.34, Rounds: 1),
        ["ra_bell"] = new(table => Ticks(table).Count(), 3, 3, Rounds: 1, Kind: "enemy", Stats: "RavenPoisonRadius 0"),
    };
}

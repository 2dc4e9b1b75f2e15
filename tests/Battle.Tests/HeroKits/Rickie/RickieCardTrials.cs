/*
 * Ties Rickie's card keys to trials that mostly tell his attacks apart by the effect shown on
 * impact. Hits does that sorting for sabre strikes, clods and rite cuts, and the entries then
 * count the hits or sum their damage. Other entries count sounds, casts, or hits that he absorbed
 * or that missed him.
 */
namespace Brimvale.Battle.Tests;

public sealed class RickieCardTrials : CardTrials
{
    public override string Hero => "Rickie";

    /// <summary>
    /// The entry ri_glass takes the smallest rite cut, and Min throws on an empty sequence, so at
    /// least one cut has to land; the trial comes after ri_rite and runs 30 rounds.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ri_scoop"] = new(table => Heard(table, "sand-gather"), 1.4, 1.95),
        ["ri_swing"] = new(table => Hits(table, "ri-sabre-hit").Count(), 1.33, 1.34, Rounds: 10),
        ["ri_funnel"] = new(table => Hits(table, "ri-clod-hit").Count(), 1.7, 2.4, Rounds: 60),
        ["ri_fury"] = new(table => Damage(Hits(table, "ri-sabre-hit")), 1.1, 1.4, After: "ri_scoop", Rounds: 60),
        ["ri_sense"] = new(Dealt, 1.1, 1.35, Stats: "RickieSableRiteChance 0"),
        ["ri_shield"] = new(table => Suffered(table).Count(hit => hit.IsAbsorbed), 1.8, 4.2),
        ["ri_quick"] = new(Said("battle.stunned"), 1, Rounds: 3),
        ["ri_rite"] = new(table => Hits(table, "ri-rite-cut").Count(), 2, 8),
        ["ri_glass"] = new(table => Hits(table, "ri-rite-cut").Min(hit => (double)hit.Damage), 1.49, 1.51, After: "ri_rite", Rounds: 30),
        ["ri_storm"] = new(table => Casts(table).Count(), 3, Rounds: 3),
        ["ri_pinch"] = new(table => Damage(Hits(table, "ri-rite-cut")), 2, 7, After: "ri_rite"),
        ["ri_grit"] = new(table => Suffered(table).Count(hit => hit.IsMissed), 1.5, After: "ri_storm", Rounds: 2, Kind: "ranged-enemy"),
        ["ri_devil"] = new(table => Damage(Casts(table)), 1.01, 2, After: "ri_storm", Rounds: 1),
        ["ri_bag"] = new(table => Hits(table, "ri-clod-hit").Count(), 3, 6, Rounds: 1, Stats: "RickieSableRiteChance 0"),
    };

    /// <summary>
    /// Compares the exact effect name, so renaming an impact effect would silently turn these
    /// counts into zero.
    /// </summary>
    static IEnumerable<DamageInstance> Hits(CardTable table, string effect) => Strikes(table).Where(hit => hit.ImpactEffect == effect);
}

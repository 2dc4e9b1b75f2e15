/*
 * Lists the trials of Munara's cards, which the CardTrials base class gets through the two
 * overrides. The readings follow her orbs, the void bloom and the eye that swallows shots, the
 * last two mostly by the sounds they make.
 */
namespace Brimvale.Battle.Tests;

public sealed class MunaraCardTrials : CardTrials
{
    public override string Hero => "Munara";

    /// <summary>
    /// Trials that depend on her orbs set the bloom's chance to 0, because a bloom spends orbs and
    /// would upset the count. In mu_ring 1.4 fits seven orbs against the usual most of five. The
    /// eye's trials need the ranged enemy, as only shots can be swallowed, and cards that improve
    /// the eye name mu_eye in After.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["mu_ring"] = new(table => table.Hero.Value(SA.MunaraOrbsCurrentAmount), 1.4, 1.4, Rounds: 8, Stats: "MunaraVoidBloomChance 0"),
        ["mu_moon"] = new(table => table.Hero.Value(SA.MunaraOrbsCurrentAmount), 1.2, 1.2, Rounds: 2,
            Stats: "MunaraVoidBloomChance 0, MunaraOrbsMaxAmount 9"),
        ["mu_lens"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 2, 4),
        ["mu_gravity"] = new(table => table.Hero.Value(SA.Defense), 1.59, 1.61, Rounds: 4, Stats: "MunaraVoidBloomChance 0"),
        ["mu_heavy"] = new(Said("battle.stunned"), 1, Rounds: 30, Stats: "MunaraVoidBloomChance 0"),
        ["mu_ripple"] = new(table => Strikes(table).Count(), 1.15, 1.4, Rounds: 60, Stats: "MunaraVoidBloomChance 0"),
        ["mu_bloom"] = new(table => Heard(table, "void-bloom"), 1.4, 4),
        ["mu_soil"] = new(table => Strikes(table).Max(hit => (double)hit.Damage), 1.46, 1.47, Rounds: 1,
            Stats: "MunaraVoidBloomChance 100, CritChance 0"),
        ["mu_eye"] = new(table => Heard(table, "eye-gulp"), 5, Kind: "ranged-enemy", Rounds: 40),
        ["mu_appetite"] = new(table => Heard(table, "eye-gulp"), 1.1, 2.2, After: "mu_eye", Kind: "ranged-enemy"),
        ["mu_tear"] = new(Healed, 1, After: "mu_eye", Kind: "ranged-enemy", Health: 0.1f, Rounds: 40),
        ["mu_proof"] = new(table => Heard(table, "void-bloom"), 1.4, 4),
        ["mu_scent"] = new(Said("battle.stunned"), 1.3, 2.2, After: "mu_bloom"),
        ["mu_align"] = new(table => table.Hero.Value(SA.Attack), 1.59, 1.61, Rounds: 6, Stats: "MunaraVoidBloomChance 0"),
    };
}

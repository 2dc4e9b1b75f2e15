/*
 * Lists the trials of Mamon's cards, which the CardTrials base class gets through the two
 * overrides. The readings tell strikes from casts, healing, sounds and stuns, so that a card is
 * judged by the part of the kit it changes.
 */
namespace Brimvale.Battle.Tests;

public sealed class MamonCardTrials : CardTrials
{
    public override string Hero => "Mamon";

    /// <summary>
    /// Stats fix what would blur a reading: MammonStealLifeChance 0 keeps the drain out of healing
    /// and cast damage, 100 makes sure of it in a single round, and CritChance 0 keeps crits out of
    /// summed damage. The healing trials start with low health, since a full hero has nothing to
    /// regain.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ma_turn"] = new(table => Strikes(table).Count(), 1.45, 1.55, Rounds: 20),
        ["ma_waltz"] = new(table => Damage(Strikes(table)), 1.1, 1.13, Rounds: 20, Stats: "CritChance 0"),
        ["ma_wide"] = new(table => Strikes(table).Count(), 1.4, Rounds: 3, Enemies: "Health 9000, MovementSpeed 0", Kind: "enemy",
            Stats: "MammonSwordSpinSize 2"),
        ["ma_errand"] = new(table => Damage(Casts(table)), 2.24, 2.26, Stats: "MammonStealLifeChance 0"),
        ["ma_sip"] = new(table => Heard(table, "bat-swarm"), 1.3, 3.5, Rounds: 200),
        ["ma_vintage"] = new(table => Casts(table).Max(hit => (double)hit.Damage), 1.79, 1.81, Rounds: 1,
            Stats: "MammonStealLifeChance 100"),
        ["ma_cap"] = new(Healed, 3.9, 4.1, Minion, Health: 0.1f, Rounds: 10, Stats: "MammonStealLifeChance 0"),
        ["ma_fang"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.6, 3.5, Rounds: 240),
        ["ma_stare"] = new(Said("battle.stunned"), 1),
        ["ma_coffin"] = new(Healed, 1.4, 1.6, Minion, Health: 0.1f, Rounds: 10, IsQuiet: true, Stats: "MammonStealLifeChance 0"),
        ["ma_portrait"] = new(Said("battle.stunned"), 1.3, 3, After: "ma_stare", Rounds: 200),
        ["ma_pair"] = new(table => Strikes(table).Count(), 1.2, 1.5),
        ["ma_rounds"] = new(table => Strikes(table).Count(), 1.6, 2.6, Rounds: 20),
        ["ma_feast"] = new(table => Heard(table, "midnight-organ"), 1),
    };
}

/*
 * Lists the trials for Felorc's cards, measured by his burn ticks, flame strikes, casts and the
 * damage he takes. Several trials set a chance to zero so that the measure sees one cause only,
 * and fl_iron prepares a wounded enemy before the round.
 */
namespace Brimvale.Battle.Tests;

public sealed class FelorcCardTrials : CardTrials
{
    public override string Hero => "Felorc";

    /// <summary>
    /// The measure for fl_apron is a reciprocal, so less damage suffered gives a larger figure:
    /// 1.04 to 1.07 means about 4 to 7 percent less. For fl_chimney, Average throws if there was no
    /// cast, and the trial therefore builds on fl_pillar.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["fl_coal"] = new(table => Damage(Ticks(table)), 1.5, 1.57, Rounds: 20),
        ["fl_bellows"] = new(table => Damage(Ticks(table)), 2, 3.2, Rounds: 20),
        ["fl_preheat"] = new(table => Ticks(table).Count(), 3, Rounds: 1, Stats: "FelorcFlameAmount 0",
            Before: table => table.Arena.Post(1)),
        ["fl_fork"] = new(table => Strikes(table).Count(), 1.5, 2.6, Rounds: 20),
        ["fl_back"] = new(table => Strikes(table).Count(), 1.4, 1.6, Rounds: 20),
        ["fl_temper"] = new(table => Damage(Strikes(table)), 1.15, 1.25, Rounds: 20, Stats: "CritChance 0"),
        ["fl_pillar"] = new(table => Casts(table).Count(), 1.6, 4),
        ["fl_chimney"] = new(table => Casts(table).Average(hit => (double)hit.Damage), 1.79, 1.81, After: "fl_pillar", Rounds: 30),
        ["fl_iron"] = new(table => 400 - table.Arena.Units.EnemyUnits[0].Health(), 1.49, 1.51, Rounds: 1, Before: Wound,
            Stats: "CritChance 0, FelorcPillarOfFireChance 0"),
        ["fl_apron"] = new(table => 1 / Damage(Suffered(table)), 1.04, 1.07, Rounds: 20, IsQuiet: true),
        ["fl_bash"] = new(table => Heard(table, "anvil"), 1, Enemies: Minion, Rounds: 10, Stats: "FelorcPillarOfFireChance 0"),
        ["fl_orders"] = new(table => Damage(Strikes(table)), 1.35, 1.37, Rounds: 10, Stats: "CritChance 0"),
        ["fl_hell"] = new(table => Damage(Casts(table)), 1, Rounds: 3, Stats: "FelorcPillarOfFireChance 0"),
        ["fl_furnace"] = new(table => Strikes(table).Count(), 1.4, 1.8),
    };

    /// <summary>
    /// A posted enemy has 1000 health, so 400 is left, the number from which fl_iron subtracts to
    /// get the damage dealt. That measure reads the first enemy unit, which must be this one.
    /// </summary>
    static void Wound(CardTable table) => table.Arena.Post(-0.5f).GetAttackable().AdjustCurrentHealthSilently(-600);
}

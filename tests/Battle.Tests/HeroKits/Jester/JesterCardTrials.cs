/*
 * Lists the trials of the Jester's cards for the CardTrials base class, which gets the hero's name
 * and the table through the two overrides. A trial pairs a reading of the table, such as strikes,
 * healing or attack, with the bounds it must keep and the conditions it is played under.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class JesterCardTrials : CardTrials
{
    public override string Hero => "Jester";

    /// <summary>
    /// Bounds such as 1.05 to 1.4 on a whole count only make sense as a ratio of two readings. In
    /// je_coin a tossed coin alone turns attack 10 into 12, and 13 / 12 = 1.083 lies within 1.08 to
    /// 1.09; in je_stakes 17 / 12 = 1.417 does.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["je_pin"] = new(table => Strikes(table).Count(), 2, 2, Rounds: 2),
        ["je_hands"] = new(table => Strikes(table).Count(), 1.05, 1.4, Rounds: 180),
        ["je_rise"] = new(table => Damage(Strikes(table)), 1.1, 1.3, Rounds: 60),
        ["je_wire"] = new(table => Strikes(table).Count(), 1.03, 1.4, Rounds: 240),
        ["je_mercy"] = new(Healed, 2.3, 5.5, Health: 0.01f, Rounds: 45),
        ["je_bonk"] = new(Said("battle.stunned"), 2, 8),
        ["je_coin"] = new(table => table.Hero.Value(SA.Attack), 1.08, 1.09, Rounds: 0, Stats: "JesterTossACoinChance 100"),
        ["je_stakes"] = new(table => table.Hero.Value(SA.Attack), 1.41, 1.42, Rounds: 0, Stats: "JesterTossACoinChance 100"),
        ["je_smoke"] = new(table => Suffered(table).Count(hit => hit.IsMissed), 1, Rounds: 30, IsQuiet: true),
        ["je_matinee"] = new(table => Heard(table, "big-top"), 1.5, 1.5, Rounds: 12),
        ["je_hat"] = new(table => table.Arena.Get<IExperienceBallsOnFloorTracker>().Count, 1, Rounds: 30, IsQuiet: true),
        ["je_pie"] = new(Dealt, 1.1, 1.45, Rounds: 60),
        ["je_house"] = new(table => Strikes(table).Select(hit => hit.Target).Distinct().Count(), 3, 3, Rounds: 1),
        ["je_finale"] = new(table => Strikes(table).Count(), 1.4, 3, Rounds: 30),
    };
}

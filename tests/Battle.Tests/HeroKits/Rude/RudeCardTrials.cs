/*
 * Ties Rude's card keys to trials that mostly count her arrows, since many of the cards change how
 * often she shoots and not how hard. Arrows counts her strikes, and further entries look at crits,
 * missed hits or damage.
 */
namespace Brimvale.Battle.Tests;

public sealed class RudeCardTrials : CardTrials
{
    public override string Hero => "ArcherRude";

    /// <summary>
    /// The entry ru_stare groups strikes by target and takes the largest group, so it asks how many
    /// arrows one enemy gets at most.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ru_word"] = new(Dealt, 1.1, 1.2),
        ["ru_again"] = new(Arrows, 1.08, 1.25),
        ["ru_bitten"] = new(table => Suffered(table).Count(hit => hit.IsMissed), 1.2, 2.2),
        ["ru_close"] = new(Dealt, 1.1, 1.35),
        ["ru_crowd"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 2, 4.5),
        ["ru_quiver"] = new(Arrows, 1.33, 1.34),
        ["ru_gossip"] = new(Arrows, 2, 2),
        ["ru_stare"] = new(table => Strikes(table).CountBy(hit => hit.Target).Max(count => count.Value), 3, 3, Rounds: 1),
        ["ru_tirade"] = new(Arrows, 1.25, 1.55),
        ["ru_hint"] = new(Dealt, 1.05, 1.8, After: "ru_cut", Kind: "ranged-enemy"),
        ["ru_steam"] = new(table => EndFights(table, 10).Hero.Value(SA.MultiAttackChance), 1, Rounds: 1, IsQuiet: true),
        ["ru_cut"] = new(Arrows, 1.1, 3, Kind: "ranged-enemy"),
        ["ru_retort"] = new(Arrows, 1.3, 2.2),
        ["ru_final"] = new(Arrows, 1.75, 2.1),
    };

    static double Arrows(CardTable table) => Strikes(table).Count();

    static CardTable EndFights(CardTable table, int count)
    {
        // Each pass ends a wave and opens the next, so the stat is read within a running wave
        // after ten ends. The table is returned so that the call fits inside a measure.
        for (var i = 0; i < count; i++)
        {
            table.Arena.Events.OnWaveOrSubWaveEnd();
            table.Arena.Events.OnWaveOrSubWaveStart();
        }

        return table;
    }
}

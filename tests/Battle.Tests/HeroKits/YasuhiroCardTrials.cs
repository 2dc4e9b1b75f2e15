/*
 * Gives the samurai's cards their trials, each with a measure read from the fight, its bounds and,
 * where a card builds on others, the cards taken before it.
 */
namespace Brimvale.Battle.Tests;

public sealed class YasuhiroCardTrials : CardTrials
{
    public override string Hero => "Yasuhiro";

    /// <summary>
    /// Some measures remove the effect of another card. Kunai hits are divided by the ripostes that
    /// threw them, and the mirror's skill hits have the ripostes subtracted, so more ripostes alone
    /// prove nothing. The flurry takes the smaller of two counts, so both kinds of combo must
    /// become more frequent.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ya_twin"] = new(Said("battle.strikes-2"), 1.4, 2.8),
        ["ya_triple"] = new(Said("battle.strikes-3"), 2, 4.5),
        ["ya_flurry"] = new(table => Math.Min(Said("battle.strikes-4")(table), Said("battle.strikes-5")(table)), 2),
        ["ya_fifth"] = new(Said("battle.strikes-5"), 2),
        ["ya_step"] = new(table => Strikes(table).Count(), 1.35, 1.65),
        ["ya_rising"] = new(Dealt, 1.03, 1.15),
        ["ya_parry"] = new(table => Suffered(table).Count(hit => hit.IsParried), 1.5, 3),
        ["ya_riposte"] = new(Said("battle.riposte"), 2, 4.5),
        ["ya_kunai"] = new(table => Skills(table).Count() / Said("battle.riposte")(table), 2.9, 3.1,
            After: "ya_riposte", Kind: "ranged-enemy"),
        ["ya_blast"] = new(table => Damage(Skills(table)), 1.5, After: "ya_riposte ya_kunai", Kind: "ranged-enemy"),
        ["ya_mirror"] = new(table => Skills(table).Count() - Said("battle.riposte")(table), 2, After: "ya_parry", Kind: "ranged-enemy"),
        ["ya_stance"] = new(table => Suffered(table).Count(hit => hit.IsParried), 2.5),
        ["ya_anger"] = new(Dealt, 1.1, 1.3),
        ["ya_mark"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 3),
        ["ya_spirit"] = new(table => Skills(table).Count(), 3),
        ["ya_mercy"] = new(Said("battle.finisher"), 2, Enemies: "Health 300, Attack 1"),
        ["ya_harvest"] = new(Healed, 2, Enemies: Minion, Health: 0.3f),
    };
}

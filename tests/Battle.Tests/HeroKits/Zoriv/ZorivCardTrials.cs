/*
 * Gives the trials for the cards of a hero who fights through raised companions, so most measures
 * look at the companions and not at him. Cards that need an army before they mean anything name
 * one of the methods below as their preparation, and these build on each other: raise three, then
 * wound them or pick the merge.
 */
namespace Brimvale.Battle.Tests;

public sealed class ZorivCardTrials : CompanionCardTrials
{
    const string Brute = "Health 30, Attack 9000, MovementSpeed 900";
    const string Immortal = "DamageReduction 90, LifeSteal 100000";

    public override string Hero => "Zoriv";

    /// <summary>
    /// zo_pins takes one over the damage suffered, so that a card that protects gives a larger
    /// number, like the other cards.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["zo_room"] = new(table => Companions(table).Count, 1.3, 1.4, Minion, Rounds: 6),
        ["zo_sharp"] = new(table => Each(table, SA.Attack), 1.34, 1.36, Minion, Rounds: 8),
        ["zo_milk"] = new(table => Each(table, SA.Health), 1.39, 1.41, Minion, Rounds: 3),
        ["zo_twins"] = new(table => Companions(table).Count, 2, 2, Minion, Rounds: 1, Stats: "SoulDrainChance 0"),
        ["zo_heap"] = new(table => Each(table, SA.Attack), 3.3, 3.4, Rounds: 1, Before: RaiseThree, IsQuiet: true),
        ["zo_big"] = new(table => Each(table, SA.Health), 1.49, 1.51, Rounds: 1, Before: OrderGiant),
        ["zo_rank"] = new(table => Each(table, SA.Attack), 1.3, 1.4, Rounds: 1, Before: RaiseThree, IsQuiet: true),
        ["zo_notyet"] = new(table => Companions(table).Count(each => each.GetAttackable().HasStatusEffect("rise")), 3, Rounds: 1,
            Before: RaiseThree, IsQuiet: true),
        ["zo_grudge"] = new(table => Damage(ByCompanions(table)), 1.2, 2.2, Brute, After: "zo_notyet", Stats: Immortal, Rounds: 30),
        ["zo_marrow"] = new(table => Each(table, SA.CurrentHealth), 1.001, Enemies: "Health 9000, Attack 0", Rounds: 10,
            Before: RaiseWounded, IsQuiet: true),
        ["zo_sip"] = new(table => Heard(table, "soul-sip"), 1.5, 4),
        ["zo_pins"] = new(table => 1 / Damage(Suffered(table)), 1.4, 1.6),
        ["zo_sky"] = new(table => Heard(table, "sky-seal"), 10),
        ["zo_glue"] = new(table => Each(table, SA.CurrentHealth), 8.9, 9.1, Rounds: 0, Before: RaiseWounded, IsQuiet: true),
        ["zo_hour"] = new(table => Damage(Skills(table)), 2.5, 5, After: "zo_sky", Stats: "SoulDrainChance 0"),
    };

    /// <summary>
    /// Three kills by the hero himself bring three skeletons. They need the second to rise before
    /// the wave's end is announced, since the end of a wave is when it is decided whether a merge
    /// can be offered.
    /// </summary>
    static void RaiseThree(CardTable table)
    {
        for (var i = 0; i < 3; i++) table.Arena.Hit(table.Hero, table.Arena.Enemy(Minion), 100);
        table.Arena.World.Run(1);
        table.Arena.Events.OnEndWaveBattle();
    }

    static void RaiseWounded(CardTable table)
    {
        // The skeletons must stand before they can be wounded.
        RaiseThree(table);
        WoundCompanions(table);
    }

    static void OrderGiant(CardTable table)
    {
        RaiseThree(table);
        // Picked after the raising, because the merge uses up the skeletons that are there.
        table.Pick("zo_heap");
    }
}

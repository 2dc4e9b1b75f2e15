/*
 * Ties Rexx's card keys to trials that mostly measure what his companions do rather than what he
 * does himself. Mauled sums the companions' damage, while other entries read companion stats,
 * count the companions or count roars. Several entries wound the companions first, so that there
 * is something to heal or a low health to react to.
 */
namespace Brimvale.Battle.Tests;

public sealed class RexxCardTrials : CompanionCardTrials
{
    /// <summary>
    /// Attack 0 keeps enemies from changing the companions' health, so the wounds dealt beforehand
    /// stay the ones being measured.
    /// </summary>
    const string Harmless = "Health 900000, Attack 0, MovementSpeed 900";

    public override string Hero => "Rexx";

    /// <summary>
    /// The entry re_horn divides skill damage by the roars heard, so a battle with more roars does
    /// not by itself raise the figure.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["re_claws"] = new(Mauled, 1.2, 1.3, Rounds: 20),
        ["re_wool"] = new(table => Each(table, SA.Health), 1.39, 1.41, Rounds: 1, IsQuiet: true),
        ["re_swipe"] = new(Mauled, 1.15, 1.4, Rounds: 20),
        ["re_scratch"] = new(Mauled, 1.2, 1.6, Rounds: 20),
        ["re_fish"] = new(table => Each(table, SA.CurrentHealth), 2, 6, Harmless, "re_scratch", Rounds: 5, Before: WoundCompanions),
        ["re_sore"] = new(Mauled, 1.55, 1.65, Harmless, Rounds: 10, Before: WoundCompanions),
        ["re_nap"] = new(table => Companions(table).Count, 1, Enemies: "Health 900000, Attack 30000, MovementSpeed 900", Rounds: 1,
            Stats: "RexxWildRoarChance 0, Defense 0", IsQuiet: true),
        ["re_brother"] = new(Mauled, 1.8, 2.2, Rounds: 20, IsQuiet: true),
        ["re_call"] = new(Mauled, 1.1, 1.4, Rounds: 60),
        ["re_paint"] = new(Mauled, 1.05, 1.35, After: "re_call", Rounds: 60),
        ["re_lungs"] = new(table => Heard(table, "roar"), 1.7, 4),
        ["re_horn"] = new(table => Damage(Skills(table)) / Heard(table, "roar"), 2.9, 3.1),
        ["re_cones"] = new(table => Strikes(table).Count(), 2, 2, Rounds: 10),
        ["re_honey"] = new(table => Each(table, SA.CurrentHealth), 7.9, 8.1, Rounds: 0, Before: WoundCompanions, IsQuiet: true),
        ["re_mother"] = new(Mauled, 2.3, 2.9, Rounds: 20),
    };

    static double Mauled(CardTable table) => Damage(ByCompanions(table));
}

/*
 * Lists the trials for the Barbarian's cards, measured by strikes, skill hits, healing, maximum
 * health and the roars that mark a rage. Fixed amounts are subtracted, or yes and no turned into 1
 * and 0, where a plain count would not do.
 */
namespace Brimvale.Battle.Tests;

public sealed class HaldCardTrials : CardTrials
{
    public override string Hero => "Barbarian";

    /// <summary>
    /// The measure for ha_mead subtracts 5 percent of maximum health from the healing, so at 100
    /// the first 5 points do not count. The one for ha_life really tries to revive him, so reading
    /// it changes the battle.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ha_boil"] = new(table => Damage(Strikes(table)), 1.08, 1.25),
        ["ha_grudge"] = new(Rages, 0.75, 0.85),
        ["ha_red"] = new(table => Strikes(table).Count(hit => hit.IsCrit), 1.2, 2),
        ["ha_hide"] = new(table => Damage(Suffered(table)), 0.7, 0.8, Health: 0.3f, Stats: "Defense 2200"),
        ["ha_fuse"] = new(Rages, 1.1, 1.2),
        ["ha_warm"] = new(table => Damage(Strikes(table)), 1.1, 1.35),
        ["ha_mead"] = new(table => table.Arena.Statistics.HPHealed.Rounded() - 0.05 * table.Hero.GetMaxHealth().Rounded(), 2, 4,
            Health: 0.3f),
        ["ha_dance"] = new(table => Skills(table).Count(), 1.5, 3, Rounds: 300),
        ["ha_split"] = new(table => Strikes(table).Count(), 1.3, 3.1),
        ["ha_third"] = new(table => Strikes(table).Count(), 1.5, 1.5),
        ["ha_feast"] = new(table => table.Hero.GetMaxHealth().Rounded(), 1.2, Enemies: Minion),
        ["ha_reel"] = new(table => Damage(Skills(table)), 2.4, 7),
        ["ha_next"] = new(table => Strikes(table).Count(), 2, 2),
        ["ha_life"] = new(table => table.Hero.GetAttackable().TryRevive() ? 1 : 0, 1, Rounds: 1, IsQuiet: true),
        ["ha_saga"] = new(Said("battle.fury"), 1, Enemies: Minion, Rounds: 20),
    };

    /// <summary>
    /// Rages are counted by their sound, so this relies on one roar being played for each rage.
    /// </summary>
    static double Rages(CardTable table) => table.Arena.Services.Sounds.Count(sound => sound == "lion-roar");
}

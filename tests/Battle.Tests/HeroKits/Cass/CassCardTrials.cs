/*
 * Lists the trials for the Cowboy's cards, pairing a card id with a measure read from the table
 * after play and the figures expected of it. The measures lean on the base class for strikes,
 * skills, damage taken and sounds heard, and the base class also takes the hero's name from here.
 */
namespace Brimvale.Battle.Tests;

public sealed class CassCardTrials : CardTrials
{
    /// <summary>
    /// Full reloads and dynamite both come by chance and would add hits of their own, so trials
    /// that count bullets or damage switch them off.
    /// </summary>
    const string Plain = "CowboyAutoAttackBulletsFullReloadChance 0, CowboyDynamiteChance 0";

    public override string Hero => "Cowboy";

    /// <summary>
    /// A measure must move with its card alone: ca_rifle counts only skill hits above 100000
    /// damage, and ca_star reads damage suffered, where 0.79 to 0.81 stands for about a fifth less.
    /// </summary>
    public override Dictionary<string, Trial> Trials { get; } = new()
    {
        ["ca_fingers"] = new(Bullets, 1.2, 1.35, Rounds: 20, Stats: Plain),
        ["ca_chamber"] = new(Bullets, 1.33, 1.34, Rounds: 1, IsQuiet: true),
        ["ca_hot"] = new(Dealt, 1.1, 1.25, Rounds: 1, Stats: Plain),
        ["ca_shoe"] = new(Bullets, 1.08, 1.4),
        ["ca_bounty"] = new(Bullets, 1.2, Enemies: Minion, Rounds: 20, Stats: Plain),
        ["ca_string"] = new(Bullets, 1.08, 1.3, Stats: Plain),
        ["ca_ace"] = new(Bullets, 1.1, 1.4, Stats: Plain),
        ["ca_fuse"] = new(table => Heard(table, "dynamite"), 1.6, 4.5),
        ["ca_keg"] = new(table => Damage(Skills(table)), 1.7, 2, Rounds: 40),
        ["ca_hail"] = new(table => Skills(table).Count(), 10, Rounds: 30, Stats: Plain),
        ["ca_belt"] = new(table => Skills(table).Count(), 1.74, 1.76, Rounds: 5, Stats: Plain + ", CowboyBulletStormChance 100"),
        ["ca_rifle"] = new(table => Skills(table).Count(hit => hit.Damage > 100000), 1, Rounds: 30),
        ["ca_star"] = new(table => Damage(Suffered(table)), 0.79, 0.81, Dummy + ", ProjectileAttack 1", Rounds: 10, Kind: "ranged-enemy",
            IsQuiet: true),
        ["ca_pan"] = new(table => Damage(Strikes(table)), 1.4, 1.6, Rounds: 30, Stats: Plain),
        ["ca_noon"] = new(Bullets, 1.3, Enemies: Minion, Rounds: 20, Stats: Plain),
    };

    static double Bullets(CardTable table) => Strikes(table).Count();
}

/*
 * Maps each stat name to the stage that measures it: a reading over the strikes, skills or flashes
 * of the table, with stat overrides and rounds. Entries without a reading pass PromiseStage
 * settings alone.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// CritOnce forces one crit, and the strikes beyond six are the reading: 8 strikes read as 2.
    /// The chance not to spend a bullet is capped at 1: 9 flashes over 20 strikes give 0.5.
    /// </summary>
    static Dictionary<string, PromiseStage> Cass => new()
    {
        ["CowboyAutoAttackBulletsReloadCount"] = new(table => Strikes(table).Count() / 4.0,
            "CowboyAutoAttackBulletsFullReloadChance 0,CowboyDynamiteChance 0", Rounds: 5),
        ["CowboyAutoAttackMagazineSize"] = new(table => Strikes(table).Count(), Rounds: 1),
        ["CowboyAutoAttackBulletDamageIncrement"] = new(Stats: "CowboyDynamiteChance 0"),
        ["CowboyAutoAttackBulletsReloadOnKill"] = new(BulletsAfterKill, Rounds: 0),
        ["CowboyAutoAttackBulletsReloadOnCrit"] = new(table => Strikes(table).Count() - 6, "CritChance -100,CowboyDynamiteChance 0",
            Rounds: 1, Before: CritOnce),
        ["CowboyAutoAttackBulletsFullReloadChance"] = new(table => PromiseStage.Flashes(table) / 19.0),
        ["CowboyAutoAttackChanceToNotSpendBullet"] = new(table => Math.Min(1, PromiseStage.Flashes(table) / 0.9 / Strikes(table).Count()),
            Rounds: 20, Noise: 0.03),
        ["CowboyDynamiteDamage"] = new(Stats: "CowboyDynamiteChance 100"),
        ["CowboyBulletStormBulletsCount"] = new(table => Skills(table).Count(), "CowboyBulletStormChance 100,CowboyDynamiteChance 0",
            Rounds: 1),
        ["CowboyRifleKillChance"] = new(Enemies: "BossStats.HighDamageReduction 1"),
    };
}

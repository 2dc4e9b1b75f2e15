/*
 * Gives orb, abyss-eye and void-bloom stats their stages. Orb counts come straight from the hero's
 * current-orbs stat, and bonuses that grow with it are divided by the same count to give the share
 * of one orb. Overrides raise the orb limit or switch the bloom off where either would disturb the
 * count.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// With 5 orbs and a crit stat of 15, MunaraCritByOrb reads 0.15 / 5 = 0.03; with no orbs the
    /// division gives no finite number, so those stages need orbs. The abyss-eye entry sets the
    /// absorbed amount back to 0 ahead of each turn, so that every turn starts alike.
    /// </summary>
    static Dictionary<string, PromiseStage> Munara => new()
    {
        ["MunaraOrbsMaxAmount"] = new(Orbs, "MunaraVoidBloomChance 0,MunaraOrbsSpawnPerWave 30", Rounds: 0),
        ["MunaraOrbsSpawnPerWave"] = new(Orbs, "MunaraOrbsMaxAmount 20", Rounds: 0),
        ["MunaraOrbsSpawnAmount"] = new(Orbs, "MunaraOrbsMaxAmount 20,MunaraVoidBloomChance 0", Rounds: 2),
        ["MunaraCritByOrb"] = new(table => ChanceAfter(table, SA.CritChance, () => { }) / Orbs(table), SameOrbs, IsChance: false,
            Rounds: 1),
        ["MunaraGravityShieldPercent"] = new(table => (double)table.Hero.GetStat(SA.Defense) / 2 / Orbs(table), SameOrbs, Rounds: 1),
        ["MunaraOrbUltDamages"] = new(table => AttackAfter(table, () => { }) / Orbs(table), SameOrbs, Rounds: 1),
        ["MunaraAbyssEyeChance"] = new(table => EachTurn(table, () => table.Hero.SetStat(SA.MunaraAbyssEyeAbsorbCurrentAmount, 0)),
            "MunaraOrbsMaxAmount 20,MunaraOrbsCurrentAmount 20,MunaraOrbsSpawnAmount 9,MunaraVoidBloomChance 0", Rounds: 0),
        ["MunaraAbyssHealChance"] = new(table => PromiseStage.Flashes(table) / Math.Max(1, Heard(table, "eye-gulp")),
            "MunaraAbyssEyeAbsorbCurrentAmount 99,MunaraVoidBloomChance 0", IsChance: true, Kind: "ranged-enemy", Health: 0.1f),
        ["MunaraStunChance"] = new(Stats: "MunaraOrbsCurrentAmount 1,MunaraOrbsMaxAmount 1,MunaraVoidBloomChance 0"),
        ["MunaraSplashChance"] = new(Stats: "MunaraOrbsCurrentAmount 1,MunaraOrbsMaxAmount 1,MunaraVoidBloomChance 0"),
        ["MunaraVoidBloomChance"] = new(Stats: "MunaraOrbsMaxAmount 20,MunaraOrbsCurrentAmount 20,MunaraOrbsSpawnAmount 9"),
        ["MunaraVoidBloomDamagePercent"] = new(Stats: "MunaraVoidBloomChance 100"),
        ["MunaraAbyssEyeAbsorptionAmount"] = new(table => (double)table.Hero.GetStat(SA.MunaraAbyssEyeAbsorbCurrentAmount),
            "MunaraAbyssEyeChance 100,MunaraVoidBloomChance 0,MunaraAbyssEyeAbsorbCurrentAmount 0", Rounds: 1),
    };
}

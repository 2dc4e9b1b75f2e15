/*
 * Measures Rickie's sand skills by counting named impacts, summing their damage or reading stats
 * and stacks after a turn. Entries without a function of their own set only the fight's
 * conditions. ByStat takes up the whole set under these keys.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Raw results are scaled to what the text shows: 4 clod hits count as an amount of 2, cuts of
    /// 1500 damage in all as 1.5, and an accuracy of 70 as a reduction of (100 - 70) / 100 = 0.3.
    /// </summary>
    static Dictionary<string, PromiseStage> Rickie => new()
    {
        ["RickieChargeSandStackChance"] = new(table => PromiseStage.Flashes(table) / (double)Impacts(table, "ri-sabre-hit").Count()),
        ["RickieChargeSandStackAmount"] = new(table => Impacts(table, "ri-clod-hit").Count() / 2.0,
            Sandless + ",ProjectileCount 1,RickieChargeSandStackChance 100", Rounds: 1),
        ["RickieSandShieldChance"] = new(Kind: "melee-enemy", Count: 1),
        ["RickieQuickSandStunTurns"] = new(StacksAfterTurn, Rounds: 0, Count: 1),
        ["RickieSableRiteChance"] = new(Stats: "RickieChargeSandStackChance 100"),
        ["RickieSableRiteTotalDamage"] = new(table => Damage(Impacts(table, "ri-rite-cut")) / 1000,
            "RickieChargeSandStackChance 100,RickieSableRiteChance 100", Rounds: 1),
        ["RickieSandStormMinDamageValue"] = new(table => Storms(table).Min(), Rounds: 0, IsWhole: true, Noise: 0.03),
        ["RickieSandStormMaxDamageValue"] = new(table => Storms(table).Max(),
            "RickieSandStorm 1,RickieSandStormMinDamageValue 0,RickieSandStormMaxDamageValue 0", Rounds: 0, Noise: 0.05),
        ["RickieSandStormBlindnessEffectAccuracyReducePercent"] = new(table => (double)(100 - Foe(table).GetStat(SA.Accuracy)) / 100,
            "RickieSandStorm 1,RickieSandStormBlindnessEffectTurnsAmount 3", Rounds: 1),
        ["RickieSandStormBlindnessEffectTurnsAmount"] = new(StacksAfterTurn, "RickieSandStorm 1", Rounds: 0),
        ["RickieSandSurgeStacksAmount"] = new(table => (double)table.Hero.GetStat(SA.RickieSandStacksCurrentAmount), Rounds: 0),
    };
}

/*
 * Sets the stages for sword spin and life-stealing stats, read from strikes, skill damage, healing
 * or the stat itself. The spin entries switch life stealing off so that it adds no hits.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// The largest cast is divided by 900000000, so 45000000 damage reads as 0.05.
    /// </summary>
    static Dictionary<string, PromiseStage> Mamon => new()
    {
        ["MammonSwordSpinAmount"] = new(table => Strikes(table).Count(), "MammonStealLifeChance 0", Count: 1, Rounds: 1),
        ["MammonSuccessiveSpinDamageIncrease"] = new(Stats: "MammonStealLifeChance 0", Count: 1),
        ["MammonSwordSpinSize"] = new(table => (double)table.Hero.GetStat(SA.MammonSwordSpinSize), Rounds: 0),
        ["MammonStealLifeHPPercent"] = new(table => Casts(table).Max(hit => (double)hit.Damage) / 900000000, "MammonStealLifeChance 100",
            Rounds: 1),
        ["MammonVampireRegenerationMaxHPPercent"] = new(table => Healed(table, () => Kill(table), of: 1000000), Rounds: 0, Health: 0.3f),

        ["MammonUltimateStealLifeChance"] = new(Enemies: "BossStats.HighDamageReduction 1"),
    };
}

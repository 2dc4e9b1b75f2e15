/*
 * Measures Woodie's bow skills, mostly on top of the Archer stats, which hold the volley to one
 * projectile and switch off the other shots.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// Archer already sets ArcherExtraAttackOnCritCount to 0 and the first entry appends a 1, so
    /// whatever reads the stats must cope with a name given twice. The extra crit is the highest
    /// among three turns' arrows, 30 reading as 0.3.
    /// </summary>
    static Dictionary<string, PromiseStage> Woodie => new()
    {
        ["ArcherExtraAttackOnCritChance"] = new(Stats: Archer + ",CritChance 100,ArcherExtraAttackOnCritCount 1", IsChance: true),
        ["ArcherExtraAttackOnCritCount"] = new(table => Strikes(table).Count(),
            Archer + ",CritChance 100,ArcherExtraAttackOnCritChance 100", Rounds: 1, Count: 1),
        ["CrowdShotReboundChance"] = new(Bouncing, Archer, Rounds: 0, IsChance: false, Noise: 0.04),
        ["GatlingBowAdditionalCrit"] = new(
            table => ArrowsOfTurns(table, 3).Max(arrow => arrow.DamageInstance.ExtraCritChance) / 100, Archer, Rounds: 0),
        ["StrongBowReboundChance"] = new(Bouncing, Archer, Rounds: 0, IsChance: false, Noise: 0.04),
        ["PowerShotDamage"] = new(Stats: "PowerShotChance 100"),
        ["RainOfArrowsDamage"] = new(Stats: "RainOfArrowsChance 100"),
    };
}

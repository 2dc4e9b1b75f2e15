/*
 * Sets stages for poison stats and for the healing, blinding and slowing that come with it. Extra
 * stacks are switched off in the stack, healing and crit entries, so that a turn applies a
 * predictable amount. Healing is taken around a single turn, the hero's or the enemy's, according
 * to who triggers it.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// RavenPoisonCritDamage needs at least one poison tick, as First throws on none; it divides by
    /// 1050, so a tick of 1575 reads as 1.5. The blind chance is the share of enemy blows that
    /// missed.
    /// </summary>
    static Dictionary<string, PromiseStage> Raven => new()
    {
        ["RavenPoisonStacksCount"] = new(StacksAfterTurn, "RavenExtraStacksChance 0", Rounds: 0, Count: 1),
        ["RavenToxicBreathPoisonStacksCount"] = new(StacksAfterTurn, "RavenExtraStacksChance 0,RavenToxicBreathRadius 20", Rounds: 0,
            Count: 1),
        ["RavenAntidoteHealChance"] = new(Stats: "RavenExtraStacksChance 0", Count: 1, Health: 0.3f),
        ["RavenAntidoteHealAmount"] = new(table => Healed(table, () => table.Arena.Turn(table.Hero), of: 1000000),
            "RavenExtraStacksChance 0,RavenAntidoteHealChance 100", Rounds: 0, Count: 1, Health: 0.3f),
        ["RavenPlagueFeederHealAmount"] = new(table => Healed(table, () => table.Arena.Turn(Foe(table)), of: 1000000),
            "RavenExtraStacksChance 0", Rounds: 1, Count: 1, Health: 0.3f, Enemies: "Health 1500"),
        ["RavenPoisonCritChance"] = new(table => PromiseStage.Flashes(table) / (double)table.Arena.Hits.Count,
            "RavenExtraStacksChance 0", Count: 1, Noise: 0.03),
        ["RavenPoisonCritDamage"] = new(table => (double)Ticks(table).First().Damage / 1050,
            "RavenExtraStacksChance 0,RavenPoisonCritChance 100", Count: 1),
        ["RavenPoisonBlindChance"] = new(table => Suffered(table).Average(hit => hit.IsMissed ? 1 : 0), "RavenExtraStacksChance 0",
            Count: 1, Kind: "ranged-enemy"),
        ["RavenPoisonDamageReduction"] = new(table => (double)Hit(table, Foe(table), table.Hero).Damage, Rounds: 1),
        ["RavenMovementSpeedReduction"] = new(table => (double)Foe(table).GetStat(SA.MovementSpeed), Rounds: 1),
    };
}

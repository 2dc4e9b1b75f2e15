/*
 * Sets the stages for burn, flame and pillar stats, reading stacks, created projectiles or damage.
 * Pillar and back flames are switched off in several entries, as their hits would blur the count.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    /// <summary>
    /// The low-health boost starts from 300000 health less a silent 200000, so 100000 minus what
    /// remains is the damage of the round: 98500 left reads as 1500.
    /// </summary>
    static Dictionary<string, PromiseStage> Felorc => new()
    {
        ["FelorcBurnDamage"] = new(Stats: "FelorcFlameBack 0,FelorcPillarOfFireChance 0", Count: 1),
        ["FelorcBurnStacks"] = new(StacksAfterTurn, "FelorcFlameBack 0,FelorcPillarOfFireChance 0", Rounds: 0, Count: 1),
        ["FelorcBurnStackAmountOnWaveStart"] = new(table => Stacks(Foe(table)), Rounds: 0),
        ["FelorcFlameAmount"] = new(Shots, "FelorcFlameBack 0,FelorcPillarOfFireChance 0", Rounds: 0),
        ["FelorcFlameBack"] = new(table => Strikes(table).Count(), Rounds: 1, Count: 1),
        ["FelorcPillarOfFireDamage"] = new(Stats: "FelorcPillarOfFireChance 100"),
        ["FelorcTargetLowHPAttackBoost"] = new(table => 100000 - Foe(table).Health(), "FelorcBurnDamage 0,FelorcPillarOfFireChance 0",
            "Health 300000", Before: table => Foe(table).GetAttackable().AdjustCurrentHealthSilently(-200000), Count: 1, Rounds: 1),
        ["FelorcAttackBoostPerEnemyAliveAmount"] = new(Count: 1),
        ["FelorcHellfireMaxHPPercent"] = new(table => Damage(Casts(table)) / 900000000, "FelorcPillarOfFireChance 0", Rounds: 1,
            Count: 1),
    };
}

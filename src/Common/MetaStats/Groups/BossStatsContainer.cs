/*
 * Groups the stat attributes of boss skills, so that code reaches them as typed fields, not by
 * string id.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats of boss skills.</summary>
public sealed class BossStatsContainer
{
    public readonly StatAttribute
        HighDamageReduction, CumulatedResistanceAfterStun, SpecialProjectileAttackDelay, DispelDotsAttackDelay, SpellDamage,
        FireBuffInitialStacks, FireBuffAddedStacksPerTurn, FireBuffAttackBoost, VanishTurns;
}

namespace Brimvale.Common.MetaStats;

/// <summary>The stats through which the lines of ordinary gear wake and size the processors that every hero carries.</summary>
public sealed class GearStats
{
    public readonly StatAttribute
        SecondWindUsed, WaveCritStacks, FreshEnemyDamage, FreshEnemyHealth, BossOpenerDamage, AttackPerTurn, AttackPerCard, KillAttackMax,
        KillAttack, OpenerDamage, OpenerHealth, SecondWindHeal, SecondWindHealth, TemperAttack, TemperHealth, VolleyTurns, VolleyShots,
        CritPerDodge, CritDamagePerTurn, KillCritChance, KillCritDamage, CritHealChance, CritHeal, WaveCritChance, WaveCritDamage,
        AlmsHeal, AlmsKills, WaveHealChance, WaveHeal, CallusDefence, CallusHits, FirstHitHeal;

    /// <summary>Its modifiers are the counts that passives keep, so that they are saved with the battle.</summary>
    public readonly StatAttribute Memory;
}

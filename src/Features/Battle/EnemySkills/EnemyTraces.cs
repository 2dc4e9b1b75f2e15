namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>The modifiers that enemy skills leave on a hero and take away themselves.</summary>
public static class EnemyTraces
{
    /// <summary>For stats that were saved in the middle of a wave: the skills that would have cleaned up are gone.</summary>
    public static void RemoveFrom(RuntimeStatsContainer heroStats)
    {
        foreach (var stat in heroStats.Stats.ToArray())
        {
            foreach (var trace in stat.StatModifiers.FindAll(IsTrace)) stat.RemoveModifier(trace);
        }
    }

    static bool IsTrace(StatModifier modifier) => modifier.SourceID?.Split('_')[0]
        is nameof(UnitOnSuccessfulHitApplyWaveStatEffectBehaviour) or nameof(UnitEnemyHeroStatAuraBehaviour);
}

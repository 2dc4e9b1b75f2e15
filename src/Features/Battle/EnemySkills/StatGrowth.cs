namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Stats of one unit that rise step by step; each carries its total as a single modifier.</summary>
sealed class StatGrowth(RuntimeStatsContainer stats, IReadOnlyList<SerializableMetaStatModifier> steps, string sourceId)
{
    public int Level { get; private set; }

    public void Grow() => SetLevel(Level + 1);

    public void Clear() => SetLevel(0);

    void SetLevel(int level)
    {
        Level = level;
        for (var i = 0; i < steps.Count; i++)
        {
            if (steps[i].Value > 0) stats.SetModifier(steps[i], (BigFloat)steps[i].Value * level, $"{sourceId}_{i}");
        }
    }
}

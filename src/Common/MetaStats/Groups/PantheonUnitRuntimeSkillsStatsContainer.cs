namespace Brimvale.Common.MetaStats;

/// <summary>The stats of the skills that league units carry.</summary>
public sealed class PantheonUnitRuntimeSkillsStatsContainer
{
    public readonly StatAttribute
        ExperienceBallsStealChance, ExperienceBallsStealAmount;
}

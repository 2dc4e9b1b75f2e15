namespace Brimvale.Common.MetaStats;

/// <summary>One source of permanent bonuses: a hero's level, the worn gear, the pets.</summary>
public interface IMetaStatsProvider
{
    event Action? OnStatsChanged;

    IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers();
}

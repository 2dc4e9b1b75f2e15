namespace Brimvale.Common.MetaStats;

public interface IStatValueProvider
{
    /// <summary>The final value of a stat; 0 when nothing gives it.</summary>
    BigFloat GetStatValue(string statAttributeId);
}

/// <summary>The permanent bonuses of several sources, gathered into stats.</summary>
public interface IMetaStatsContainer : IStatValueProvider
{
    event Action? OnStatsChanged;

    /// <summary>The live stats: always the same object, refilled whenever a source changes.</summary>
    RuntimeStatsContainer GetRuntimeStatsContainer();

    /// <summary>New stats for one battle or preview to keep and change.</summary>
    RuntimeStatsContainer CreateRuntimeStatsContainer();
}

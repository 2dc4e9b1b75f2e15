namespace Brimvale.Common.Units;

/// <summary>A unit to spawn, with the stats that it fights with.</summary>
public sealed class UnitWithStats(string unitDefinitionId, RuntimeStatsContainer statsContainer)
{
    public string UnitDefinitionId = unitDefinitionId;
    public RuntimeStatsContainer StatsContainer = statsContainer;
}

namespace Brimvale.Common.Campaign;

/// <summary>What the plan puts in place of gear and card levels, for tests and balancing. A player gets nothing from it.</summary>
public interface IPlannedBonusProvider : IMetaStatsProvider;

/*
 * Gives the analytics service access to the stored match numbers and counters. Setters hand their
 * field by reference to Change of the base class instead of assigning it here, so a new setter
 * should take the same way.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonAnalyticsRepository(IDataHandler handler, PantheonAnalyticsData data)
    : DataRepository<PantheonAnalyticsData>(handler, data)
{
    public int GetNextGameId() => _data.NextGameId;
    public void SetNextGameId(int gameId) => Change(ref _data.NextGameId, gameId);
    public int GetLastActiveGameId() => _data.LastActiveGameId;
    public void SetLastActiveGameId(int gameId) => Change(ref _data.LastActiveGameId, gameId);
    public int GetTrackedSeasonId() => _data.TrackedSeasonId;
    public void SetTrackedSeasonId(int seasonId) => Change(ref _data.TrackedSeasonId, seasonId);
    /// <summary>
    /// Returns the stored object itself, not a copy: changing its fields would bypass Change.
    /// </summary>
    public PantheonAnalyticsCountersData GetSeasonAggregates() => _data.SeasonAggregates;
    public void SetSeasonAggregates(PantheonAnalyticsCountersData counters) => Change(ref _data.SeasonAggregates, counters);
    public PantheonAnalyticsCountersData GetLifetimeAggregates() => _data.LifetimeAggregates;
    public void SetLifetimeAggregates(PantheonAnalyticsCountersData counters) => Change(ref _data.LifetimeAggregates, counters);
}

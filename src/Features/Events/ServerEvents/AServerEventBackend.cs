/*
 * Base for the events' server calls: Call wraps a request so that failures end in the log, and
 * CreateContext turns the server's relative timings into dates on the local view of server time.
 */
using BackendHttp;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>What the events' calls to the game server share.</summary>
/// <param name="eventName">For the log.</param>
public abstract class AServerEventBackend(string eventName, IDateTimeService clock, ILog log, BackendServer? server)
{
    public bool IsReachable => server is { IsOnline: true };

    /// <summary>
    /// With no server or client it gives default without logging; an exception is logged and gives
    /// default too. For a value type that is its zero value, not null, unless T is itself nullable.
    /// </summary>
    protected async Task<T?> Call<T>(string what, Func<BackendHttpClient, Task<T>> call)
    {
        try
        {
            return server?.Client is { } client ? await call(client) : default;
        }
        catch (Exception failure)
        {
            log.Warning($"Failed to {what} {eventName} event: {failure.Message}");
            return default;
        }
    }

    /// <summary>A round, still without its boards. No timing means that there is none.</summary>
    protected BackendEventContext CreateContext(string? id, LiveEventState status, TimingData? timing, int secondsUntilAutofill)
    {
        var now = clock.ServerNow;
        if (timing == null)
            return new() { status = LiveEventState.Inactive, startDate = now, endDate = now, matchMakingDate = now, lastSyncDate = now };

        // Deltas count seconds since the moment, so future ones are negative. With start 3600, end
        // -7200 and autofill 300, the round began an hour ago, ends in two hours, and matchmaking
        // ended 3300 seconds ago, which is 300 after the start.
        return new()
        {
            eventID = id ?? "",
            status = status,
            startDate = now.AddSeconds(-timing.StartDeltaSeconds),
            endDate = now.AddSeconds(-timing.EndDeltaSeconds),
            matchMakingDate = now.AddSeconds(secondsUntilAutofill - timing.StartDeltaSeconds),
            lastSyncDate = now,
        };
    }
}

namespace Brimvale.Common.LiveEvents;

/// <summary>The last good copy of the game server's calendar; empty until it has answered once.</summary>
public interface IBackendCalendarService
{
    event Action? OnInstancesUpdated;
    event Action? OnFetchFailed;

    /// <summary>The feature's first run in the list, which may be a finished one. That there is none is logged as an error.</summary>
    BackendCalendarInstance? GetTimedInstance(string featureId);

    BackendCalendarContainer? GetPermanentContainer(string featureId);
    IReadOnlyList<BackendCalendarInstance> GetAllTimedInstances();
    IReadOnlyList<BackendCalendarContainer> GetAllPermanentContainers();

    /// <summary>One of the two events follows; without a session the failure, at once.</summary>
    void RequestRefresh();
}

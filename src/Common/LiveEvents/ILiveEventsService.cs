namespace Brimvale.Common.LiveEvents;

/// <summary>The tabs of the events screen.</summary>
public enum EEventsPanels { Challenges, LiveEvents }

/// <summary>All live events together.</summary>
public interface ILiveEventsService
{
    event Action? OnChanged;

    IReadOnlyList<ILiveEvent> GetAllLiveEvents();
}

using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>Each week one run of one event has an S-gear token as its top prize.</summary>
public interface IWeeklyTopTokenService
{
    InjectionDecision DecideForCurrentWeek();

    /// <summary>Whether the event's run, which stays its own until its result is claimed, is the week's chosen one.</summary>
    bool IsGivingSGearTokenThisWeek(ILiveEvent? liveEvent);

    /// <summary>If it is, the list ends with one token and holds no other.</summary>
    bool TryInjectTop1Token(ILiveEvent? liveEvent, IList<IReward>? rank1Rewards);

    /// <summary>The same for a run from which its event has moved on.</summary>
    bool TryInjectTop1Token(LiveEventType type, DateTime start, IList<IReward> rank1Rewards);
}

namespace Brimvale.Common.LiveEvents;

/// <summary>The race for balls.</summary>
public interface ITolvatRaceService : ILiveEvent
{
    /// <summary>None until the list of participants has been made.</summary>
    TolvatRacePlayerInfo? MyPlayer { get; }
}

using Brimvale.Common.Players;

namespace Brimvale.Common.LiveEvents;

/// <summary>The game server's view of one live event.</summary>
public sealed class BackendEventContext
{
    public string eventID = "";
    public LiveEventState status;
    public DateTime startDate;
    public DateTime endDate;
    public DateTime matchMakingDate;
    public DateTime lastSyncDate;
    public List<IRankedUserInfo> localUsers = [];
    public List<IRankedUserInfo> globalUsers = [];

    /// <summary>The league of the global user at the same index.</summary>
    public List<int> globalUsersLeagues = [];

    public IRankedUserInfo? myGlobalUser;
}

public static class BackendServiceConstants
{
    /// <summary>How long an event waits for the game server.</summary>
    public const float CALL_TIMEOUT_SECONDS = 15;
}

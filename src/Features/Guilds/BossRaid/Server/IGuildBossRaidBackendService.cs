using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>The raid's calls to the game server. Each answer makes a new record.</summary>
public interface IGuildBossRaidBackendService
{
    event Action<IGuildBossRaidData>? OnGuildBossRaidDataReceived;
    event Action<IGuildBossRaidData>? OnGuildBossRaidPreviousDataReceived;

    /// <summary>Closes the player's finished raid.</summary>
    void Claim(Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <param name="onRefused">The server has answered: the fight doesn't count. Gets the error's code.</param>
    /// <param name="onFailure">There was no answer. The same may be sent again, and counts once.</param>
    void CompleteFight(
        UnreportedFight fight, Action? onSuccess, Action<string>? onRefused, Action? onFailure, bool displayErrors);

    void PurchaseTicket(Action? onSuccess, Action? onFailure, bool displayErrors);
    void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors);
    void FetchPrevious(Action? onSuccess, Action? onFailure, bool displayErrors);
    bool IsInitialized();
    void DebugEndBossRaid(string eventID);

    void DebugCreateBossRaidEvent(int duration, int startInSecs, int bossCountParam, int initialTickets, int nextFreeTicketIntervalMinutes,
        int purchaseTicketsQuantityParam, int purchasableTicketResetMinutesParam, int maxPurchasesWithinIntervalParam,
        string boostedHeroParam, int maxTickets, int bossID);

    void ResetPurchasedTickets();
}

/*
 * Sends the raid's requests to the game server and publishes the event data of the answers as new
 * records, the current raid and the previous one through separate events. Each request goes
 * through the inherited Call, together with a handler for its answer, a text for the failure and
 * the failure callback. Most handlers end in Finish, which publishes the record before it calls
 * onSuccess, so that subscribers have the news before the caller goes on. Debug requests fetch the
 * raid again after their answer.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidBackendService(IGuildErrorsService guildErrorsService, IInstantiator instantiator, ILog log,
    BackendServer? backendServer = null) : GuildServerCalls(guildErrorsService, backendServer), IGuildBossRaidBackendService
{
    /// <summary>
    /// Goes along with each request here except the debug ones.
    /// </summary>
    const int MaxTopScores = 50;
    /// <summary>
    /// Only for raids created by DebugCreateBossRaidEvent.
    /// </summary>
    const int BossHealth = 10000;

    public event Action<IGuildBossRaidData>? OnGuildBossRaidDataReceived;
    public event Action<IGuildBossRaidData>? OnGuildBossRaidPreviousDataReceived;

    static BossRaidLeaderboardNumScores Scores => new() { MaxTopScores = MaxTopScores };

    public bool IsInitialized() => IsSignedIn;

    public void Claim(Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.BossRaidEndAsync(new() { LeaderboardNumScores = Scores }),
        answer => Finish(answer.Success, answer.EventData, onSuccess, onFailure, displayErrors),
        "Failed to claim Boss Raid", onFailure, displayErrors);

    /// <summary>
    /// Ends in one of three callbacks. The answer's handler chooses between onSuccess and
    /// onRefused, while onFailure goes only to Call. The key and the event's id come from the fight
    /// itself, so a report that is sent again carries the same ones.
    /// </summary>
    public void CompleteFight(
        UnreportedFight fight, Action? onSuccess, Action<string>? onRefused, Action? onFailure, bool displayErrors) => Call(
        client => client.BossRaidFightCompletedAsync(new()
        {
            LeaderboardNumScores = Scores,
            BossIndex = fight.BossIndex,
            Damage = fight.Damage,
            HeroId = fight.HeroID,
            FightKey = fight.Key,
            RoundId = fight.EventID,
        }),
        answer =>
        {
            // Whatever it says of the fight, it also tells how the raid stands.
            Receive(answer.EventData);
            // There is a raid only for who has a guild.
            var hasLeft = answer is { Status: FightCompletedStatus.NO_EVENT, EventData.State: State.DISABLED };
            // NO_EVENT with a disabled raid becomes GUILDBOSS_NO_GUILD; with any other state, or
            // without event data, it stays GUILDBOSS_NO_EVENT.
            var errorCode = $"GUILDBOSS_{(hasLeft ? "NO_GUILD" : answer.Status)}";
            // The record has been published by now, so these branches only report the outcome.
            // When errors are displayed, the refusal is handed to the error service instead of
            // being called here.
            if (answer.Success) onSuccess?.Invoke();
            else if (displayErrors) GuildErrorsService.FailWithErrorMessage(() => onRefused?.Invoke(errorCode), errorCode);
            else onRefused?.Invoke(errorCode);
        },
        "Failed to complete Boss Raid Fight", onFailure, displayErrors);

    public void PurchaseTicket(Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.BossRaidPurchaseTicketAsync(new() { LeaderboardNumScores = Scores }),
        answer =>
        {
            // Another device may have taken it.
            if (!answer.Success) Receive(answer.EventData);
            // Finish publishes data only on success, so the refused answer published above isn't
            // published twice. The server did answer, hence FAILURE in place of the default
            // NO_INTERNET.
            Finish(answer.Success, answer.EventData, onSuccess, onFailure, displayErrors, GuildErrorCodes.FAILURE);
        },
        "Failed to Purchase boss raid tickets", onFailure, displayErrors);

    public void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.BossRaidSyncAsync(new() { LeaderboardNumScores = Scores }),
        answer => Finish(answer.Success, answer.EventData, onSuccess, onFailure, displayErrors),
        "Failed to Fetch boss raid", onFailure, displayErrors);

    public void FetchPrevious(Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.BossRaidSyncPreviousAsync(new() { LeaderboardNumScores = Scores }),
        answer =>
        {
            // Goes out through its own event, and only if the answer succeeded and has data.
            if (answer is { Success: true, EventData: { } data }) OnGuildBossRaidPreviousDataReceived?.Invoke(NewRecord(data));
            // Gets null instead of the data, because Finish would publish the old raid as the
            // current one.
            Finish(answer.Success, null, onSuccess, onFailure, displayErrors);
        },
        "Failed to Fetch previous boss raid", onFailure, displayErrors);

    public void DebugEndBossRaid(string eventID) => Debug("Ending Boss Raid Debug", "Failed to End boss raid",
        client => client.BossRaidDebugEndRoundAsync(new() { RoundId = eventID }));

    /// <summary>
    /// Duration and start are in seconds, both intervals in minutes. Many neighbouring parameters
    /// are integers, so the compiler won't notice two that are swapped. The boss's id travels as
    /// text, which GuildBossRaidData parses back into a number.
    /// </summary>
    public void DebugCreateBossRaidEvent(int duration, int startInSecs, int bossCountParam, int initialTickets,
        int nextFreeTicketIntervalMinutes, int purchaseTicketsQuantityParam, int purchasableTicketResetMinutesParam,
        int maxPurchasesWithinIntervalParam, string boostedHeroParam, int maxTickets, int bossID) => Debug(
        "Starting new Boss Raid Debug", "Failed to Create boss raid",
        client => client.BossRaidDebugCreateRoundAsync(new()
        {
            DurationSecs = duration,
            StartInSecs = startInSecs,
            BossCount = bossCountParam,
            BossHealth = BossHealth,
            StartTickets = initialTickets,
            NextFreeTicketIntervalMinutes = nextFreeTicketIntervalMinutes,
            PurchaseTicketsQuantity = purchaseTicketsQuantityParam,
            PurchasableTicketResetMinutes = purchasableTicketResetMinutesParam,
            MaxPurchasesWithinInterval = maxPurchasesWithinIntervalParam,
            BoostedHero = boostedHeroParam,
            MaxTickets = maxTickets,
            BossId = bossID.ToString(),
        }));

    public void ResetPurchasedTickets() => Debug("Reset BossRaid Purchased Tickets Debug", "Failed to Reset boss raid tickets",
        client => client.BossRaidDebugResetPurchasesAsync(new()));

    /// <summary>
    /// The common end of an answer: success publishes and then calls onSuccess, failure publishes
    /// nothing and calls onFailure, directly or by way of the error service.
    /// </summary>
    void Finish(bool success, BossRaidEventData? data, Action? onSuccess, Action? onFailure, bool displayErrors,
        string errorCode = GuildErrorCodes.NO_INTERNET)
    {
        if (success)
        {
            Receive(data);
            onSuccess?.Invoke();
        }
        else if (displayErrors) GuildErrorsService.FailWithErrorMessage(onFailure, errorCode);
        else onFailure?.Invoke();
    }

    void Receive(BossRaidEventData? data)
    {
        // An answer without data raises no event, so subscribers keep the record they have.
        if (data != null) OnGuildBossRaidDataReceived?.Invoke(NewRecord(data));
    }

    GuildBossRaidData NewRecord(BossRaidEventData data) => instantiator.Create<GuildBossRaidData>(data);

    void Debug<T>(string logText, string failureText, Func<BackendHttpClient, Task<T>> call)
    {
        log.Warning(logText);
        // The content of the answer is ignored. The silent fetch brings the record that shows what
        // the debug call has changed.
        Call(call, _ => Fetch(null, null, displayErrors: false), failureText, null, displayError: false);
    }
}

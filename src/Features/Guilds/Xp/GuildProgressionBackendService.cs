/*
 * Turns requests about guild experience into calls on the backend client, all through the
 * inherited Call. Each passes the client method to use, a handler for the answer, a text for
 * failure and whether the error is displayed. A fetch hands its caller a result built from the
 * answer, while the debug calls drop theirs and only signal success, so new totals have to be
 * fetched afterwards.
 */
using Brimvale.Common.Guild;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

public interface IGuildProgressionBackendService
{
    /// <summary>
    /// Weekly figures that are null in the answer reach onSuccess as an empty collection.
    /// </summary>
    void FetchActivity(string guildID, Action<GuildXpActivityResult> onSuccess, Action? onFailure);
    void DebugSetXp(string guildID, long xp, Action? onSuccess, Action? onFailure);
    void DebugResetXp(string guildID, Action? onSuccess, Action? onFailure);
}

public sealed class GuildProgressionBackendService(IGuildErrorsService guildErrorsService, BackendServer? backendServer = null)
    : GuildServerCalls(guildErrorsService, backendServer), IGuildProgressionBackendService
{
    // Experience is fetched in passing, so the player hears nothing of a failure.
    public void FetchActivity(string guildID, Action<GuildXpActivityResult> onSuccess, Action? onFailure) => Call(
        client => client.TolvatGuildXpActivityAsync(new() { GuildId = guildID }),
        answer => onSuccess(new(answer.GuildXp, answer.GuildWeeklyXp, answer.PlayerWeeklyXp ?? [])),
        "Failed to fetch guild xp activity", onFailure, displayError: false);

    /// <summary>
    /// The amount is sent as given, with no lower limit applied here.
    /// </summary>
    public void DebugSetXp(string guildID, long xp, Action? onSuccess, Action? onFailure) => Call(
        client => client.DebugTolvatGuildXpSetAsync(new() { GuildId = guildID, Xp = xp }),
        _ => onSuccess?.Invoke(), "Failed to debug set guild xp", onFailure, displayError: true);

    public void DebugResetXp(string guildID, Action? onSuccess, Action? onFailure) => Call(
        client => client.DebugTolvatGuildXpResetAsync(new() { GuildId = guildID }),
        _ => onSuccess?.Invoke(), "Failed to debug reset guild xp", onFailure, displayError: true);
}

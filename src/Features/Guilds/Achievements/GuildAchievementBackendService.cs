/*
 * Sends the guild achievement calls to the game server and turns its answers into the game's own
 * types. Each method fills one request for the backend client, and the two instance Read methods
 * convert achievements and tier statuses in one place. Missing data becomes empty lists, so
 * callers need no null checks on them. Exceptions from the client are not caught here, while a
 * contribution or claim that the server turns down comes back as a result without success.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>The achievements' calls of the game server. Every failure reaches the caller.</summary>
public interface IGuildAchievementBackendService
{
    Task<IReadOnlyList<IGuildAchievementInfo>> SyncAsync(string guildID, string containerID);

    /// <summary>For any guild; nothing can be claimed in the answer.</summary>
    Task<IReadOnlyList<IGuildAchievementInfo>> GetAsync(string guildID, string containerID);

    /// <param name="key">The deed's own, which makes sending it twice harmless.</param>
    Task<GuildAchievementMutationResult> ContributeAsync(
        string guildID, string containerID, string achievementId, long amount, string? key);

    /// <param name="key">The claim's own, which makes sending it twice harmless.</param>
    Task<GuildAchievementMutationResult> ClaimTierAsync(
        string guildID, string containerID, string achievementId, int tierIndex, string key);
    Task<GuildAchievementConfigsResult> GetConfigsAsync(string containerID);
    Task DebugResetAsync(string guildId);
    Task DebugSetProgressAsync(string guildId, string achievementId, long progress, string containerId);
    Task DebugUnlockAllAsync(string guildId, string containerId);

    /// <summary>Answers what was wrong with it, if anything.</summary>
    Task<string?> DebugSetXpConfigAsync(string weeklyResetDay, int weeklyResetHour);
}

public sealed class GuildAchievementBackendService(ILog log, BackendServer? backendServer = null) : IGuildAchievementBackendService
{
    /// <summary>
    /// Looked up at each call, so the service can be built without a server and fails only when
    /// used. The async methods deliver this exception through their task; the debug methods without
    /// async throw it straight from the call.
    /// </summary>
    BackendHttpClient Client => backendServer?.Client ?? throw new InvalidOperationException("The game runs without a server.");

    public async Task<IReadOnlyList<IGuildAchievementInfo>> SyncAsync(string guildID, string containerID) =>
        Read((await Client.TolvatGuildAchievementsSyncAsync(new() { GuildId = guildID, ContainerId = containerID })).Data);

    public async Task<IReadOnlyList<IGuildAchievementInfo>> GetAsync(string guildID, string containerID)
    {
        // The request takes a list of guilds and the answer is keyed by guild ID. Only one is
        // asked for, and if it is absent from the answer the result is an empty list.
        var answer = await Client.TolvatGuildAchievementsGetAsync(new() { GuildId = [guildID], ContainerId = containerID });
        return Read(answer.Data?.GetValueOrDefault(guildID));
    }

    public async Task<GuildAchievementMutationResult> ContributeAsync(
        string guildID, string containerID, string achievementId, long amount, string? key)
    {
        var answer = await Client.TolvatGuildAchievementsContributeAsync(
            new() { GuildId = guildID, ContainerId = containerID, AchievementId = achievementId, Amount = amount, ContributionKey = key });
        // Success needs the data as well. An answer that reports success but brings none counts as
        // a failure, so the empty list that Read makes of it is not taken for the guild's new
        // state.
        return new(answer.Success && answer.Data != null, Read(answer.Data));
    }

    public async Task<GuildAchievementMutationResult> ClaimTierAsync(
        string guildID, string containerID, string achievementId, int tierIndex, string key)
    {
        var answer = await Client.TolvatGuildAchievementsClaimTierAsync(
            new() { GuildId = guildID, ContainerId = containerID, AchievementId = achievementId, TierIndex = tierIndex, ClaimKey = key });
        // The same rule as for a contribution: a claim without returned data is not a success.
        return new(answer.Success && answer.Data != null, Read(answer.Data));
    }

    public async Task<GuildAchievementConfigsResult> GetConfigsAsync(string containerID)
    {
        var answer = await Client.TolvatGuildAchievementsGetConfigsAsync(new() { ContainerId = containerID });
        return new((answer.Config?.Achievements ?? []).ToDictionary(entry => entry.Key, entry => Read(entry.Value)));

        // An achievement without a config or tiers keeps its key and gets an empty tier list. The
        // tiers stay in the server's order, which matters to anyone who looks them up by position.
        static GuildAchievementServerConfig Read(TolvatGuildAchievementConfig? config) => new((config?.Tiers ?? [])
            .ConvertAll(tier => new GuildAchievementTierServerConfig(tier.Threshold, tier.XpReward, tier.CoinReward)));
    }

    public Task DebugResetAsync(string guildId) => Client.DebugTolvatGuildAchievementsResetAsync(new() { GuildId = guildId });

    public Task DebugSetProgressAsync(string guildId, string achievementId, long progress, string containerId) =>
        Client.DebugTolvatGuildAchievementsSetProgressAsync(
            new() { GuildId = guildId, AchievementId = achievementId, Progress = progress, ContainerId = containerId });

    public Task DebugUnlockAllAsync(string guildId, string containerId) =>
        Client.DebugTolvatGuildAchievementsUnlockAllAsync(new() { GuildId = guildId, ContainerId = containerId });

    /// <summary>
    /// Hands on the answer's error text as it is; a refused setting is not thrown as an exception.
    /// </summary>
    public async Task<string?> DebugSetXpConfigAsync(string weeklyResetDay, int weeklyResetHour) =>
        (await Client.DebugTolvatGuildAchievementsSetXpConfigAsync(
            new() { WeeklyResetDay = weeklyResetDay, WeeklyResetHour = weeklyResetHour })).Error;

    /// <summary>
    /// A missing ID becomes an empty string and missing tiers an empty list. The lambdas name their
    /// interface return types because ConvertAll would otherwise build lists of the concrete
    /// records, and a List of those does not convert to a List of the interface.
    /// </summary>
    List<IGuildAchievementInfo> Read(TolvatGuildAchievementsData? data) => (data?.Achievements ?? []).ConvertAll(
        IGuildAchievementInfo (each) => new GuildAchievementInfo(each.AchievementId ?? "", each.Progress,
            (each.Tiers ?? []).ConvertAll(
                IGuildAchievementTierInfo (tier) => new GuildAchievementTierInfo(tier.TierIndex, Read(tier.Status)))));

    /// <summary>
    /// The status is carried over by its number, so both enums must give the same number to the
    /// same status. The check is made against the server's enum: a status added there has to be
    /// added to the game's enum too. An undefined number is logged and read as Locked, which counts
    /// as a tier not yet reached.
    /// </summary>
    GuildAchievementTierStatus Read(TolvatGuildAchievementTierStatus status)
    {
        if (Enum.IsDefined(status)) return (GuildAchievementTierStatus)status;
        log.Warning($"[GuildAchievementBackendService] Unknown tier status: '{(int)status}', defaulting to Locked");
        return GuildAchievementTierStatus.Locked;
    }
}

/*
 * Loads any guild's achievements for viewing and keeps the latest answer. Fetch notes the guild,
 * clears the old list and starts FetchAsync, which gets the server configs if needed and then the
 * progress. Achievements that only the configs know are filled in as not begun. _guildID marks the
 * guild wanted last, so a late answer for another one is dropped without calling either callback.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildAchievementReadService(IGuildAchievementBackendService backendService,
    IGuildFeatureInstanceProvider featureInstanceProvider, IGuildAchievementConfig config, ILog log) : IGuildAchievementReadService
{
    IReadOnlyList<IGuildAchievementInfo> _achievements = [];
    GuildAchievementConfigsResult? _serverConfigs;
    string _guildID = "";

    public event Action? OnAchievementsChanged;

    public IReadOnlyList<IGuildAchievementInfo> GetAchievements() => _achievements;
    public IReadOnlyDictionary<string, GuildAchievementServerConfig>? GetServerConfigs() => _serverConfigs?.Achievements;
    public IReadOnlyList<GuildAchievementConfigEntry> GetAllAchievements() => config.GetAllAchievements();

    public void Fetch(string guildID, Action? onSuccess = null, Action? onFailure = null)
    {
        _guildID = guildID;
        if (_achievements.Count > 0)
        {
            _achievements = [];
            OnAchievementsChanged?.Invoke();
        }
        FetchAsync(guildID, onSuccess, onFailure).LogFailure();
    }

    async Task FetchAsync(string guildID, Action? onSuccess, Action? onFailure)
    {
        if (featureInstanceProvider.GetAchievementContainerId() is not { } containerId)
        {
            onFailure?.Invoke();
            return;
        }

        try
        {
            // Configs are kept once they hold an entry; an empty or failed answer is asked for
            // again at the next fetch.
            if (_serverConfigs is not { Achievements.Count: > 0 }) _serverConfigs = await backendService.GetConfigsAsync(containerId);
        }
        catch (Exception failure)
        {
            // Not fatal: progress can be shown without configs, only without the achievements they
            // would have added.
            log.Warning($"[GuildAchievementReadService] Failed to fetch server configs: {failure.Message}");
        }

        try
        {
            var achievements = BuildAchievementsWithFallback(await backendService.GetAsync(guildID, containerId));
            // Another guild's hall has been opened meanwhile.
            if (guildID != _guildID) return;
            _achievements = achievements;
        }
        catch (Exception failure)
        {
            log.Warning($"[GuildAchievementReadService] Fetch failed: {failure.Message}");
            onFailure?.Invoke();
            return;
        }
        // Outside the try block, so an exception from a listener is not reported as a failed
        // fetch.
        OnAchievementsChanged?.Invoke();
        onSuccess?.Invoke();
    }

    List<IGuildAchievementInfo> BuildAchievementsWithFallback(IReadOnlyList<IGuildAchievementInfo> achievements)
    {
        // If the configs know A and C and the answer brings only A, the result is A followed by an
        // empty C with as many locked tiers as its config.
        var missing = (_serverConfigs?.Achievements ?? new Dictionary<string, GuildAchievementServerConfig>())
            .Where(entry => entry.Key != "" && !achievements.Any(known => known.AchievementId == entry.Key));
        return [.. achievements, .. missing.Select(entry => GuildAchievementInfo.Empty(entry.Key, entry.Value.Tiers.Count))];
    }
}

/*
 * Keeps the guild's achievements as the server last told them and claims the rewards of their
 * tiers. News of the guild or the calendar leads to Fetch, which syncs, replaces the list through
 * Accept and raises OnAchievementsChanged. A claim is entered in the shared GuildClaims before it
 * is sent and is then either settled or marked as lost, so that ClaimLostTiers can ask for it
 * again. Both paths remember the guild they asked for, because the player may change guilds during
 * an await.
 */
using System.Globalization;
using Brimvale.Common.Guild;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Guilds;

public sealed partial class GuildAchievementService : IGuildAchievementService, IDisposable
{
    const string TierClaims = "achievement/";

    readonly IGuildContributionService _contributionService;
    readonly IGuildService _guildService;
    readonly IGuildAchievementBackendService _backendService;
    readonly IGuildFeatureInstanceProvider _featureInstanceProvider;
    readonly IGuildAchievementConfig _config;
    readonly IGuildAchievementAnalyticsService _analyticsService;
    readonly IGuildErrorsService _errorsService;
    readonly IGuildProgressionService _progressionService;
    readonly IBackendCalendarService _calendarService;
    readonly GuildClaims _claims;
    readonly ILog _log;
    readonly ContributionQueue _contributionQueue;
    /// <summary>
    /// Replaced as a whole by Accept, and emptied when the guild changes or is gone.
    /// </summary>
    IReadOnlyList<IGuildAchievementInfo> _achievements = [];
    /// <summary>
    /// Null until the first load. Once it holds achievements it is kept, also when the guild
    /// changes.
    /// </summary>
    GuildAchievementConfigsResult? _serverConfigs;
    /// <summary>
    /// The guild last seen by HandleGuildChanged, which needs it to tell new data of the same guild
    /// from another guild.
    /// </summary>
    string _guildID;

    public GuildAchievementService(IGuildContributionService contributionService, IGuildService guildService,
        IGuildAchievementBackendService backendService, IGuildFeatureInstanceProvider featureInstanceProvider,
        IGuildAchievementConfig config, IGuildAchievementAnalyticsService analyticsService, IGuildErrorsService errorsService,
        IGuildProgressionService progressionService, IBackendCalendarService calendarService, GuildClaims claims, WaitingDeeds deeds,
        Scheduler scheduler, ILog log)
    {
        (_contributionService, _guildService, _backendService) = (contributionService, guildService, backendService);
        (_featureInstanceProvider, _config, _analyticsService) = (featureInstanceProvider, config, analyticsService);
        (_errorsService, _progressionService, _calendarService) = (errorsService, progressionService, calendarService);
        (_claims, _log) = (claims, log);
        // The lambda reads the deeds when the queue asks for them, not now; WhenLoaded below
        // decides when the queue starts.
        _contributionQueue = new(scheduler, () => deeds.ForAchievements, deeds.Save, ContributeAsync);
        _guildID = GuildID;
        contributionService.OnContribution += HandleContribution;
        guildService.OnGuildChanged += HandleGuildChanged;
        calendarService.OnInstancesUpdated += OnInstancesUpdated;
        deeds.WhenLoaded(_contributionQueue.Start);
    }

    public event Action? OnAchievementsChanged;

    /// <summary>Empty without a guild.</summary>
    string GuildID => _guildService.GetUserGuildInfo().GetID();

    public IReadOnlyList<IGuildAchievementInfo> GetAchievements() => _achievements;
    public IReadOnlyDictionary<string, GuildAchievementServerConfig>? GetServerConfigs() => _serverConfigs?.Achievements;
    public IReadOnlyList<GuildAchievementConfigEntry> GetAllAchievements() => _config.GetAllAchievements();

    /// <summary>
    /// Also true for a tier whose claim got no answer, since StatusOf turns it back into Claimable.
    /// </summary>
    public bool HasClaimableRewards() =>
        _achievements.Any(achievement => achievement.Tiers.Any(tier => tier.Status == GuildAchievementTierStatus.Claimable));

    public void Fetch(Action? onSuccess = null, Action? onFailure = null) => FetchAsync(onSuccess, onFailure).LogFailure();

    public void ClaimTier(string achievementId, int tierIndex, Action? onSuccess = null, Action? onFailure = null) =>
        ClaimTierAsync(achievementId, tierIndex, onSuccess, onFailure).LogFailure();

    /// <summary>
    /// Asks again for each tier whose answer was lost and reports its coins. The configs can be
    /// read with "!" because ClaimTierAsync reaches onSuccess only after TryLoadConfigs has
    /// returned true.
    /// </summary>
    public void ClaimLostTiers(Action<long> onGranted)
    {
        foreach (var lost in _claims.GetLost(TierClaims))
        {
            // Undoes ClaimOf: "achievement/wolves/2" gives the id "wolves" and tier 2. The pattern
            // wants exactly three parts, so an id must not contain a slash.
            var (id, tier) = lost.Split('/') is [_, var name, var index] ? (name, int.Parse(index, CultureInfo.InvariantCulture)) : ("", 0);
            ClaimTier(id, tier, () => onGranted(_serverConfigs!.Achievements[id].Tiers[tier].CoinReward));
        }
    }

    public void Dispose()
    {
        _contributionService.OnContribution -= HandleContribution;
        _guildService.OnGuildChanged -= HandleGuildChanged;
        _calendarService.OnInstancesUpdated -= OnInstancesUpdated;
    }

    static string ClaimOf(string achievementId, int tierIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"{TierClaims}{achievementId}/{tierIndex}");

    // The guild's data comes again and again; only another guild has other achievements.
    void HandleGuildChanged()
    {
        // The old list goes before the event is raised, or listeners would still read the former
        // guild's achievements.
        if (_guildID != GuildID)
        {
            _guildID = GuildID;
            _achievements = [];
            OnAchievementsChanged?.Invoke();
        }
        if (_guildID != "") Fetch();
    }

    // At the start the calendar comes after the guild, and nothing can be asked without it.
    void OnInstancesUpdated()
    {
        // Once a list is there, further calendar updates cause no fetch.
        if (_achievements.Count == 0 && _guildService.HasGuild()) Fetch();
    }

    async Task FetchAsync(Action? onSuccess, Action? onFailure)
    {
        // The event comes before onSuccess, so listeners have been told of the new list when the
        // caller continues. On failure the old list stays and no event is raised.
        if (await TrySync())
        {
            OnAchievementsChanged?.Invoke();
            onSuccess?.Invoke();
        }
        else onFailure?.Invoke();
    }

    async Task<bool> TrySync()
    {
        // Having no guild is a valid state: the list becomes empty and the sync counts as a
        // success.
        if (GuildID is not { Length: > 0 } guildID)
        {
            _achievements = [];
            return true;
        }

        if (_featureInstanceProvider.GetAchievementContainerId() is not { } containerId) return false;
        try
        {
            // False if the player changed guilds during the call; the answer is then dropped and
            // the fetch fails.
            if (!Accept(await _backendService.SyncAsync(guildID, containerId), guildID)) return false;
            // The result is ignored on purpose of the flow: a list without configs is still a
            // successful sync, and ClaimTierAsync tries the load again.
            await TryLoadConfigs(containerId);
            _analyticsService.TrackAchievementsSynced();
            return true;
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildAchievementService] Fetch failed: {failure.Message}");
            return false;
        }
    }

    async Task<bool> TryLoadConfigs(string containerId)
    {
        try
        {
            // Null and an empty answer both count as not loaded, so the next call asks again. A
            // failed request is only logged and leaves the method returning false.
            if (_serverConfigs is not { Achievements.Count: > 0 }) _serverConfigs = await _backendService.GetConfigsAsync(containerId);
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildAchievementService] Failed to fetch server configs: {failure.Message}");
        }
        return _serverConfigs is { Achievements.Count: > 0 };
    }

    /// <summary>Drops an answer about a guild that the player has left meanwhile.</summary>
    bool Accept(IReadOnlyList<IGuildAchievementInfo> achievements, string guildID)
    {
        // GuildID is read anew here, while the parameter was taken before the await. The statuses
        // below are worked out once, at this moment; a later change in the claims shows only after
        // the next Accept.
        if (guildID != GuildID) return false;
        _achievements = [.. achievements.Select(IGuildAchievementInfo (each) => new GuildAchievementInfo(each.AchievementId, each.Progress,
            [.. each.Tiers.Select(tier => new GuildAchievementTierInfo(tier.TierIndex, StatusOf(each.AchievementId, tier)))]))];
        return true;
    }

    // Taken on the server, but the answer was lost, so nobody has been paid.
    GuildAchievementTierStatus StatusOf(string achievementId, IGuildAchievementTierInfo tier) =>
        tier.Status == GuildAchievementTierStatus.Claimed && _claims.IsUnanswered(ClaimOf(achievementId, tier.TierIndex))
            ? GuildAchievementTierStatus.Claimable
            : tier.Status;

    async Task ClaimTierAsync(string achievementId, int tierIndex, Action? onSuccess, Action? onFailure)
    {
        // Taken before the first await, so the answer and the tracking belong to the guild that
        // was asked.
        var (guildID, claim) = (GuildID, ClaimOf(achievementId, tierIndex));

        // Whoever pays needs to know how much, and a tier can be claimed only once.
        if (!_errorsService.InternetReachabilityCheck() || _featureInstanceProvider.GetAchievementContainerId() is not { } containerId
            || !await TryLoadConfigs(containerId) || !_claims.TryAsk(claim, out var key))
        {
            // Nothing was sent. TryAsk stands last in the condition, so a claim is entered only
            // once the connection, the container and the configs are there; from then on it must
            // end in Lose or Settle.
            onFailure?.Invoke();
            return;
        }

        GuildAchievementMutationResult result;
        try
        {
            result = await _backendService.ClaimTierAsync(guildID, containerId, achievementId, tierIndex, key);
        }
        catch (Exception failure)
        {
            // An exception does not tell whether the server granted the tier, so the claim is
            // marked as lost, not as settled.
            _claims.Lose(claim);
            _log.Warning($"[GuildAchievementService] ClaimTier failed: {failure.Message}");
            onFailure?.Invoke();
            return;
        }

        // Must come before Accept, whose StatusOf asks whether this claim is unanswered; otherwise
        // the tier just answered could be shown as claimable again.
        _claims.Settle(claim);
        // An empty list is taken as no news, and the present one stays.
        if (result.Achievements.Count > 0) Accept(result.Achievements, guildID);
        if (!result.Success)
        {
            // Raised for a refusal too, because Accept may already have replaced the list.
            OnAchievementsChanged?.Invoke();
            onFailure?.Invoke();
            return;
        }

        TrackClaim(guildID, achievementId, tierIndex);
        _progressionService.Fetch(persistCache: true);
        OnAchievementsChanged?.Invoke();
        onSuccess?.Invoke();
    }
}

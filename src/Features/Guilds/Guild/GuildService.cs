/*
 * Manages the player's membership: fetching, joining, founding and leaving a guild, and reporting
 * all this to the play log. Requests go to IGuildBackendService, and whatever guild it raises
 * passes through OnGuildReceived, which refreshes the cache, compares the guild before and after,
 * and then raises OnGuildChanged. That happens before the request's own success callback, so
 * _pendingJoinType and _leaving must be set before a request is sent. Founding is also tracked in
 * GuildClaims, so that it is paid for even if the server's answer was lost.
 */
using BackendHttp;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

public sealed class GuildService : IGuildService, IDisposable
{
    const string AutoJoinType = "auto_join";
    const string RequestAcceptedType = "request_accepted";
    const string Founding = "founding";

    readonly IGuildBackendService _guildBackendService;
    readonly IGuildConfig _guildConfig;
    readonly IGuildRepository _guildRepository;
    readonly IGuildErrorsService _guildErrorsService;
    readonly IDateTimeService _dateTimeService;
    readonly IGuildAnalyticsService _guildAnalyticsService;
    readonly IGuildCachedDataHandler _cachedDataHandler;
    readonly IPlayerLevelService _playerLevelService;
    readonly IMainChapterInfoProvider _mainChapterInfoProvider;
    readonly IGuildProgressionService _guildProgressionService;
    readonly IUserInfoService _userInfoService;
    readonly IPlayerInfoService _playerInfoService;
    readonly Lazy<IGuildPerksService> _perks;
    readonly IDiamondsService _diamondsService;
    readonly GuildClaims _claims;
    readonly IDataHandler _saves;
    readonly TimeProvider _deviceTime;
    readonly BackendServer? _backendServer;

    /// <summary>
    /// Stands in until the server's constants arrive, so GetConstants never returns null.
    /// </summary>
    IGuildConstants _guildConstants = new TolvatGuildConstants();

    /// <summary>How the player is about to join, for the play log.</summary>
    string _pendingJoinType = "";

    /// <summary>What the play log says of a leave that the player has asked for.</summary>
    LeaveReport? _leaving;

    /// <summary>
    /// Written by ReportLeave when the player lost the guild without asking to leave, and handed
    /// out once by TakeFarewell.
    /// </summary>
    GuildFarewell? _farewell;

    public GuildService(IGuildBackendService guildBackendService, IGuildConfig guildConfig, IGuildRepository guildRepository,
        IGuildErrorsService guildErrorsService, IDateTimeService dateTimeService, IGuildAnalyticsService guildAnalyticsService,
        IGuildCachedDataHandler cachedDataHandler, IPlayerLevelService playerLevelService, IMainChapterInfoProvider mainChapterInfoProvider,
        IGuildProgressionService guildProgressionService, IUserInfoService userInfoService, IPlayerInfoService playerInfoService,
        Lazy<IGuildPerksService> perks, IDiamondsService diamondsService, GuildClaims claims, IDataHandler saves, TimeProvider deviceTime,
        BackendServer? backendServer = null)
    {
        (_guildBackendService, _guildConfig, _guildRepository) = (guildBackendService, guildConfig, guildRepository);
        (_guildErrorsService, _dateTimeService, _guildAnalyticsService) = (guildErrorsService, dateTimeService, guildAnalyticsService);
        (_cachedDataHandler, _playerLevelService) = (cachedDataHandler, playerLevelService);
        _mainChapterInfoProvider = mainChapterInfoProvider;
        (_guildProgressionService, _userInfoService, _playerInfoService) = (guildProgressionService, userInfoService, playerInfoService);
        (_diamondsService, _claims) = (diamondsService, claims);
        (_perks, _saves, _deviceTime, _backendServer) = (perks, saves, deviceTime, backendServer);

        guildBackendService.OnGuildReceived += OnGuildReceived;
        guildBackendService.OnGuildConstantsReceived += constants => _guildConstants = constants;
        guildProgressionService.OnGuildLevelUp += OnGuildLevelUp;

        // Somebody new plays on this device, whose settings still name the guild of the one before.
        guildRepository.WhenRepositoryCreated(() =>
        {
            if (HasGuild()) cachedDataHandler.RefreshGuild(null);
        });

        // The server wants the player's level, which other saves know.
        guildRepository.WhenLoaded(() => saves.WhenAllDataLoaded(FetchQuietly));
        // Signing in and loading the saves may finish in either order. Both lead to FetchQuietly,
        // which does nothing until the saves are there.
        backendServer?.OnUserAuthenticated += FetchQuietly;
    }

    public event Action? OnGuildChanged;

    public bool FeatureIsUnlocked => _playerLevelService.HasUnlocked(FeatureEnum.Guild);
    public bool ButtonIsUnlocked => _mainChapterInfoProvider.GetTopCompletedChapter() >= _guildConfig.GuildButtonEnabledChapter;
    public int FeaturedPlayerLevel => _guildConfig.FeatureEnabledPlayerLevel;

    /// <summary>
    /// Comes from the cached info, so it is known from the start, before the server has answered.
    /// It is empty without a guild.
    /// </summary>
    string GuildID => GetUserGuildInfo().GetID();

    public void FetchGuildData(Action? onSuccess, Action? onFailure, bool displayError)
    {
        if (!_guildErrorsService.InternetReachabilityCheck())
        {
            if (displayError) _guildErrorsService.DisplayErrorMessage(GuildErrorCodes.NO_INTERNET);
            onFailure?.Invoke();
            return;
        }

        _guildBackendService.Sync(_playerInfoService.GetPlayerLevel(), onSuccess, onFailure, displayError);
        // Fetched on the side: the callbacks and displayError speak only for the sync.
        _guildBackendService.GetConfig(null, null);
    }

    public void JoinGuild(string guildID, bool autoJoin, Action? onSuccess, Action? onFailure)
    {
        if (!IsReachable(onFailure)) return;
        // ReportJoin reads this when the guild arrives, which may be long after the request if a
        // leader has to accept it first.
        _pendingJoinType = autoJoin ? AutoJoinType : RequestAcceptedType;
        _guildBackendService.SendJoinRequest(guildID, () =>
        {
            onSuccess?.Invoke();
            // HasGuild is already up to date here, and tells a player who was let in at once from
            // one who still waits.
            _guildAnalyticsService.TrackGuildApply(autoJoin, HasGuild(), guildID);
        }, onFailure);
    }

    public void AutoJoinGuild(Action? onSuccess, Action? onFailure)
    {
        if (!IsReachable(onFailure)) return;
        _pendingJoinType = AutoJoinType;
        _guildBackendService.AutoJoin(() =>
        {
            onSuccess?.Invoke();
            _guildAnalyticsService.TrackGuildApply(autoJoin: true, HasGuild(), GuildID);
        }, onFailure);
    }

    public void CreateGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy,
        int minLevel, Action? onSuccess, Action? onFailure)
    {
        if (!IsReachable(onFailure)) return;
        // The key goes with the request and comes back as the guild's claim key, which
        // SettleLostFounding compares. If no key is granted, nothing is sent and the call fails.
        if (_claims.TryAsk(Founding, out var key))
        {
            _guildBackendService.CreateGuild(
                name, description, logoBackgroundID, logoIconID, policy, minLevel, minTier: 0, key, Succeed, Fail);
        }
        else onFailure?.Invoke();

        void Succeed()
        {
            // By now OnGuildReceived has already run for the new guild, and with it
            // SettleLostFounding, while this claim was still open.
            _claims.Settle(Founding);
            onSuccess?.Invoke();
            _guildAnalyticsService.TrackGuildCreation();
        }

        void Fail()
        {
            _claims.Lose(Founding);
            // A lost answer is reported as NO_INTERNET, a refusal by the word of its status. Only
            // after a refusal is it worth comparing the known guild's key at once. After a lost
            // answer that waits for the next guild to arrive. Lose has to come first, so that this
            // claim is among the lost ones.
            if (_guildErrorsService.LastErrorCode != GuildErrorCodes.NO_INTERNET) SettleLostFounding();
            onFailure?.Invoke();
        }
    }

    public void LeaveGuild(Action? onSuccess, Action? onFailure)
    {
        // Gathered before the request, because the cache no longer holds the guild when
        // ReportLeave runs. The count is of those who stay: 12 members give 11, and an unknown
        // guild gives 0 instead of -1.
        _leaving = new(_guildProgressionService.GetOwnLevel(),
            _guildProgressionService.GetPlayerWeeklyXp()?.GetValueOrDefault(_userInfoService.GetPlayerUserInfo().UserID) ?? 0,
            Math.Max((GetPlayerGuildHandler()?.GetGuildDetails().GetMembersCount() ?? 0) - 1, 0));
        _guildBackendService.Leave(GuildID, onSuccess, () =>
        {
            // Otherwise a later removal would be logged as voluntary.
            _leaving = null;
            onFailure?.Invoke();
        });
    }

    public bool HasGuild() => GuildID != "";

    /// <summary>
    /// Returns the farewell and forgets it, so that it is shown only once.
    /// </summary>
    public GuildFarewell? TakeFarewell()
    {
        var farewell = _farewell;
        _farewell = null;
        return farewell;
    }

    public IUserGuildInfo GetUserGuildInfo() => _cachedDataHandler.GetUserGuildInfo();
    public IPlayerGuildHandler? GetPlayerGuildHandler() => _cachedDataHandler.GetPlayerGuildHandler();
    public IGuildConfig GetConfig() => _guildConfig;
    public IGuildConstants GetConstants() => _guildConstants;
    public bool GetOnboardingSeen() => _guildRepository.GetOnboardingSeen();
    public void SetOnboardingSeen(bool seen) => _guildRepository.SetOnboardingSeen(seen);
    public DateTime GetLastView(GuildLastViewEnum screen) => _guildRepository.GetLastView(screen);

    // On the local clock, like the dates in the chat.
    public void SetLastViewAsNow(GuildLastViewEnum screen) => _guildRepository.SetLastView(
        screen, DateTime.SpecifyKind(_dateTimeService.ServerNow + _deviceTime.GetLocalNow().Offset, DateTimeKind.Unspecified));

    public void TriggerMainButtonClicked(bool locked) => _guildAnalyticsService.TrackGuildsButtonClicked(locked);

    public void Dispose() => _backendServer?.OnUserAuthenticated -= FetchQuietly;

    void FetchQuietly()
    {
        if (_guildRepository.IsLoaded() && _saves.IsAllDataLoaded()) FetchGuildData(null, null, displayError: false);
    }

    /// <summary>
    /// When this returns false, the error service has already been given onFailure, so callers must
    /// only return and not call it again.
    /// </summary>
    bool IsReachable(Action? onFailure)
    {
        if (_guildErrorsService.InternetReachabilityCheck()) return true;
        _guildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.NO_INTERNET);
        return false;
    }

    void OnGuildReceived(ITolvatGuild? guild)
    {
        // Read before RefreshGuild overwrites them. ReportLeave needs the ID and name of the guild
        // that is gone.
        var (previous, name) = (GuildID, GetUserGuildInfo().GetName());
        _cachedDataHandler.RefreshGuild(guild);
        if (HasGuild())
        {
            // From no guild to "a" is a join, from "a" to none is a leave, and "a" again is a
            // plain refresh.
            if (previous == "") ReportJoin();
            // The second condition gives a time to a player who is in a guild but has none saved,
            // from which the days of membership are then counted.
            if (previous == "" || _guildRepository.GetJoinTimestamp() == DateTime.MinValue) _guildRepository.SetJoinTimestamp(UtcNow());
        }
        else if (previous != "") ReportLeave(previous, name);
        SettleLostFounding();
        // Raised last, since listeners such as FormerGuild read the new guild from this service.
        OnGuildChanged?.Invoke();
    }

    // Whoever founds a guild pays for it on the server's yes, so a lost one would be free.
    void SettleLostFounding() => _claims.SettleLost(Founding, GetPlayerGuildHandler()?.GetGuild().GetClaimKey(),
        _diamondsService.CreateCost(_guildConfig.GetCreationCost()), EAnalyticsPlacementType.guild_creation);

    void ReportJoin()
    {
        // An empty type means that no request was made since the last join or the start of the
        // game, so the guild must have accepted an earlier one.
        _guildAnalyticsService.TrackMemberJoin(GuildID, _pendingJoinType == "" ? RequestAcceptedType : _pendingJoinType,
            _guildProgressionService.GetOwnLevel(), GetPlayerGuildHandler()?.GetGuildDetails().GetMembersCount() ?? 0);
        _pendingJoinType = "";
    }

    void ReportLeave(string guildID, string name)
    {
        var joined = _guildRepository.GetJoinTimestamp();
        // Without a join time this is 0. Otherwise only full days count: 47 hours give 1.
        var days = joined == DateTime.MinValue ? 0 : (int)(UtcNow() - joined).TotalDays;
        var report = _leaving ?? new LeaveReport(0, 0, 0);

        // Who has never joined has signed in to another account, and the guild was that of the one before.
        _farewell = _leaving == null && joined != DateTime.MinValue ? new(name, _guildBackendService.WasRemoved) : null;
        // The player's own request is the only sign of a voluntary leave. Without it the leave is
        // logged as "kicked", with zeros for level, XP and members left.
        _guildAnalyticsService.TrackMemberLeave(
            guildID, _leaving == null ? "kicked" : "voluntary", report.Level, report.Xp, days, report.MembersLeft);
        _leaving = null;
    }

    void OnGuildLevelUp(int previousLevel, int newLevel)
    {
        // Resolved only here, when a level is gained, and not in the constructor.
        var perk = _perks.Value.GetPerkForLevel(newLevel);
        _guildAnalyticsService.TrackLevelUp(
            GuildID, newLevel, _guildProgressionService.GetCurrentXp(), perk.Level >= 1 ? $"{perk.PerkType}_{perk.Value}" : null);
    }

    /// <summary>
    /// The device's clock both stamps the join and measures the days since, so the two stay
    /// comparable.
    /// </summary>
    DateTime UtcNow() => _deviceTime.GetUtcNow().UtcDateTime;

    readonly record struct LeaveReport(int Level, long Xp, int MembersLeft);
}

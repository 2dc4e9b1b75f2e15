/*
 * Reports the application, the session and the player's games as a list of named signals. The
 * constructor fixes what holds for the whole session, such as the date of the session before, and
 * its own moment counts as the start. UpdateInfo and UpdateAttributionInfo bring in what happens
 * later, and Signals joins both with counts read afresh from the analytic storage.
 */
using Zarnok.Analytics;
using static Zarnok.Ombra.Internal.OmbraSignalsConstants;

namespace Zarnok.Ombra.Internal;

/// <summary>The signals about the application and how it is played.</summary>
public sealed class OmbraAppSignalsCollector
{
    readonly AnalyticsManager _hub;
    readonly IAnalyticStorage _analyticStorage;
    readonly OmbraSignalsHelper _storage;
    readonly SessionInfo _session;
    readonly TimeProvider _time;
    /// <summary>
    /// The signal total_time is the whole seconds since this moment, held at 0 or above in case the
    /// clock is set back.
    /// </summary>
    readonly DateTime _startTime;
    readonly string _pmkVersion, _zkaUserId, _previousSessionStartDate;
    readonly string? _appStoreId;
    /// <summary>
    /// The signal game_count is the present count less this one: 40 at the start and 43 now give 3.
    /// </summary>
    readonly int _initialGameCount;
    OmbraAttributionData _attributionData;
    PerformanceMetricsAnalyticsInfo _perfMetrics;
    string? _attributionUserId;
    int _playTime, _gameWonCount;

    public OmbraAppSignalsCollector(AnalyticsManager hub, IAnalyticStorage analyticStorage, AnalyticsSessionManager sessions,
        AnalyticsUserIdHelper userId, AnalyticsSettings settings, ZarnokConfig config, OmbraSignalsHelper storage,
            TimeProvider? time = null)
    {
        (_hub, _analyticStorage, _storage, _session) = (hub, analyticStorage, storage, sessions.SessionInfo);
        _time = time ?? TimeProvider.System;
        _startTime = _time.GetUtcNow().UtcDateTime;
        _attributionData = storage.Get<OmbraAttributionData>(AttributionDataKey);
        // Hands over this session's start and gets the earlier one back in the same call.
        _previousSessionStartDate = storage.GetAndUpdateSessionDate(SessionStartDateKey, _startTime.ToIsoFormat());
        (_initialGameCount, _pmkVersion, _zkaUserId) = (analyticStorage.GetGameCount(), config.Version(), userId.GetUserId());
        // Null away from iOS, which leaves the signal out.
        _appStoreId = PlatformUtils.IsIOS ? settings.appleStoreId : null;
    }

    /// <summary>
    /// Lost games add play time too. Each duration is cut to whole seconds before it is added, so
    /// two games of 1,900 ms add 2.
    /// </summary>
    public void UpdateInfo(GameFinishedParameters game)
    {
        if (game.status) _gameWonCount++;
        _playTime += game.gameDuration / MILLIS_PER_SECOND;
    }

    public void UpdateInfo(PerformanceMetricsAnalyticsInfo metrics) => _perfMetrics = metrics;

    /// <summary>
    /// Replaces the attribution as a whole, in memory and in storage, so nothing of the former one
    /// is mixed in.
    /// </summary>
    public void UpdateAttributionInfo(AttributionAnalyticsInfo info) => _storage.Save(AttributionDataKey, _attributionData = new()
    {
        Network = info.Network,
        Campaign = info.Campaign,
        CostType = info.CostType,
        CostAmount = info.CostAmount,
        CostCurrency = info.CostCurrency,
    });

    /// <summary>In the order in which they are sent; one without a value is left out.</summary>
    public (string, object?)[] Signals() =>
    [
        ("engine_version", typeof(World).Assembly.GetName().Version?.ToString(3)),
        ("pemberkit_version", _pmkVersion),
        ("plugin_version", OmbraVersion.Version),
        ("session_id", _session.id),
        ("install_date", _analyticStorage.GetFirstAppLaunchDate()?.ToIsoFormat()),
        ("session_start_date", _startTime.ToIsoFormat()),
        ("prev_session_start_date", _previousSessionStartDate),
        ("app_open_count_since_install", _analyticStorage.GetAppLaunchCount()),
        ("session_count_since_install", _session.count),
        ("zka_user_id", _zkaUserId),
        ("mmp_id", AttributionUserId()),
        ("game_count_since_install", _analyticStorage.GetGameCount()),
        ("game_count", _analyticStorage.GetGameCount() - _initialGameCount),
        ("perf_metrics", new { bad_frames = _perfMetrics.BadFrames, terrible_frames = _perfMetrics.TerribleFrames }),
        ("game_count_success", _gameWonCount),
        ("play_time", _playTime),
        ("total_time", (int)Math.Max(0, (_time.GetUtcNow().UtcDateTime - _startTime).TotalSeconds)),
        ("appstore_id", _appStoreId),
        ("attribution", _attributionData.ToDictionary()),
    ];

    /// <summary>
    /// Asks the hub again at each call until it gives an id that is not empty, then keeps that one.
    /// </summary>
    string? AttributionUserId() =>
        string.IsNullOrEmpty(_attributionUserId) ? _attributionUserId = _hub.GetAttributionData()?.UserId : _attributionUserId;
}

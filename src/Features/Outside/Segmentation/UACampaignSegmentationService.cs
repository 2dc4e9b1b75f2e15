/*
 * Derives the player's segment from the campaign that brought them and decides whether full-screen
 * advertisements are shown. The constructor restores the state from the device's settings,
 * subscribes to the analytics manager and waits for the save, which OnRepositoryLoaded then
 * prefers unless it lacks the campaign. The first attribution fixes the campaign, and purchases in
 * the grace period add to the spending. ShouldShowFullScreenAd weighs segment, install date and
 * spending together.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Storage;
using Newtonsoft.Json;
using Zarnok.Analytics;

namespace Brimvale.Features.Segmentation;

/// <summary>
/// Spares players who came for purchases the full-screen advertisements: for a grace period, and for good if they spend enough in it.
/// The campaign is kept in the save and, in case that loses it, on the device.
/// </summary>
public sealed class UACampaignSegmentationService : IUACampaignSegmentationService, IDisposable
{
    /// <summary>
    /// The prefix is part of keys stored on the device, so a change to its spelling would cut off
    /// the values saved under it.
    /// </summary>
    const string Organic = "organic", Prefix = "iap_campain_";
    const string NetworkKey = Prefix + "network", CampaignKey = Prefix + "campaign", CapturedKey = Prefix + "is_captured";
    const string InstallDateKey = Prefix + "install_date", SpentKey = Prefix + "iap_spent";

    readonly UASegmentationConfig _config;
    readonly UACampaignSegmentationRepository _repository;
    readonly UACampaignSegmentationAnalytics _reports;
    readonly AnalyticsManager _hub;
    readonly IStoredSettings _settings;
    readonly ILog _log;
    readonly TimeProvider _time;
    /// <summary>
    /// Null when the JSON is empty or cannot be parsed; no campaign then matches, and all count as
    /// Blended.
    /// </summary>
    readonly CampaignKeyMappingData? _campaignKeysData;
    long _installDate;

    public UACampaignSegmentationService(GameConfig gameConfig, UACampaignSegmentationRepository repository,
        UACampaignSegmentationAnalytics reports, AnalyticsManager hub, IStoredSettings settings, ILog log, TimeProvider? time = null)
    {
        (_config, _repository, _reports, _hub) = (gameConfig.UASegmentationConfig, repository, reports, hub);
        (_settings, _log, _time) = (settings, log, time ?? TimeProvider.System);
        _campaignKeysData = ParseCampaignKeys();

        IsCaptured = settings.GetInt(CapturedKey) == 1;
        if (IsCaptured) (Network, Campaign) = (settings.GetString(NetworkKey), settings.GetString(CampaignKey));
        // A failed parse leaves the field at 0, so a missing, unreadable or zero date is handled
        // alike: the present moment is taken and stored.
        if (!long.TryParse(settings.GetString(InstallDateKey), out _installDate) || _installDate == 0)
            settings.SetString(InstallDateKey, $"{TrackInstallDate()}");

        Say(IsCaptured ? "Campaign already captured: " + Campaign : "Subscribed to attribution events");
        if (!IsCaptured) hub.OnAttributionChangedEvent += OnAttributionChanged;
        hub.OnPurchaseRewarded += TrackPurchaseRewarded;
        // Registered last, so that the callback finds the fields above set even if it is called at
        // once.
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public string? Network { get; private set; }
    public string? Campaign { get; private set; }
    public bool IsCaptured { get; private set; }
    public IUACampaignSegmentationRepository CampaignSegmentationRepository => _repository;

    /// <summary>
    /// The device's settings count until the save is loaded, and afterwards if they know a campaign
    /// that the save does not have. The answer can therefore change during a run.
    /// </summary>
    bool OverrideWithPlayerPref =>
        !_repository.IsLoaded() || (IsCaptured && !_repository.IsCaptured() && string.IsNullOrEmpty(_repository.GetCampaign()));

    /// <summary>
    /// Integer division gives whole days, rounded down: 47 hours after the install is day 1. With a
    /// grace period of 7, days 0 to 6 lie within it and day 7 does not.
    /// </summary>
    long DaysSinceInstall => (_time.GetUtcNow().UtcTicks - _installDate) / TimeSpan.TicksPerDay;
    bool IsWithinGracePeriod => DaysSinceInstall < _config.GracePeriodDays;
    float Spent => OverrideWithPlayerPref ? _settings.GetFloat(SpentKey) : _repository.GetIAPSpent();

    public bool ShouldShowFullScreenAd(Action<string?, SegmentType, string?, bool, bool>? callback = null)
    {
        // With the feature off, the callback is not called either, so no decision is reported.
        if (!_config.IsEnabled)
        {
            Say("Feature disabled, returning true (baseline behavior)");
            return true;
        }

        var segment = GetSegment(out _);
        Say($"Segment: {segment}, Campaign: {Campaign}");
        if (segment == SegmentType.IAP)
            Say("IAP segment - " + (_config.IsAdsForIAPForced ? "ForceAdsForIAP enabled, showing ads" : "No ads (premium experience)"));
        // Only the IAP segment can be spared. With 7 days and a goal of 10, day 3 shows nothing,
        // day 8 shows advertisements after spending 4 and none after spending 10. That last result
        // lasts, since purchases after the grace period are not counted.
        var shows = segment != SegmentType.IAP || _config.IsAdsForIAPForced || (!IsWithinGracePeriod && Spent < _config.SpendGoal);
        callback?.Invoke(Network, segment, Campaign, shows, IsWithinGracePeriod);
        return shows;
    }

    /// <summary>
    /// Asks for the decision without a callback, so reading the text reports none, though it does
    /// write log lines. The last figure is the length of the JSON text in characters.
    /// </summary>
    public string GetDebugInfo() => $"""
        Campaign Segmentation Debug Info:
        - Feature Active: {_config.IsEnabled}
        - Network: {Network ?? "NO NETWORK"}
        - Campaign: {Campaign ?? "NOT CAPTURED"}
        - Captured: {IsCaptured}
        - Segment: {GetSegment(out var reason)}
        - Match Reason: {reason}
        - Days Since Install: {DaysSinceInstall}
        - Grace Period: {_config.GracePeriodDays} days
        - Within Grace Period: {IsWithinGracePeriod}
        - IAP spent($): {Spent}/{_config.SpendGoal}
        - Should Show FS: {ShouldShowFullScreenAd()}
        - ForceAdsForIAP: {_config.IsAdsForIAPForced}
        - Contains Mappings: {_config.CampaignKeysJson?.Length ?? 0}

        """;

    public void Dispose()
    {
        // Removing a handler that is no longer attached does nothing, so this also suits a
        // campaign that was captured earlier.
        _hub.OnAttributionChangedEvent -= OnAttributionChanged;
        _hub.OnPurchaseRewarded -= TrackPurchaseRewarded;
    }

    CampaignKeyMappingData? ParseCampaignKeys()
    {
        try
        {
            if (!string.IsNullOrEmpty(_config.CampaignKeysJson))
                return JsonConvert.DeserializeObject<CampaignKeyMappingData>(_config.CampaignKeysJson);
            Say("No campaign keys JSON found (this is OK if using exact mappings)");
        }
        catch (JsonException mistake)
        {
            _log.Error($"[{nameof(UACampaignSegmentationService)}] Failed to parse campaign keys JSON: {mistake.Message}");
        }
        return null;
    }

    /// <summary>
    /// Starts the grace period at the present moment by setting _installDate; the caller stores the
    /// returned ticks in the settings or in the save.
    /// </summary>
    long TrackInstallDate()
    {
        _installDate = _time.GetUtcNow().UtcTicks;
        Say($"Install date tracked: {_installDate}");
        return _installDate;
    }

    void OnRepositoryLoaded()
    {
        // The save is loaded by now, so this is true only when the device knows a campaign that
        // the save lacks. What the constructor restored then stays in force.
        if (OverrideWithPlayerPref) return;
        (Network, Campaign, IsCaptured) = (_repository.GetNetwork(), _repository.GetCampaign(), _repository.IsCaptured());
        _installDate = _repository.GetInstallDate();
        if (_installDate == 0) _repository.SetInstallDate(TrackInstallDate());

        // The SDK starts with the program, so its report may be older than this service.
        if (_hub.Attribution is { } reported) OnAttributionChanged(reported);
    }

    void OnAttributionChanged(AttributionAnalyticsInfo info)
    {
        // The first report wins, whether it comes by the event or from OnRepositoryLoaded.
        if (IsCaptured) return;
        // A report without a campaign name counts as organic and as captured, so a later one with
        // a name changes nothing.
        var campaign = string.IsNullOrEmpty(info.Campaign) ? Organic : info.Campaign;
        (Network, Campaign, IsCaptured) = (info.Network, campaign, true);
        // Before the save is loaded the campaign goes only to the settings, from where
        // OverrideWithPlayerPref keeps it in force if the save turns out to have none.
        if (_repository.IsLoaded()) _repository.RegisterCampaign(Network, campaign);
        _settings.SetString(NetworkKey, Network ?? "");
        _settings.SetString(CampaignKey, campaign);
        _settings.SetInt(CapturedKey, 1);

        Say(":: Campaign captured: " + campaign);
        // Has to follow the assignment above, because GetSegment reads Campaign.
        _reports.TrackCampaignCaptured(Network, campaign, GetSegment(out _));
        _hub.OnAttributionChangedEvent -= OnAttributionChanged;
    }

    /// <summary>
    /// An organic campaign skips the keys altogether. For "Summer_Payers" the key "payers" fits,
    /// since case is ignored, and gives its segment with the reason "key:payers"; without a fitting
    /// key the result is Blended with "no_match".
    /// </summary>
    SegmentType GetSegment(out string reason)
    {
        var isOrganic = string.IsNullOrEmpty(Campaign) || Campaign.Equals(Organic, StringComparison.OrdinalIgnoreCase);
        var match = isOrganic ? null : _campaignKeysData?.Find(Campaign!);
        var segment = match?.Segment ?? SegmentType.Blended;
        reason = isOrganic ? Organic : match == null ? "no_match" : "key:" + match.Key;
        Say(isOrganic ? $"Campaign is organic -> Segment: {segment}"
            : match == null ? $"No match found for campaign '{Campaign}' -> Defaulting to Segment: {segment}"
            : $"Key match found for '{Campaign}' with key '{match.Key}' -> Segment: {segment}");
        return segment;
    }

    void TrackPurchaseRewarded(IIAPRewardedInfo purchase)
    {
        // Restoring costs nothing, and can be done as often as one likes.
        if (!IsWithinGracePeriod || purchase.PurchaseRestored == true) return;
        // Builds on whichever store counts at present and writes the sum to both: 4 spent and a
        // purchase of 5 leave 9 in each.
        var total = Spent + purchase.UsdPrice;
        // Logged before the writes, because Spent reads the store anew and would give the new
        // total as the old one.
        Say($"Purchase tracked - Amount: ${purchase.UsdPrice:F2}, Total spend: ${total} (was ${Spent:F2})");
        _repository.SetIAPSpent(total);
        _settings.SetFloat(SpentKey, total);
    }

    void Say(string line) => _log.Info($"[{nameof(UACampaignSegmentationService)}] {line}");
}

/*
 * Remembers a campaign's cooldown and the chains a player has begun, so that they outlast a
 * session. The constructor loads the file into _data, the methods work on that object, and Save
 * writes it back whole. Campaign calls ForgetAllBut, RemoveInvalidServerFeature and
 * AddDefaultServerFeatures in that order to merge the stored chains with the server's. Chains
 * passed to ListenFeature then keep the record current through their statuses.
 */
using Newtonsoft.Json;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Offers.Campaigns;

/// <summary>Keeps a campaign's <see cref="CampaignCache"/> in its file.</summary>
public sealed class CampaignProgression
{
    const string _cacheBaseFileName = "kestrova_campaigns_cache_";
    const string _cacheFileExtension = ".json";

    readonly ILog _log;
    readonly CacheSystem _cache;
    CampaignCache _data;

    public CampaignProgression(LiveContext context, string campaignName)
    {
        _log = context.Log;
        _cache = new CacheSystem(context, BuildCampaignName(campaignName));
        LoadCache();
    }

    /// <summary>
    /// The name becomes part of a file name, hence SafeName. Renaming a campaign makes it start
    /// with another file.
    /// </summary>
    public static string BuildCampaignName(string campaignName) =>
        _cacheBaseFileName + PublisherFiles.SafeName(campaignName) + _cacheFileExtension;

    public void LoadCache()
    {
        // Starting from an empty cache means that a missing, empty or malformed file leaves a
        // usable one behind.
        _data = new CampaignCache();
        try
        {
            if (_cache.ReadCache() is { Length: > 0 } text) _data = LiveJson.Read<CampaignCache>(text);
        }
        catch (JsonException failure)
        {
            _log.Error($"{_cache.FilePath}: {failure.Message}");
        }
    }

    public void ResetCache() => _cache.DeleteCache();

    /// <summary>A chain that the campaign has dropped can't be finished, and would keep every later one out.</summary>
    public void ForgetAllBut(List<string> offerIds)
    {
        // FindAll returns a separate list, so removing from the stored one doesn't disturb the
        // loop. The file is left alone until the next Save.
        foreach (var dropped in _data.GetFeatures().FindAll(feature => !offerIds.Contains(feature.id))) _data.Remove(dropped);
    }

    /// <summary>
    /// Touches this campaign's features alone. If a chain with id "a" is stored, a server feature
    /// "a" is removed, and so is a feature "b" of the same type.
    /// </summary>
    public void RemoveInvalidServerFeature(string campaignName, List<IServerFeature> serverFeatures) =>
        serverFeatures.RemoveAll(feature => feature.campaign == campaignName && !_data.IsValid(feature));

    public void AddDefaultServerFeatures(List<IServerFeature> serverFeatures) => serverFeatures.AddRange(_data.GetFeatures());

    public void ListenFeature(IFeature feature)
    {
        if (feature is NPO) feature.statusChanged += OnStatusChanged;
    }

    public void OnStatusChanged(string status, IFeature feature)
    {
        if (feature is not NPO { serverNPO: { } record } chain) return;
        // An endless chain never completes, but between two rounds nothing is under way.
        var isBetweenRounds = status == nameof(FeatureStatus.Idle) && chain is { isEndless: true, CurrentStep: 0 };
        // A bought step marks the chain as under way; Add ignores a record it already holds. An
        // endless chain that turns Idle at step 0 is removed, while at step 2 it stays and nothing
        // is saved.
        if (status == nameof(FeatureSetStatus.SubFeaturePurchaseSuccess)) _data.Add(record);
        else if (isBetweenRounds || status == nameof(NPOStatus.NPOCompleted)) _data.Remove(record);
        else return;
        Save();
    }

    public int GetCachedCooldownDuration() => _data.GetCooldownDuration();

    public DateTime GetCachedCooldownStartDate() => _data.GetCooldownStartDate();

    public void SetCooldown(int duration, DateTime startDate)
    {
        _data.SetCooldown(duration, startDate);
        Save();
    }

    public CampaignCache GetCachedData() => _data;

    void Save() => _cache.UpdateCacheIfNeeded(JsonConvert.SerializeObject(_data));
}

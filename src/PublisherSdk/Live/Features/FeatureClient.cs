/*
 * Initialize downloads the document, or falls back on what DocumentSources finds, and builds
 * campaigns before features, because features look their campaign up by name. A feature with valid
 * data that its campaign accepts becomes active; the others are invalidated and kept in a second
 * list. Trigger then offers a game event to the active features, and the validation methods move
 * features from active to invalid, never back. Item lookups and ownership checks rest on the same
 * document, so they find nothing before Initialize has read one.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers.Campaigns;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Offers;

/// <summary>Loads the document of offers, builds its campaigns and features, and keeps the usable ones apart from the rest.</summary>
public class FeatureClient(LiveContext context, OfferUrlHandler urlHandler, ConfigLoader loader, DocumentSources sources) : IFeatureClient
{
    const string _cacheFileName = "kestrova_local_offers_cache.json";

    readonly List<IFeature> _activeFeatures = [];
    readonly List<IFeature> _invalidFeatures = [];
    /// <summary>
    /// Keyed by name: of two campaigns with the same name the later one replaces the earlier.
    /// </summary>
    readonly OrderedDictionary<string, Campaign> _campaignByName = [];
    readonly CacheSystem _cache = sources.OpenCache(_cacheFileName);
    FeaturesConfig _featuresConfig = new();
    NonConsumableMapping _nonConsumableMapping = new([]);

    public event Action<ConfigResponse>? requestCompleted;
    public event Action<string>? eventFired;
    public event Func<IFeature, bool>? customFeatureValidation;

    public IUrlHandler UrlHandler => urlHandler;
    public ConfigResponse? ConfigResponse { get; private set; }

    /// <summary>The text of the document in force.</summary>
    public string payload { get; set; } = "";

    public virtual async Task Initialize()
    {
        // Stored even if no document can be read afterwards, whereas requestCompleted is raised
        // only when one was.
        var response = ConfigResponse = await loader.GetConfigAsync(urlHandler.GetURL());
        const string complaint = "Kestrova: unable to deserialize the config. using a default one";
        if (sources.Read<FeaturesConfig>(response, _cache, context.Settings.OffersConfig, complaint) is not { } found)
        {
            context.Log.Error("Kestrova: No cache or default data found");
            return;
        }

        (_featuresConfig, payload) = found;
        // A copy, as the campaigns are handed the list itself: what they add or remove reaches the
        // loop over the features but not the document.
        List<IServerFeature> serverFeatures = [.. _featuresConfig.offers];
        // Whatever is wrong with one of them, the game must start, and with the others.
        foreach (var campaign in _featuresConfig.campaigns)
            context.Log.Guard(() => InitializeCampaign(campaign.ToValidFormat(context), serverFeatures));
        // Each feature is guarded alone; one whose conversion throws ends up in neither list.
        foreach (var feature in serverFeatures) context.Log.Guard(() => InitializeFeature(feature.ToValidFormat(context)));

        // Filled only after the features are built, so ownership plays no part in
        // InitializeFeature and is judged by RefreshValidity.
        _nonConsumableMapping = new NonConsumableMapping(_featuresConfig.nonConsumableProductToItems.android);

        // Raised once both lists are filled, so subscribers can already ask for features and
        // items.
        context.Log.CallEach(requestCompleted, subscriber => subscriber(response));
        context.Tracker.SetContext("offer_cohort_id", _featuresConfig.config.CohortIds ?? "");
        context.Tracker.SetContext("offer_ab_test_id", _featuresConfig.config.AbTestIds ?? "");
        context.Tracker.TrackOfferConfigStatus(response, KestrovaSettings.version);
    }

    /// <summary>
    /// The live list, not a copy: a caller that may cause a feature to be invalidated while looping
    /// must copy it first.
    /// </summary>
    public List<IFeature> GetActiveFeatures() => _activeFeatures;

    public List<IFeature> GetInvalidFeatures() => _invalidFeatures;

    public List<Campaign> GetCampaigns() => [.. _campaignByName.Values];

    /// <summary>
    /// Searches active features only; an invalidated one is no longer found by its id.
    /// </summary>
    public IFeature? GetFeatureById(string id) => _activeFeatures.Find(feature => feature.id == id);

    public Item? GetItemById(string id) => Array.Find(_featuresConfig.items, item => item.id == id);

    public Item? GetItemByName(string name) => Array.Find(_featuresConfig.items, item => item.name == name);

    public bool IsItemNonConsumable(Item? item) => item != null && _nonConsumableMapping.itemToSkus.ContainsKey(item.name);

    public string[]? GetNonConsumableSkusByItemName(string itemName) =>
        _nonConsumableMapping.itemToSkus.GetValueOrDefault(itemName)?.ToArray();

    public string[]? GetNonConsumableItemNamesBySku(string sku) => _nonConsumableMapping.skuToItems.GetValueOrDefault(sku);

    public void Trigger(string trigger)
    {
        if (_activeFeatures.Count == 0) return;
        // HasTrigger compares with lower case, so "LevelEnd" has to become "levelend" here.
        // Subscribers of eventFired get the lowered form as well.
        trigger = trigger.ToLowerInvariant();
        context.Log.CallEach(eventFired, subscriber => subscriber(trigger));

        // Showing one feature may lead to a purchase that drops another.
        foreach (var feature in _activeFeatures.ToList())
        {
            // The campaign is asked at each feature's turn, so what the previous feature changed
            // already counts. A feature dropped meanwhile is still in the copy, but TryTrigger
            // refuses it for its InvalidData status.
            if (DoesCampaignAllow(feature)) feature.TryTrigger(trigger);
        }
    }

    public bool ShouldDisplayBadge(IFeature feature) => DoesCampaignAllow(feature) && feature.ShouldDisplayBadges;

    /// <summary>
    /// Asks only the game's own check, without looking at items or ownership.
    /// </summary>
    public void ValidateFeatures() => KeepOnly(PassesCustomValidation);

    /// <summary>Also drops the features whose items are unknown, or owned for good.</summary>
    public void RefreshValidity() => KeepOnly(feature => PassesCustomValidation(feature) && HasItemsToSell(feature));

    public void ResetCampaigns()
    {
        foreach (var campaign in _campaignByName.Values)
        {
            campaign.Reset();
            campaign.Conditions.ForEach(condition => condition.Reset());
        }
    }

    void InitializeCampaign(Campaign campaign, List<IServerFeature> serverFeatures)
    {
        // Runs even for a campaign without a name, which is then reported and not kept.
        campaign.SyncServerFeaturesWithProgression(serverFeatures);
        if (campaign.name.Length == 0) context.Log.Error("Kestrova: Campaign name is null or empty");
        else _campaignByName[campaign.name] = campaign;
    }

    void InitializeFeature(IFeature feature)
    {
        // Items are handed out before the data is judged, and the whole list goes to each feature.
        feature.SetupItems(_featuresConfig.items);
        if (!feature.IsDataValid) context.Log.Warning($"Kestrova: Feature {feature.name} lacks a trigger, a valid price or a reward");
        // The campaign is asked only about features with valid data, so SetupFeature never sees
        // one without a trigger.
        if (feature.IsDataValid && JoinsItsCampaign(feature)) _activeFeatures.Add(feature);
        else Invalidate(feature);
    }

    bool JoinsItsCampaign(IFeature feature)
    {
        // A feature that names no campaign stands alone and needs no permission.
        if (feature.campaign.Length == 0) return true;
        if (!_campaignByName.TryGetValue(feature.campaign, out var campaign))
        {
            context.Log.Warning($"Kestrova: Campaign {feature.campaign} not found for feature {feature.name}");
            return false;
        }
        if (!campaign.SetupFeature(feature)) return false;
        // Set only once the campaign has accepted the feature; a rejected one keeps its earlier
        // campaignId.
        feature.campaignId = campaign.id;
        return true;
    }

    /// <summary>
    /// Without a known campaign the answer is yes.
    /// </summary>
    bool DoesCampaignAllow(IFeature feature) => !_campaignByName.TryGetValue(feature.campaign, out var campaign) || campaign.CanUse();

    /// <summary>
    /// Everything passes while the game has set no check.
    /// </summary>
    bool PassesCustomValidation(IFeature feature) => customFeatureValidation?.Invoke(feature) ?? true;

    bool HasItemsToSell(IFeature feature)
    {
        var lines = feature.GetAllFeatureItems();
        // One unknown item is enough to drop the feature; for a set the lines of all its features
        // count.
        if (lines.Find(line => GetItemById(line.itemId) is null) is { } unknown)
        {
            context.Log.Error($"Kestrova: Item {unknown.itemId} not found in the config");
            return false;
        }
        var forGood = lines.FindAll(line => IsItemNonConsumable(line.item));
        // Ownership matters only if at least one line is non-consumable; a feature of coins alone
        // always passes here.
        if (forGood.Count == 0 || !context.NonConsumables.HasItemPurchased(forGood)) return true;

        // This is the usual end of such an offer.
        context.Log.Info($"Kestrova feature {feature.name} : Non consumable Items are already owned");
        return false;
    }

    void KeepOnly(Func<IFeature, bool> isValid)
    {
        // Walks a copy, since Invalidate removes from the list, and goes from the last feature to
        // the first.
        foreach (var feature in Enumerable.Reverse(_activeFeatures).ToList())
        {
            if (!isValid(feature)) Invalidate(feature);
        }
    }

    void Invalidate(IFeature feature)
    {
        // Comes before the removal, so a subscriber that hears InvalidData at this point still
        // finds the feature among the active ones.
        feature.InvalidateFeature();
        _activeFeatures.Remove(feature);
        if (!_invalidFeatures.Contains(feature)) _invalidFeatures.Add(feature);
    }
}

/*
 * Gathers what is known of interstitial and rewarded advertisements and hands it over as one list
 * of named signals. The Update methods follow an advertisement from its request to its close, _fs
 * and _rv hold the state of one format each, and Remember files the entries by impression id. A
 * close collects what the earlier steps left in that state, so the steps have to be reported in
 * their order. The ad lists, the total revenue and the click counts outlive the session through
 * OmbraSignalsHelper.
 */
using Zarnok.Analytics;
using Zarnok.IAP;
using static Zarnok.Ombra.Internal.OmbraSignalsConstants;

namespace Zarnok.Ombra.Internal;

/// <summary>The signals about the advertisements that the player has seen: the first ever, the last session's and this one's.</summary>
public sealed class OmbraAdsSignalsCollector(OmbraSignalsHelper storage, IAnalyticStorage analyticStorage, ZarnokPremium premium,
    ZarnokPurchasing purchasing, TimeProvider? time = null)
{
    readonly List<OmbraAdData> _firstSessionAdsList = storage.GetAdsSession(FirstAdsKey);
    /// <summary>
    /// Read at construction, before the first Remember overwrites the same key with this session's
    /// ads.
    /// </summary>
    readonly List<OmbraAdData> _prevSessionAdsList = storage.GetAdsSession(PreviousAdsKey);
    readonly List<OmbraAdData> _activeSessionAdsQueue = [];
    /// <summary>
    /// The total goes on from the stored one, while the session's starts empty; a close adds to
    /// both.
    /// </summary>
    readonly OmbraAdsAmount _totalRevenue = storage.Get<OmbraAdsAmount>(RevenueKey), _sessionRevenue = new();
    readonly PlacementState _fs = new(FsClicksKey, storage), _rv = new(RvClicksKey, storage);
    string? _currentAdId;
    int _loadRequestCount;
    bool _isRvSkipped;

    public void UpdateLoadRequestInfo(string placement, AdAnalyticsInfo info)
    {
        _loadRequestCount++;
        // The newest request of either format becomes the current id, and each format also keeps
        // its own.
        _currentAdId = Of(placement).ImpressionId = info.ImpressionId;
    }

    public void UpdateAdLoadedInfo(string placement, AdLoadedEventAnalyticsInfo info)
    {
        Of(placement).LoadIndex++;
        // Filed with the price known at the load; the close files the same id again with the
        // impression's value.
        Remember(Entry(placement, info) with { Cpm = placement == Fs ? info.InterstitialCpm : info.RewardedVideoCpm });
    }

    /// <summary>
    /// Other formats, and impressions without revenue, change nothing. The value has to be in place
    /// before the close, which files it and adds it to both sums.
    /// </summary>
    public void UpdateAdImpressionInfo(ImpressionAnalyticsInfo info)
    {
        if (info is { Revenue: { } revenue, AdUnitFormat: AdUnitFormat.Interstitial or AdUnitFormat.RewardedVideo })
            (info.AdUnitFormat == AdUnitFormat.Interstitial ? _fs : _rv).LastCpm = revenue;
    }

    /// <summary>
    /// Clears what the placement's last advertisement left, or its click and creative would be
    /// filed with the next one's close.
    /// </summary>
    public void UpdateAdShownInfo(string placement)
    {
        (Of(placement).IsClicked, Of(placement).ReviewCreativeId) = (false, null);
        if (placement == Rv) _isRvSkipped = false;
    }

    public void UpdateAdClickInfo(string placement)
    {
        Of(placement).IsClicked = true;
        Of(placement).ClickCount++;
    }

    public void UpdateAdReviewInfo(string placement, AdReviewAnalyticsInfo info) => Of(placement).ReviewCreativeId = info.ReviewCreativeId;

    public void UpdateAdCloseInfo(string placement, AdClosedEventAnalyticsInfo info)
    {
        var state = Of(placement);
        _isRvSkipped = info.RewardGranted != true;
        Remember(Entry(placement, info) with
        {
            IsShown = true,
            Duration = info.AdDuration / MILLIS_PER_SECOND,
            IsSkipped = placement == Rv && _isRvSkipped,
            IsClicked = state.IsClicked,
            Cpm = state.LastCpm,
            ReviewCreativeId = state.ReviewCreativeId,
        });
        _sessionRevenue.Add(placement, state.LastCpm);
        _totalRevenue.Add(placement, state.LastCpm);
        storage.Save(RevenueKey, _totalRevenue);
        // Clicks are counted in memory and written here, at the close.
        storage.SaveAdsCount(state.ClickCountKey, state.ClickCount);
    }

    /// <summary>In the order in which they are sent; one without a value is left out.</summary>
    public (string, object?)[] Signals() =>
    [
        ("fs_load_index", _fs.LoadIndex),
        ("rv_load_index", _rv.LoadIndex),
        ("fs_count_since_install", analyticStorage.GetShownCount(AdUnitFormat.Interstitial)),
        ("rv_count_since_install", analyticStorage.GetShownCount(AdUnitFormat.RewardedVideo)),
        ("fs_click_count_since_install", _fs.ClickCount),
        ("rv_click_count_since_install", _rv.ClickCount),
        ("rev_gen", _sessionRevenue.ToDictionary()),
        ("rev_gen_since_install", _totalRevenue.ToDictionary()),
        ("zka_impression_id", _currentAdId),
        ("zka_fs_impression_id", _fs.ImpressionId),
        ("zka_rv_impression_id", _rv.ImpressionId),
        ("count_req", _loadRequestCount),
        ("has_last_click", new { fs = _fs.IsClicked.ToInt(), rv = _rv.IsClicked.ToInt() }),
        ("last_x_session_desc", _activeSessionAdsQueue.ConvertAll(ad => ad.ToDictionary())),
        ("prev_x_session_desc", _prevSessionAdsList.ConvertAll(ad => ad.ToDictionary())),
        ("first_x_session_desc", _firstSessionAdsList.ConvertAll(ad => ad.ToDictionary())),
        ("has_skip_prior_rv", _isRvSkipped.ToInt()),
        ("purchase_since_install", UserPurchases()),
        ("is_premium", premium.IsPremium().ToInt()),
    ];

    /// <summary>
    /// Changes the entry with the same impression id in place, so that a load and its close make
    /// one entry, not two.
    /// </summary>
    static bool TryMerge(List<OmbraAdData> ads, OmbraAdData entry)
    {
        var known = ads.Find(ad => ad.Id == entry.Id);
        known?.Update(entry);
        return known != null;
    }

    PlacementState Of(string placement) => placement == Fs ? _fs : _rv;

    OmbraAdData Entry(string placement, AdAnalyticsInfo info) => new()
    {
        Id = info.ImpressionId,
        Placement = placement,
        AdNetwork = info.AdNetworkName,
        CreativeId = info.Creative,
        Date = (time ?? TimeProvider.System).GetUtcNow().UtcDateTime.ToIsoFormat(),
    };

    /// <summary>
    /// When full, the session's list drops its oldest ad, but the first list takes no more. On a
    /// new install with a capacity of 3, a fourth ad leaves 2, 3 and 4 in the one and 1, 2 and 3 in
    /// the other. A new ad can enter both as the same object, which a later merge then updates
    /// twice.
    /// </summary>
    void Remember(OmbraAdData entry)
    {
        if (!TryMerge(_activeSessionAdsQueue, entry)) _activeSessionAdsQueue.Add(entry);
        if (_activeSessionAdsQueue.Count > SESSION_CAPACITY) _activeSessionAdsQueue.RemoveAt(0);

        // What the next start reads as the session before.
        storage.Save(PreviousAdsKey, _activeSessionAdsQueue);

        if (!TryMerge(_firstSessionAdsList, entry))
        {
            // The list has not changed, so there is nothing to save. An ad already in it is still
            // updated when it is full.
            if (_firstSessionAdsList.Count >= SESSION_CAPACITY) return;
            _firstSessionAdsList.Add(entry);
        }
        storage.Save(FirstAdsKey, _firstSessionAdsList);
    }

    /// <summary>
    /// Empty without a store, and cut to SESSION_CAPACITY receipts. A product that is not available
    /// keeps its id, with the type "Unknown" and a null price.
    /// </summary>
    List<Dictionary<string, object>> UserPurchases() =>
    [
        .. from receipt in (purchasing.Store?.GetOwned() ?? []).Take(SESSION_CAPACITY)
           let product = purchasing.Describe(receipt.ProductId)
           let price = product.IsAvailable ? product.LocalizedPriceInfo : null
           select OmbraSignalsHelper.Present(("id", product.ProductId),
               ("type", product.IsAvailable ? $"{product.ProductType}" : "Unknown"),
               ("price", price?.price), ("currency", price?.isoCurrencyCode)),
    ];

    /// <summary>
    /// Only the click count goes on from storage; the rest starts anew with each collector.
    /// </summary>
    sealed class PlacementState(string clickCountKey, OmbraSignalsHelper storage)
    {
        /// <summary>One more than have been loaded in this session.</summary>
        public int LoadIndex = 1;

        public int ClickCount = storage.GetAdsCount(clickCountKey);
        public string? ImpressionId, ReviewCreativeId;
        public bool IsClicked;
        public double LastCpm;

        public string ClickCountKey => clickCountKey;
    }
}

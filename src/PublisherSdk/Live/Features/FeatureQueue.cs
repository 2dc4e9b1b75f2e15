/*
 * Watches the status of the features it is given: Triggered puts one in the queue, and Closed or
 * InvalidData of the displayed one brings up the next. Initialize must supply the method that
 * shows a feature, since triggers are refused without it. At most one feature counts as displayed,
 * and it has already left the waiting list.
 */
namespace Zarnok.Live.Offers;

/// <summary>Puts triggered features in front of the player, one at a time and in the order in which they came.</summary>
public sealed class FeatureQueue(ILog log) : IDisposable
{
    readonly List<IFeature> _queue = [];
    readonly List<IFeature> _watched = [];
    IFeature? _displayed;
    Action<IFeature>? _showFeature;

    public void Initialize(List<IFeature> offers, Action<IFeature>? showFeature)
    {
        _showFeature = showFeature;
        foreach (var feature in offers.ToList())
        {
            _watched.Add(feature);
            feature.statusChanged += OnFeatureStatusChanged;
            // The present status is replayed, so a feature triggered before it was watched is
            // queued as well.
            OnFeatureStatusChanged(feature.Status, feature);
        }
    }

    public void OnFeatureStatusChanged(string status, IFeature feature)
    {
        if (status == nameof(FeatureStatus.InvalidData)) _queue.Remove(feature);
        if (feature == _displayed && IsGone(status)) OnClose();
        if (status == nameof(FeatureStatus.Triggered)) OnTrigger(feature);
    }

    public void OnTrigger(IFeature feature)
    {
        if (_showFeature is null)
        {
            log.Error("There are no available methods to show a feature. Please set a method to show features before triggering them.");
            return;
        }
        // A feature that is already waiting keeps its place instead of being queued twice.
        if (!_queue.Contains(feature)) _queue.Add(feature);
        if (_displayed is null) ShowNextFeature();
        else feature.SetStatus(nameof(FeatureStatus.InQueue));
    }

    public void ShowNextFeature()
    {
        _displayed = _showFeature is null ? null : _queue.FirstOrDefault();
        if (_displayed is not { } feature) return;
        _queue.RemoveAt(0);
        // Remembered because the callback may close the feature at once: from Triggered to Closed
        // means it is gone, and Shown must not follow. A feature closed while it waited goes from
        // Closed to Closed, which counts as shown.
        var before = LatestStatusOf(feature);
        try
        {
            _showFeature!(feature);
        }
        catch (Exception failure)
        {
            log.Error(failure.ToString());
            feature.SetStatus(nameof(FeatureStatus.Closed));
        }

        // What couldn't be shown has been closed by now.
        var after = LatestStatusOf(feature);
        if (after == before || !IsGone(after)) feature.SetStatus(nameof(FeatureStatus.Shown));
    }

    public void OnClose() => ShowNextFeature();

    public void Dispose()
    {
        foreach (var feature in _watched) feature.statusChanged -= OnFeatureStatusChanged;
        _watched.Clear();
        _queue.Clear();
    }

    static bool IsGone(string status) => status is nameof(FeatureStatus.Closed) or nameof(FeatureStatus.InvalidData);

    /// <summary>
    /// During a delivery Status lags behind, so a close made by the callback may still be in the
    /// feature's queue.
    /// </summary>
    static string LatestStatusOf(IFeature feature) => (feature as Feature)?.LatestStatus ?? feature.Status;
}

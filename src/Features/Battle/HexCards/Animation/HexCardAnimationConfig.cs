/*
 * Maps each kind of trail visual to a prefab with its path, timing and pooling settings, and holds
 * the defaults for entries that lack their own. A lookup with a lane tries that lane's list first,
 * if lane looks are switched on, and then the common list. PreloadPools fills the pool ahead of
 * play, and HexCardTrailFlights does the lookups when a trail starts.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Pooling;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>The looks, paths and times of the trails that fly from a hex card to what it changes.</summary>
public sealed class HexCardAnimationConfig : Definition
{
    HexCardAnimationTrailPathSettings? _defaultTrailPathSettings;

    /// <summary>The trails of a fan lie between both shapes.</summary>
    HexCardAnimationTrailPathSettings? _defaultTrailPathSettingsRangeEnd;

    HexCardAnimationTrailTimingSettings? _defaultTrailTimingSettings;
    List<HexCardAnimationTrailEntry> _trailEntries = [];

    /// <summary>Lets a side have looks of its own.</summary>
    bool _useVfxByLane;

    /// <summary>
    /// Consulted in lookups only while _useVfxByLane is set; of several entries for one lane, the
    /// first counts.
    /// </summary>
    List<LaneTrailOverride> _laneTrailOverrides = [];

    public HexCardAnimationTrailPathSettings? DefaultTrailPathSettings => _defaultTrailPathSettings;
    public HexCardAnimationTrailPathSettings? DefaultTrailPathSettingsRangeEnd => _defaultTrailPathSettingsRangeEnd;
    public HexCardAnimationTrailTimingSettings? DefaultTrailTimingSettings => _defaultTrailTimingSettings;
    public bool UseVfxByLane => _useVfxByLane;

    public bool TryGetTrailEntry(HexAnimationTrailVisual visual, out HexCardAnimationTrailEntry? entry) =>
        TryFind(_trailEntries, visual, out entry);

    /// <summary>What the lane lacks comes from the common list.</summary>
    public bool TryGetTrailEntry(HexAnimationTrailVisual visual, PantheonLaneId laneId, out HexCardAnimationTrailEntry? entry) =>
        _useVfxByLane && _laneTrailOverrides.Find(lane => lane.LaneId == laneId) is { } own && TryFind(own.TrailEntries, visual, out entry)
        || TryGetTrailEntry(visual, out entry);

    public void PreloadPools(SimplePool pool, SceneObject parent)
    {
        // Lane entries are preloaded whether or not _useVfxByLane is set.
        foreach (var entry in _trailEntries.Concat(_laneTrailOverrides.SelectMany(lane => lane.TrailEntries)))
        {
            // Skips entries that are not pooled, have no prefab or ask for fewer than one copy.
            if (entry is { UsePool: true, PreloadCount: >= 1, TrailPrefab: { } prefab }) pool.Preload(prefab, parent, entry.PreloadCount);
        }
    }

    /// <summary>
    /// The first entry with that visual wins, so a later duplicate is never reached; when there is
    /// none, found is null and the result false.
    /// </summary>
    static bool TryFind(List<HexCardAnimationTrailEntry> entries, HexAnimationTrailVisual visual, out HexCardAnimationTrailEntry? found) =>
        (found = entries.Find(entry => entry.TrailVisual == visual)) != null;

    public sealed class HexCardAnimationTrailEntry
    {
        public HexAnimationTrailVisual TrailVisual = HexAnimationTrailVisual.Positive;
        /// <summary>
        /// Without a prefab no trail is flown, even though the entry is found.
        /// </summary>
        public Template<HexCardTrailFlyAnimator>? TrailPrefab;
        /// <summary>
        /// When null, the default path of the config is used; the card's own settings, if any, go
        /// before both.
        /// </summary>
        public HexCardAnimationTrailPathSettings? TrailPathSettings;
        public HexCardAnimationTrailPathSettings? TrailPathSettingsRangeEnd;
        /// <summary>
        /// Counts for the duration only if its TravelValue is above 0; otherwise the default timing
        /// is tried next.
        /// </summary>
        public HexCardAnimationTrailTimingSettings? TrailTimingSettings;
        /// <summary>
        /// When false, each flight makes a new object and destroys it at the end, instead of
        /// borrowing one from the pool.
        /// </summary>
        public bool UsePool = true;
        public int PreloadCount;
    }

    public sealed class LaneTrailOverride
    {
        public PantheonLaneId LaneId;
        public List<HexCardAnimationTrailEntry> TrailEntries = [];
    }
}

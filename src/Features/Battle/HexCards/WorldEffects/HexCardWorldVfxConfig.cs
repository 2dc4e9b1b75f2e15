using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>The looks of the effects that hex cards show in the world.</summary>
public sealed class HexCardWorldVfxConfig : Definition
{
    List<Entry> _entries = [];

    /// <summary>Lets a side have looks of its own.</summary>
    bool _useVfxByLane;

    List<LaneWorldVfxOverride> _laneOverrides = [];

    public IReadOnlyList<Entry> Entries => _entries;
    public bool UseVfxByLane => _useVfxByLane;
    public IReadOnlyList<LaneWorldVfxOverride> LaneOverrides => _laneOverrides;

    public bool TryGetPrefab(HexCardWorldVfxType type, out Template<HexCardWorldVfx>? prefab) => TryFind(_entries, type, out prefab);

    /// <summary>What the lane lacks comes from the common list.</summary>
    public bool TryGetPrefab(HexCardWorldVfxType type, PantheonLaneId laneId, out Template<HexCardWorldVfx>? prefab) =>
        _useVfxByLane && _laneOverrides.Find(lane => lane.LaneId == laneId) is { } own && TryFind(own.Entries, type, out prefab)
        || TryGetPrefab(type, out prefab);

    static bool TryFind(List<Entry> entries, HexCardWorldVfxType type, out Template<HexCardWorldVfx>? prefab) =>
        (prefab = entries.Find(entry => entry.Type == type)?.Prefab) != null;

    public sealed class Entry
    {
        public HexCardWorldVfxType Type;
        public Template<HexCardWorldVfx>? Prefab;

        /// <summary>Instances that are made ahead.</summary>
        public int PreloadCount;
    }

    public sealed class LaneWorldVfxOverride
    {
        public PantheonLaneId LaneId;
        public List<Entry> Entries = [];
    }
}

/*
 * Answers lookups of trail looks and flight paths by searching its entry lists, where the first
 * entry of a type wins. A path lookup also draws a sideways offset from a generator with a fixed
 * seed, so two trails of the same type can bend differently, and the series of draws repeats from
 * one run to the next if the calls do.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.HexCards;

public sealed class HexCardVfxConfig : Definition, IHexCardVfxConfig
{
    float _defaultStartDelay;
    float _defaultTravelDuration = 0.4f;
    Ease _defaultTravelEase = Ease.EaseOutQuad;
    float _defaultPathCenterPointProgress = 0.5f;
    float _defaultPathLateralOffset;
    List<TrailEntry> _trailEntries = [];
    List<PathEntry> _pathEntries = [];

    // Not the world's random source: a bend is only for the eye.
    readonly SeededRandom _bends = new(1);

    public float DefaultStartDelay => _defaultStartDelay;
    public float DefaultTravelDuration => _defaultTravelDuration;
    public Ease DefaultTravelEase => _defaultTravelEase;
    public PathSettings DefaultPathSettings => new(_defaultPathCenterPointProgress, _defaultPathLateralOffset);

    public bool TryGetTrailEntry(HexCardTrailType trailType, [NotNullWhen(true)] out TrailEntry? entry) =>
        (entry = _trailEntries.Find(candidate => candidate.TrailType == trailType)) != null;

    public bool TryGetPathSettings(HexCardTrailPathType pathType, out PathSettings settings)
    {
        var entry = _pathEntries.Find(candidate => candidate.PathType == pathType);
        // The offset is drawn between the entry's two bounds, and a progress of 1.3 is cut to 1. A
        // type without an entry draws nothing and gets the default path, so the settings are
        // usable even when the result is false.
        settings = entry == null
            ? DefaultPathSettings
            : new PathSettings(Maths.Clamp01(entry.CenterPointProgress), _bends.Range(entry.MinLateralOffset, entry.MaxLateralOffset));
        return entry != null;
    }

    public sealed class PathEntry
    {
        public HexCardTrailPathType PathType;
        public float CenterPointProgress = 0.5f;
        public float MinLateralOffset;
        public float MaxLateralOffset;
    }
}

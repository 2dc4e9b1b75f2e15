namespace Brimvale.Common.HexCards;

public enum HexAnimationTrailVisual { Negative, Neutral, Positive, Energy }

/// <summary>One flight of a hex card's animation, to one target or fanning out to several.</summary>
public sealed class HexCardAnimationTrail
{
    HexCardAnimationEndpoint _start = new();
    HexCardAnimationEndpoint _end = new();
    HexAnimationTrailVisual _trailVisual;
    HexCardAnimationTrailPathSettings? _trailPathSettings;
    HexCardAnimationTrailPathSettings? _trailPathSettingsRangeEnd;
    bool _randomizePathForFanOut;
    float _delay;
    bool _waitForPreviousCompletion;
    float _perTargetDelay;
    HexCardAnimationTrailTimingSettings? _trailTimingSettings;

    public HexCardAnimationEndpoint Start => _start;
    public HexCardAnimationEndpoint End => _end;
    public HexAnimationTrailVisual TrailVisual => _trailVisual;
    public HexCardAnimationTrailPathSettings? TrailPathSettings => _trailPathSettings;

    /// <summary>The second shape, for a fan.</summary>
    public HexCardAnimationTrailPathSettings? TrailPathSettingsRangeEnd => _trailPathSettingsRangeEnd;

    /// <summary>Each target gets a random shape between the two.</summary>
    public bool RandomizePathForFanOut => _randomizePathForFanOut;

    /// <summary>Seconds before it starts.</summary>
    public float Delay => _delay;

    /// <summary>Starts only when the trail before it has finished.</summary>
    public bool WaitForPreviousCompletion => _waitForPreviousCompletion;

    /// <summary>Seconds between the trails of a fan.</summary>
    public float PerTargetDelay => _perTargetDelay;

    public HexCardAnimationTrailTimingSettings? TrailTimingSettings => _trailTimingSettings;
}

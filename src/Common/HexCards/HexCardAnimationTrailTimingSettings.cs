using Brimvale.Engine.Definitions;

namespace Brimvale.Common.HexCards;

public enum HexAnimationTravelMode { Duration, Speed }

/// <summary>How long a trail's flight takes.</summary>
public sealed class HexCardAnimationTrailTimingSettings : Definition
{
    Ease? _travelEase = Ease.EaseOutQuad;
    HexAnimationTravelMode _travelMode;
    float _travelValue;
    float _minDuration;
    float _maxDuration;

    /// <summary>Null leaves the choice to whoever starts the flight.</summary>
    public Ease? TravelEase => _travelEase;

    public HexAnimationTravelMode TravelMode => _travelMode;

    /// <summary>Seconds, or pixels a second, as the mode says.</summary>
    public float TravelValue => _travelValue;

    /// <summary>The shortest flight by speed; 0 or less means 0.05 s.</summary>
    public float MinDuration => _minDuration;

    /// <summary>The longest flight by speed; 0 or less means 10 s.</summary>
    public float MaxDuration => _maxDuration;
}

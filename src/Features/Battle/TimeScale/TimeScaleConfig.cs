using Brimvale.Engine.Definitions;

namespace Brimvale.Features.TimeScale;

public sealed class TimeScaleConfig : Definition
{
    /// <summary>The share of the way to a new speed that is gone in a real second; above 1 it is gone sooner.</summary>
    float _lerpSpeed = 0.5f;

    public float GetLerpSpeed() => _lerpSpeed;
}

/*
 * Holds one factor of the game's speed and tells the service when it changes.
 */
using Brimvale.Common.TimeScale;

namespace Brimvale.Features.TimeScale;

public sealed class TimeScaleMultiplier(ITimeScaleService timeScaleService, float initial) : ITimeScaleMultiplier
{
    float _multiplier = initial;

    public void SetMultiplier(float multiplier)
    {
        _multiplier = multiplier;
        timeScaleService.UpdateTimeScale();
    }

    /// <summary>
    /// After this the value can still be set, but it no longer counts towards the speed.
    /// </summary>
    public void Discard() => timeScaleService.RemoveMultiplier(this);

    public float GetMultiplier() => _multiplier;
}

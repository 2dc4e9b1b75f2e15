/*
 * Eases the game clock towards the product of the registered multipliers. Adding, changing or
 * removing one only raises a flag; Tick then recomputes the product and moves the clock until it
 * has arrived, and otherwise leaves it alone.
 */
using Brimvale.Common.TimeScale;

namespace Brimvale.Features.TimeScale;

public sealed class TimeScaleService(TimeScaleConfig config, GameClock clock) : ITimeScaleService, ITickable, IDisposable
{
    // The easing alone never arrives, and a paused fight must really stand still.
    const float SnapDistance = 0.01f;

    readonly List<ITimeScaleMultiplier> _multipliers = [];
    bool _isTweening;

    public void UpdateTimeScale() => _isTweening = true;

    public ITimeScaleMultiplier CreateAndAddMultiplier(float multiplier)
    {
        _multipliers.Add(new TimeScaleMultiplier(this, multiplier));
        UpdateTimeScale();
        return _multipliers[^1];
    }

    public void RemoveMultiplier(ITimeScaleMultiplier timeScaleMultiplier)
    {
        _multipliers.Remove(timeScaleMultiplier);
        UpdateTimeScale();
    }

    public void Tick()
    {
        if (!_isTweening) return;

        // With no multipliers the target is normal speed; 2 and 0.5 cancel out, and a single 0
        // stops the game whatever the others say.
        var target = 1f;
        foreach (var multiplier in _multipliers) target *= multiplier.GetMultiplier();

        // Uses real time, since scaled time stands still at 0 and the clock could never leave a
        // pause.
        var eased = float.Lerp(clock.TimeScale, target, Maths.Clamp01(config.GetLerpSpeed() * clock.RealDeltaTime));
        _isTweening = MathF.Abs(target - eased) > SnapDistance;
        clock.TimeScale = _isTweening ? eased : target;
    }

    public void Dispose() => clock.TimeScale = 1;
}

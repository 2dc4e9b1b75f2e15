/*
 * Speeds up time while the last balls of a board run out. The board hands Begin to the spawner's
 * coroutine as a callback and calls End when that coroutine is over. In between, one routine
 * waits, stops the multiplying, then raises a time scale multiplier and the effect together.
 */
using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.TimeScale;

namespace Brimvale.Features.Battle.Board;

/// <summary>
/// Hurries a run that goes on after the hand is empty: from the speed boost's pace to the configured one, boost included.
/// </summary>
public sealed class BoardAcceleration : Component
{
    BallsSpawner _spawner;
    AccelerationFX _accelerationFX;

    BounceAndCollectSpeedUpConfig _config;
    ITimeScaleService _timeScaleService;
    ISpeedBoostService _speedBoostService;
    ITimeScaleMultiplier? _multiplier;

    void Initialize(GameConfig gameConfig, ITimeScaleService timeScaleService, ISpeedBoostService speedBoostService) =>
        (_config, _timeScaleService, _speedBoostService) = (gameConfig.BounceAndCollectSpeedUpConfig, timeScaleService, speedBoostService);

    public void Begin()
    {
        if (_config.Enabled) StartRoutine(Accelerate());
    }

    public void End()
    {
        StopAllRoutines();
        // The multiplier is null during the delay and after an earlier End, so a repeated call
        // does nothing more.
        if (_multiplier == null) return;
        _timeScaleService.RemoveMultiplier(_multiplier);
        _multiplier = null;
        _accelerationFX.SetIntensity(0);
    }

    protected override void OnDisabled() => End();

    IEnumerator Accelerate()
    {
        yield return Wait.Seconds(_config.DelayBeforeAcceration);
        _spawner.StopMultiplying();
        // Zero would break the division below; such a setting still stops the multiplying but
        // leaves time alone.
        if (_config.AccelerationDuration <= 0) yield break;

        _multiplier = _timeScaleService.CreateAndAddMultiplier(1);
        var boosted = _speedBoostService.GetSpeedBoostConfig().GetSpeedBoostMultiplier(ESpeedBoostType.Balls);
        // Runs on at full share until End stops it, following the boost if that is switched
        // meanwhile.
        for (var elapsed = 0f; ; elapsed += Clock.DeltaTime)
        {
            // The boost is a multiplier of its own, so it is divided out here.
            var (share, boost) = (Maths.Clamp01(elapsed / _config.AccelerationDuration), _speedBoostService.IsActivated() ? boosted : 1);
            // With a boost of 2, a target of 3 and a share of 0.5 this gives 2.5 / 2 = 1.25.
            _multiplier.SetMultiplier(float.Lerp(boost, _config.TimeMultiplierValue, share) / boost);
            _accelerationFX.SetIntensity(share);
            yield return null;
        }
    }
}

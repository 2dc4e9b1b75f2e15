/*
 * Holds one multiplier in the time scale service, set to a general factor times a fight factor.
 * SetSpeedMode works out both, and the cheat events change one of them between such calls.
 * Initialize and Dispose frame its life, as they add and remove the cheat handlers.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.TimeScale;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Gives a league match its speed, which grows when a lane has finished and in victory waves.</summary>
public sealed class PantheonGameSpeedHandler(ITimeScaleService timeScale, Lazy<IPantheonBattleLevelBehaviour> battle,
    IBattleCheatsService? cheats = null) : IGameSpeedHandler, IInitializable, IDisposable
{
    ITimeScaleMultiplier? _multiplier;
    SpeedMode _speedMode = SpeedMode.Other;
    float _fightSpeed = 1;
    bool _isDisposed;

    public void Initialize()
    {
        cheats?.OnFightSpeedChangeRequested += ChangeFightSpeed;
        cheats?.OnSpeedChangeRequested += ChangeSpeed;
    }

    /// <summary>Asks the match for its speed anew, also when the mode stays.</summary>
    public void SetSpeedMode(SpeedMode speedMode)
    {
        _speedMode = speedMode;
        // A match speed of 1.5 with a cheat factor of 2 gives 3; outside a fight the factor is 1.
        _fightSpeed = speedMode == SpeedMode.Fight ? battle.Value.GetCurrentFightSpeed() * (cheats?.FightSpeed ?? 1) : 1;
        Apply(cheats?.SpeedMultiplier ?? 1);
    }

    public void Dispose()
    {
        _isDisposed = true;
        _multiplier?.Discard();
        cheats?.OnFightSpeedChangeRequested -= ChangeFightSpeed;
        cheats?.OnSpeedChangeRequested -= ChangeSpeed;
    }

    void ChangeFightSpeed(float speed)
    {
        // Outside a fight the factor has to stay 1; the next fight reads the cheat's value itself.
        if (_speedMode != SpeedMode.Fight) return;

        _fightSpeed = speed;
        Apply(cheats!.SpeedMultiplier);
    }

    void ChangeSpeed(float speed) => Apply(speed);

    void Apply(float general)
    {
        // A late call after Dispose must not touch the discarded multiplier or add a new one.
        if (_isDisposed) return;

        _multiplier ??= timeScale.CreateAndAddMultiplier(1);
        _multiplier.SetMultiplier(general * _fightSpeed);
    }
}

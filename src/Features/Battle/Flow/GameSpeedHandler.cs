/*
 * Turns the current phase, the cheat speeds and the speed boost into one multiplier on the time
 * scale. A change of phase, boost or cheat ends in Apply, which works the product out anew from
 * the stored values, so the order of the changes does not matter. Initialize subscribes to the
 * events; Dispose unsubscribes and gives the multiplier back.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.TimeScale;

namespace Brimvale.Features.Battle.Flow;

public enum SpeedMode { Fight = 0, Balls = 1, Other = 2 }

public interface IGameSpeedHandler
{
    void SetSpeedMode(SpeedMode speedMode);
}

/// <summary>Gives each phase of a battle its speed, for as long as the scene lasts.</summary>
public sealed class GameSpeedHandler(ITimeScaleService timeScale, ISpeedBoostService speedBoost, GameConfig config,
    IBattleCheatsService? cheats = null) : IGameSpeedHandler, IInitializable, IDisposable
{
    const float NewDecksFightSpeed = 1.1f;

    SpeedMode _speedMode = SpeedMode.Other;
    ITimeScaleMultiplier? _multiplier;
    (float Fight, float Balls, float General) _cheat = (1, 1, 1);

    public void Initialize()
    {
        speedBoost.OnIsSpeedBoostActiveChanged += Apply;
        if (cheats == null) return;

        cheats.OnFightSpeedChangeRequested += SetFightCheat;
        cheats.OnBallsSpeedChangeRequested += SetBallsCheat;
        cheats.OnSpeedChangeRequested += SetGeneralCheat;
    }

    public void SetSpeedMode(SpeedMode speedMode)
    {
        _speedMode = speedMode;
        // Cheat speeds may have been set before this handler subscribed, so they are read afresh
        // here.
        Apply(cheats == null ? _cheat : (cheats.FightSpeed, cheats.BallsSpeed, cheats.SpeedMultiplier));
    }

    public void Dispose()
    {
        speedBoost.OnIsSpeedBoostActiveChanged -= Apply;
        _multiplier?.Discard();
        if (cheats == null) return;

        cheats.OnFightSpeedChangeRequested -= SetFightCheat;
        cheats.OnBallsSpeedChangeRequested -= SetBallsCheat;
        cheats.OnSpeedChangeRequested -= SetGeneralCheat;
    }

    void SetFightCheat(float speed) => Apply(_cheat with { Fight = speed });

    void SetBallsCheat(float speed) => Apply(_cheat with { Balls = speed });

    void SetGeneralCheat(float speed) => Apply(_cheat with { General = speed });

    void Apply((float, float, float) cheat)
    {
        _cheat = cheat;
        Apply();
    }

    void Apply()
    {
        // Made on first use and then kept, so later calls change one multiplier instead of
        // stacking new ones.
        _multiplier ??= timeScale.CreateAndAddMultiplier(1);
        // The switch binds tighter than the product, so the general cheat scales whichever arm is
        // chosen. With general 2, fight 1.5 and a boost of 1.1 a fight runs at 3.3, while Other
        // runs at 2.
        _multiplier.SetMultiplier(_cheat.General * _speedMode switch
        {
            SpeedMode.Fight => _cheat.Fight * GetSpeedBoostValue(ESpeedBoostType.Battle),
            SpeedMode.Balls => _cheat.Balls * GetSpeedBoostValue(ESpeedBoostType.Balls),
            _ => 1,
        });
    }

    float GetSpeedBoostValue(ESpeedBoostType type)
    {
        // An active boost replaces the new decks' fight speed and is not multiplied with it.
        if (speedBoost.IsActivated()) return speedBoost.GetSpeedBoostConfig().GetSpeedBoostMultiplier(type);

        return type == ESpeedBoostType.Battle && config.NewDecksConfig.IsEnabled ? NewDecksFightSpeed : 1;
    }
}

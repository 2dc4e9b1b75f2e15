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
public sealed class GameSpeedHandler(ITimeScaleService timeScale, ISpeedBoostService speedBoost, GameConfig config)
    : IGameSpeedHandler, IInitializable, IDisposable
{
    const float NewDecksFightSpeed = 1.1f;

    SpeedMode _speedMode = SpeedMode.Other;
    ITimeScaleMultiplier? _multiplier;

    public void Initialize() => speedBoost.OnIsSpeedBoostActiveChanged += Apply;

    public void SetSpeedMode(SpeedMode speedMode)
    {
        _speedMode = speedMode;
        Apply();
    }

    public void Dispose()
    {
        speedBoost.OnIsSpeedBoostActiveChanged -= Apply;
        _multiplier?.Discard();
    }

    void Apply()
    {
        _multiplier ??= timeScale.CreateAndAddMultiplier(1);
        _multiplier.SetMultiplier(_speedMode switch
        {
            SpeedMode.Fight => GetSpeedBoostValue(ESpeedBoostType.Battle),
            SpeedMode.Balls => GetSpeedBoostValue(ESpeedBoostType.Balls),
            _ => 1,
        });
    }

    float GetSpeedBoostValue(ESpeedBoostType type)
    {
        if (speedBoost.IsActivated()) return speedBoost.GetSpeedBoostConfig().GetSpeedBoostMultiplier(type);

        return type == ESpeedBoostType.Battle && config.NewDecksConfig.IsEnabled ? NewDecksFightSpeed : 1;
    }
}

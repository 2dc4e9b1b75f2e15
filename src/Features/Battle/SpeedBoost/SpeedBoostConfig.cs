using Brimvale.Common.SpeedBoost;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SpeedBoost;

public sealed class SpeedBoostConfig : Definition, ISpeedBoostConfig
{
    /// <summary>The speed of runs and fights while the boost is on.</summary>
    float _battleSpeedBoost;

    /// <summary>The speed of the ball board while the boost is on.</summary>
    float _ballsSpeedBoost;

    int _revampUnlockChapter = 1;

    public float GetSpeedBoostMultiplier(ESpeedBoostType speedBoostType) => speedBoostType switch
    {
        ESpeedBoostType.Battle => _battleSpeedBoost,
        ESpeedBoostType.Balls => _ballsSpeedBoost,
        _ => 0,
    };

    public int GetRevampUnlockChapter() => _revampUnlockChapter;
}

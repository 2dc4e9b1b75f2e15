using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

/// <summary>The league's numbers as they hold in this run.</summary>
public interface IPantheonRemoteConfigService : IPantheonHeroBalanceProvider
{
    PantheonRemoteConfigData Data { get; }

    float GetOpponentTargetScoreBottomAdjustmentFactor();
    float GetOpponentTargetScoreTopAdjustmentFactor();

    /// <summary>By how much the enemies grow with that wave, which counts from 1.</summary>
    float GetWavePowerMultiplier(int waveNumber);

    float GetVictoryWavePowerMultiplier(int waveNumber);
}

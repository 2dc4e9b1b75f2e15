using System.Numerics;
using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

/// <summary>
/// How strong each wave is in each league. Seven steps of five waves grow by one factor; a league starts where the one below stood
/// at its fourth step. After the last step comes a wall: each wave multiplies the one before by a growing power of 1.5.
/// </summary>
public sealed class WavePowerTable
{
    const int L1_W1_POWER = 1500, L1_W35_POWER = 17100;
    const int WAVES_STEP_INCREMENTS = 5, WAVE_POWER_SCALE_35 = 35;
    const int LastStep = WAVE_POWER_SCALE_35 / WAVES_STEP_INCREMENTS - 1, StepOfNextLeaguesStart = 3;
    const float WallBase = 1.5f;

    readonly List<BigInteger[]> _steps = [];

    public WavePowerTable(InfiniteWavesConfig config)
    {
        foreach (var league in config.LeagueDifficultyDataTemplate)
        {
            var steps = new BigInteger[LastStep + 1];
            (steps[0], steps[LastStep]) = _steps is [.., var below]
                ? (below[StepOfNextLeaguesStart], WaveDifficultyStep.PowerScaleToBigInteger(below[LastStep], 1, league.levelTryNumber))
                : (L1_W1_POWER, L1_W35_POWER);
            var gap = ComputePowerGapFloat(steps[0], steps[LastStep]);
            for (var step = 1; step < LastStep; step++) steps[step] = MultiplyByFloat(steps[step - 1], gap);
            _steps.Add(steps);
        }
    }

    public BigFloat GetWavePower(InfiniteWavesLeague league, int waveIndex)
    {
        var power = _steps[league - InfiniteWavesLeague.Wood][Math.Min(waveIndex / WAVES_STEP_INCREMENTS, LastStep)];
        for (var beyond = 1; beyond <= waveIndex + 1 - WAVE_POWER_SCALE_35; beyond++)
            power = MultiplyByFloat(power, MathF.Pow(WallBase, beyond));
        return power;
    }

    static float ComputePowerGapFloat(BigInteger first, BigInteger last) =>
        (float)Math.Pow(10, (BigInteger.Log10(last) - BigInteger.Log10(first)) / LastStep);

    static BigInteger MultiplyByFloat(BigInteger value, float multiplier) => (BigInteger)((BigFloat)value * multiplier);
}

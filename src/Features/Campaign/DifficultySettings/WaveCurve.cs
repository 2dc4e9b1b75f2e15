namespace Brimvale.Features.DifficultySettings;

/// <summary>How a chapter's waves rise from an easy start to its full power. Waves count from 0.</summary>
/// <param name="minRatio">The hero's attack, as a share of the chapter's power, below which the start gets easier still.</param>
/// <param name="powerDecrease">The share of the power at which the first wave starts.</param>
public readonly struct WaveCurve(float minRatio, float powerDecrease)
{
    const int EarliestFullWave = 5;
    const int RampWaves = 6;

    /// <summary>The greater the step up from the chapter before, in powers of 1.5, the later full power comes.</summary>
    public static int FullWaveByChapterStep(float step, int totalWaves) => Limit(2 * (int)Math.Round(step) + 3, totalWaves - 2);

    /// <summary>The weaker the hero, the later full power comes.</summary>
    public int FullWaveByHeroRatio(float ratio, int totalWaves)
    {
        var lastWave = totalWaves - 1;
        if (lastWave < RampWaves) return totalWaves;
        return Limit((int)MathF.Ceiling(lastWave - ratio / (minRatio / (totalWaves - RampWaves))), lastWave);
    }

    public BigFloat StartPower(BigFloat chapterPower, BigFloat heroAttack) =>
        BigFloat.RoundToInt(powerDecrease * (heroAttack / chapterPower < minRatio ? heroAttack / minRatio : chapterPower));

    /// <summary>Rises by equal factors from <paramref name="minimum"/> at wave 0 to 1 at <paramref name="fullWave"/>.</summary>
    public static float LerpToOne(int wave, int fullWave, float minimum)
    {
        if (wave >= fullWave) return 1;
        var progress = (float)wave / fullWave;
        return MathF.Pow(minimum, fullWave + 1) < float.Epsilon ? progress : MathF.Pow(minimum, 1 - progress);
    }

    /// <summary>A straight line up to the power that suits the hero, and from there by equal factors to the chapter's.</summary>
    public BigFloat PowerV6(BigFloat heroAttack, BigFloat chapterPower, int wave, int totalWaves)
    {
        var lastWave = totalWaves - 1;
        if (wave >= lastWave) return chapterPower;

        var rampEnd = Math.Clamp(lastWave, 1, RampWaves);
        var suited = heroAttack / minRatio;
        if (wave <= rampEnd) return BigFloat.Min(suited * (powerDecrease + (1 - powerDecrease) * wave / RampWaves), chapterPower);

        var rest = BigFloat.ClampToFloat(chapterPower / suited);
        if (rest <= float.Epsilon) return chapterPower;
        return BigFloat.Min(suited * MathF.Pow(rest, (float)(wave - rampEnd) / (lastWave - rampEnd)), chapterPower);
    }

    static int Limit(int wave, int latest) => wave < EarliestFullWave ? EarliestFullWave : Math.Min(wave, latest);
}

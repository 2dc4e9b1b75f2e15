using System.Numerics;

namespace Brimvale.Common.InfiniteWaves;

/// <summary>How hard the waves of one league are at one try.</summary>
public sealed class LeagueDifficultyData
{
    public int leagueLevel;
    public int levelTryNumber;
    public List<WaveDifficultyStep> waveSteps = [];
}

/// <summary>The power of a run of waves.</summary>
public sealed class WaveDifficultyStep
{
    public int entryWaveStep;
    public int endingWaveStep;
    public float powerExpo;
    public BigInteger WavePower;

    /// <summary>The power times 1.5 to the (2 x exponent x tries).</summary>
    public static BigFloat PowerScale(BigFloat basePower, float multiplierExpo, float tryNumbers)
    {
        var orders = 2 * multiplierExpo * tryNumbers * Math.Log10(1.5);
        var wholeOrders = Math.Floor(orders);
        return basePower * new BigFloat((float)Math.Pow(10, orders - wholeOrders), (BigInteger)wholeOrders);
    }

    public static BigInteger PowerScaleToBigInteger(BigFloat basePower, float multiplierExpo, float tryNumbers) =>
        (BigInteger)PowerScale(basePower, multiplierExpo, tryNumbers);
}

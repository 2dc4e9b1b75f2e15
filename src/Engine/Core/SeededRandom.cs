namespace Brimvale.Engine;

/// <summary>Gives the same numbers from the same seed on every machine and runtime.</summary>
public sealed class SeededRandom(int seed) : IRandom
{
    const int FloatSteps = (1 << 24) - 1;

    /// <summary>Set to an earlier value, it gives the numbers that followed it again.</summary>
    public ulong State { get; set; } = (ulong)seed;

    public int Range(int min, int max) => max <= min ? min : (int)(min + (long)(NextBits() % (ulong)((long)max - min)));
    public float Value() => (NextBits() >> 40) / (float)FloatSteps;

    // SplitMix64: neighbouring seeds give unrelated numbers.
    ulong NextBits()
    {
        var bits = State += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }
}

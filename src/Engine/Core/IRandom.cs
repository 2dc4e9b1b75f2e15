namespace Brimvale.Engine;

/// <summary>The source of chance for the game's rules. What is only for the eye has a source of its own.</summary>
public interface IRandom
{
    /// <summary>A whole number from <paramref name="min"/> up to, but without, <paramref name="max"/>; min if the range is empty.</summary>
    int Range(int min, int max);

    /// <summary>A number from 0 to 1, both possible.</summary>
    float Value();
}

public static class RandomExtensions
{
    /// <summary>A whole number from 0 up to, but without, <paramref name="count"/>.</summary>
    public static int Next(this IRandom random, int count) => random.Range(0, count);

    /// <summary>A number between the two, both possible.</summary>
    public static float Range(this IRandom random, float min, float max) => min + (max - min) * random.Value();

    public static T Pick<T>(this IRandom random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    public static void Shuffle<T>(this IRandom random, IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = random.Next(i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    public static System.Numerics.Vector2 InsideUnitCircle(this IRandom random)
    {
        var (sin, cos) = MathF.SinCos(random.Value() * MathF.Tau);
        return new System.Numerics.Vector2(cos, sin) * MathF.Sqrt(random.Value());
    }
}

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

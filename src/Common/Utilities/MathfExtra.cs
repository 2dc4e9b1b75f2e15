namespace Brimvale.Common.Utilities;

/// <summary>Whole-number arithmetic that neither overflows nor loses fractions on average.</summary>
public static class MathfExtra
{
    /// <summary>Rounds up with the chance of the fraction, so that the expected result is the number itself.</summary>
    public static int RandomRoundToInt(this IRandom random, float f)
    {
        var whole = MathF.Floor(f);
        return ClampCastToInt(whole + (random.Value() < f - whole ? 1d : 0d));
    }

    public static int ClampCastToInt(double d) => (int)Math.Clamp(d, int.MinValue, int.MaxValue);

    public static int ClampedAddInt(int amount1, int amount2, int min = int.MinValue, int max = int.MaxValue) =>
        (int)Math.Clamp((long)amount1 + amount2, min, max);

    public static long ClampedAddLong(long amount1, long amount2, long min = long.MinValue, long max = long.MaxValue) =>
        (long)Int128.Clamp((Int128)amount1 + amount2, min, max);
}

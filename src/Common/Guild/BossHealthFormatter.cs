namespace Brimvale.Common.Guild;

/// <summary>Writes the health of the raid's boss in whole points, for half a point means nothing to a player.</summary>
public static class BossHealthFormatter
{
    const int ShortenedFrom = 10_000;

    /// <summary>So little above a whole number is a fault of the arithmetic.</summary>
    const double Tolerance = 0.001;

    /// <summary>A boss who lives has a point at least.</summary>
    public static string FormatHealth(BigFloat health) =>
        health < ShortenedFrom ? $"{CountPoints(health)}" : NumberFormatter.Format(health);

    /// <summary>What a fight took from him, so that it makes up the difference between the healths that are shown.</summary>
    public static string FormatLoss(BigFloat before, BigFloat after) =>
        before < ShortenedFrom ? $"{Math.Max(1, CountPoints(before) - CountPoints(after))}" : FormatDamage(before - after);

    /// <summary>The least scratch shows.</summary>
    public static string FormatDamage(BigFloat damage) => damage < ShortenedFrom && damage > 0
        ? $"{Math.Max(1, Math.Round((double)damage))}"
        : NumberFormatter.Format(damage + Tolerance, ShortenedFrom);

    static double CountPoints(BigFloat health) => Math.Ceiling(Math.Max(0, (double)health - Tolerance));
}

namespace Brimvale.Common.Guild;

/// <summary>Writes the health of the raid's boss in whole points, for half a point means nothing to a player.</summary>
public static class BossHealthFormatter
{
    const int ShortenedFrom = 10_000;

    /// <summary>So little above a whole number is a fault of the arithmetic.</summary>
    const double Tolerance = 0.001;

    /// <summary>A boss who lives has a point at least.</summary>
    public static string FormatHealth(BigFloat health) =>
        health < ShortenedFrom ? $"{Math.Ceiling(Math.Max(0, (double)health - Tolerance))}" : NumberFormatter.Format(health);

    public static string FormatDamage(BigFloat damage) => NumberFormatter.Format(damage + Tolerance, ShortenedFrom);
}

using System.Globalization;

namespace Brimvale.Common.Heroes;

/// <summary>The share of each point of a hero's power that goes into each main stat.</summary>
public sealed class HeroStatsPerPower
{
    public Fraction AttackPerPowerFraction = new();
    public Fraction HealthPerPowerFraction = new();
    public Fraction DefensePerPowerFraction = new();
}

public sealed class Fraction
{
    public float FractionNominator = 1;
    public float FractionDenominator = 1;

    /// <summary>The short form for files: "1/3".</summary>
    public static Fraction Parse(string text) => text.Split('/') is [var above, var below]
        ? new Fraction { FractionNominator = ParseNumber(above), FractionDenominator = ParseNumber(below) }
        : throw new FormatException($"'{text}' is no fraction: write it as in '1/3'.");

    static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}

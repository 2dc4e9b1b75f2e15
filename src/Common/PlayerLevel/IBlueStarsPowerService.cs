namespace Brimvale.Common.PlayerLevel;

/// <summary>The multiplier by which blue stars strengthen every hero.</summary>
public interface IBlueStarsPowerService
{
    IBlueStarsPowerConfig Config { get; }

    BigFloat GetCurrentPowerMultiply();
    BigFloat GetPowerMultiplyAtLevel(int level);
    BigFloat GetPowerAtStars(long star);

    /// <summary>The star count whose multiplier is nearest.</summary>
    long GetBlueStarsAtPower(BigFloat power);

    /// <summary>The bonus, to be added to a hero's stats.</summary>
    IMetaStatsProvider GetMetaStatsProvider();
}

public interface IBlueStarsPowerConfig
{
    IReadOnlyList<IPowerInfluencedStat> InfluencedStats { get; }

    /// <summary>The star count at which the multiplier stops growing.</summary>
    int MaxLevel { get; }

    /// <summary>The multipliers at 0, 1, 2... stars, before the ranges take over.</summary>
    IReadOnlyList<float> OnboardingStarsPower { get; }

    /// <summary>The ranges of a CSV text, or the definition's own if the text has none or cannot be read.</summary>
    IReadOnlyList<IPowerPerRange> CreatePowerPerRangeList(string? remoteData);
}

/// <summary>So many stars, each of which multiplies the power by the same factor.</summary>
public interface IPowerPerRange
{
    float Power { get; }
    int Range { get; }
}

public interface IPowerInfluencedStat
{
    /// <summary>How much of the multiplier the stat gets, in percent.</summary>
    float Influence { get; }

    StatAttribute StatAttribute { get; }
}

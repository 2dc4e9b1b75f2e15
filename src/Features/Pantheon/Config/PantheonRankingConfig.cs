using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

/// <summary>How matches are rated.</summary>
public interface IPantheonRankingConfig
{
    /// <summary>The bounds of the deviation: how unsure a rating is, and so how much a match moves it.</summary>
    float RdMin { get; }

    float RdMax { get; }

    /// <summary>Points of glory for one step of the rating's own scale. The size of every gain and loss grows with it.</summary>
    float Q { get; }

    /// <summary>How many of the latest matches count, this one included.</summary>
    int MatchHistorySize { get; }

    /// <summary>How fast the volatility may change.</summary>
    float Tau { get; }

    float DefaultScore { get; }
    float DefaultRd { get; }
    float DefaultVolatility { get; }

    /// <summary>What a win gains with each victory wave.</summary>
    float HonorMultiplier { get; }

    /// <summary>What a loss costs for each wave short of <see cref="LoseWaveMax"/>.</summary>
    float DishonorMultiplier { get; }

    int LoseWaveMax { get; }
    float WinOutcomeMin { get; }
    float WinOutcomeMax { get; }
    float LoseOutcomeMin { get; }
    float LoseOutcomeMax { get; }

    /// <summary>Who has the blue stars of so many leagues above gains a whole league with a win.</summary>
    int ScoreDiscrepancyLeagueThreshold { get; }
}

/// <summary>The designers' values, without what the game's configuration overrides.</summary>
public sealed class PantheonRankingConfig : Definition, IPantheonRankingConfig
{
    PantheonRemoteConfig _remoteConfig;

    public float RdMin => _remoteConfig.RdMin;
    public float RdMax => _remoteConfig.RdMax;
    public float Q => _remoteConfig.Q;
    public int MatchHistorySize => _remoteConfig.MatchHistorySize;
    public float Tau => _remoteConfig.Tau;
    public float DefaultScore => _remoteConfig.DefaultScore;
    public float DefaultRd => _remoteConfig.DefaultRd;
    public float DefaultVolatility => _remoteConfig.DefaultVolatility;
    public float HonorMultiplier => _remoteConfig.HonorMultiplier;
    public float DishonorMultiplier => _remoteConfig.DishonorMultiplier;
    public int LoseWaveMax => _remoteConfig.LoseWaveMax;
    public float WinOutcomeMin => _remoteConfig.WinOutcomeMin;
    public float WinOutcomeMax => _remoteConfig.WinOutcomeMax;
    public float LoseOutcomeMin => _remoteConfig.LoseOutcomeMin;
    public float LoseOutcomeMax => _remoteConfig.LoseOutcomeMax;
    public int ScoreDiscrepancyLeagueThreshold => _remoteConfig.ScoreDiscrepancyLeagueThreshold;
}

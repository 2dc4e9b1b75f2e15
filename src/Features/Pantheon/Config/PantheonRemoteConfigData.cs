namespace Brimvale.Features.Pantheon;

/// <summary>The league's numbers as they hold in this run. The members' names are also those of the override's JSON.</summary>
public sealed class PantheonRemoteConfigData
{
    public PantheonHeroBalanceData? HeroBalance;
    public PantheonMatchmakingData? Matchmaking;
    public PantheonWavesData? Waves;
    public PantheonRankingData? Ranking;
}

public sealed class PantheonHeroBalanceData
{
    public HeroCoefficient?[]? HeroCoefficients;
}

/// <summary>A hero's handicap in the search for opponents: above 1 for one who is weak in the lanes.</summary>
public sealed record HeroCoefficient
{
    public string? HeroId;
    public float Coefficient = 1;
}

public sealed class PantheonMatchmakingData
{
    public float OpponentTargetScoreBottomAdjustmentFactor = 1.5f;
    public float OpponentTargetScoreTopAdjustmentFactor = 3;
}

public sealed class PantheonWavesData
{
    public float[]? WavePowerMultipliers;
    public float DefaultWavePowerMultiplier = 1.4f;
    public float[]? VictoryWavePowerMultipliers;
    public float DefaultVictoryWavePowerMultiplier = 1.3f;
}

public sealed class PantheonRankingData
{
    public float RdMin = 700;
    public float RdMax = 5000;
    public float Q = 2500;
    public int MatchHistorySize = 5;
    public float Tau = 1.2f;
    public float DefaultScore;
    public float DefaultRd = 5000;
    public float DefaultVolatility = 0.08f;
    public float HonorMultiplier = 0.1f;
    public float DishonorMultiplier = 0.1f;
    public int LoseWaveMax = 10;
    public float WinOutcomeMin = 0.05f;
    public float WinOutcomeMax = 0.5f;
    public float LoseOutcomeMin = -0.5f;
    public float LoseOutcomeMax = -0.05f;
    public int ScoreDiscrepancyLeagueThreshold = 2;
}

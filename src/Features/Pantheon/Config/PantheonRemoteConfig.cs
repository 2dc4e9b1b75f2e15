/*
 * Stores the league's balance numbers and gives them out in two ways. The properties read the
 * fields directly, which is how PantheonRankingConfig gets them. CreateRuntimeData copies
 * everything into a PantheonRemoteConfigData, on which PantheonRemoteConfigService lays the
 * override, and since lists and hero entries are copied too, the fields here keep the designers'
 * values. A new number needs a field here, a member in the data class and a line in
 * CreateRuntimeData; without that line the data class's own default would be used silently.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

/// <summary>The numbers that balance the league. The game's configuration may override each without a new build.</summary>
public sealed class PantheonRemoteConfig : Definition
{
    /// <summary>
    /// A hero who isn't listed counts with a coefficient of 1 in PantheonRemoteConfigService.
    /// </summary>
    List<HeroCoefficient> _heroCoefficients = [];

    // By how much the enemies grow in wave 1, 2, ..., and in any later one
    float _defaultWavePowerMultiplier = 1.4f;
    /// <summary>
    /// The first entry is wave 1. With two entries, wave 3 and later take the default above, and
    /// while the list is empty every wave does.
    /// </summary>
    List<float> _wavePowerMultipliers = [];
    float _defaultVictoryWavePowerMultiplier = 1.3f;
    /// <summary>
    /// Works like the list above but is looked up separately, so the two may differ in length.
    /// </summary>
    List<float> _victoryWavePowerMultipliers = [];

    // Between these parts and multiples of the player's own strength an opponent is looked for.
    float _opponentTargetScoreBottomAdjustmentFactor = 1.5f;
    float _opponentTargetScoreTopAdjustmentFactor = 3;

    float _rdMin = 700;
    float _rdMax = 5000;
    float _q = 2500;
    int _matchHistorySize = 5;
    float _tau = 1.2f;
    /// <summary>
    /// Without an initial value this is 0, the same as in PantheonRankingData.
    /// </summary>
    float _defaultScore;
    /// <summary>
    /// Equal to _rdMax by default, so a new rating starts at the most unsure end of its range.
    /// </summary>
    float _defaultRd = 5000;
    float _defaultVolatility = 0.08f;
    float _honorMultiplier = 0.1f;
    float _dishonorMultiplier = 0.1f;
    /// <summary>
    /// A loss is counted in waves short of this number: with 10, falling in wave 7 is 3 short.
    /// </summary>
    int _loseWaveMax = 10;
    float _winOutcomeMin = 0.05f;
    float _winOutcomeMax = 0.5f;
    /// <summary>
    /// Both bounds of a loss are negative, so the minimum is the heavier one: -0.5 against -0.05.
    /// </summary>
    float _loseOutcomeMin = -0.5f;
    float _loseOutcomeMax = -0.05f;
    int _scoreDiscrepancyLeagueThreshold = 2;

    /// <summary>
    /// These are the values before any override. Code that needs the numbers in force reads them
    /// from PantheonRemoteConfigService.
    /// </summary>
    public float RdMin => _rdMin;
    public float RdMax => _rdMax;
    public float Q => _q;
    public int MatchHistorySize => _matchHistorySize;
    public float Tau => _tau;
    public float DefaultScore => _defaultScore;
    public float DefaultRd => _defaultRd;
    public float DefaultVolatility => _defaultVolatility;
    public float HonorMultiplier => _honorMultiplier;
    public float DishonorMultiplier => _dishonorMultiplier;
    public int LoseWaveMax => _loseWaveMax;
    public float WinOutcomeMin => _winOutcomeMin;
    public float WinOutcomeMax => _winOutcomeMax;
    public float LoseOutcomeMin => _loseOutcomeMin;
    public float LoseOutcomeMax => _loseOutcomeMax;
    public int ScoreDiscrepancyLeagueThreshold => _scoreDiscrepancyLeagueThreshold;

    /// <summary>A copy that overrides may change.</summary>
    public PantheonRemoteConfigData CreateRuntimeData() => new()
    {
        HeroBalance = new()
        {
            HeroCoefficients = [.. _heroCoefficients.Select(hero => hero with { })],
        },
        Matchmaking = new()
        {
            OpponentTargetScoreBottomAdjustmentFactor = _opponentTargetScoreBottomAdjustmentFactor,
            OpponentTargetScoreTopAdjustmentFactor = _opponentTargetScoreTopAdjustmentFactor,
        },
        Waves = new()
        {
            WavePowerMultipliers = [.. _wavePowerMultipliers],
            DefaultWavePowerMultiplier = _defaultWavePowerMultiplier,
            VictoryWavePowerMultipliers = [.. _victoryWavePowerMultipliers],
            DefaultVictoryWavePowerMultiplier = _defaultVictoryWavePowerMultiplier,
        },
        Ranking = new()
        {
            RdMin = _rdMin,
            RdMax = _rdMax,
            Q = _q,
            MatchHistorySize = _matchHistorySize,
            Tau = _tau,
            DefaultScore = _defaultScore,
            DefaultRd = _defaultRd,
            DefaultVolatility = _defaultVolatility,
            HonorMultiplier = _honorMultiplier,
            DishonorMultiplier = _dishonorMultiplier,
            LoseWaveMax = _loseWaveMax,
            WinOutcomeMin = _winOutcomeMin,
            WinOutcomeMax = _winOutcomeMax,
            LoseOutcomeMin = _loseOutcomeMin,
            LoseOutcomeMax = _loseOutcomeMax,
            ScoreDiscrepancyLeagueThreshold = _scoreDiscrepancyLeagueThreshold,
        },
    };
}

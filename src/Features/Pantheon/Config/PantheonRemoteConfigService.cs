/*
 * Works out the league's numbers once, at construction: it copies the designers' values, lays the
 * JSON override over the copy and indexes the heroes' coefficients by id. After that the getters
 * only read the result. An override that can't be read or that empties a needed part is logged and
 * dropped as a whole. One object serves both interfaces, so ratings, waves and matchmaking follow
 * the same override.
 */
using Brimvale.Common.GameConfigs.Configs;
using Newtonsoft.Json;

namespace Brimvale.Features.Pantheon;

/// <summary>The designers' numbers, with what the game's configuration overrides of them.</summary>
public sealed class PantheonRemoteConfigService : IPantheonRemoteConfigService, IPantheonRankingConfig
{
    /// <summary>
    /// Filled only in the constructor, so a later change to the coefficients in Data doesn't reach
    /// GetHeroBalanceCoefficient.
    /// </summary>
    readonly Dictionary<string, float> _heroCoefficients = [];
    readonly ILog _log;

    public PantheonRemoteConfigService(PantheonRemoteConfig local, GameConfig config, ILog log)
    {
        // Set first, because Override and SetCoefficient both log.
        _log = log;
        Data = Override(local, config.PantheonRemoteOverrideConfig?.PantheonRemoteConfig);
        // The parts can't be null here: Override returns either data that passed its check or a
        // fresh copy with every part filled. If a hero is listed twice, the last valid entry
        // counts.
        foreach (var hero in Data.HeroBalance!.HeroCoefficients!) SetCoefficient(hero);
    }

    public PantheonRemoteConfigData Data { get; }

    public float RdMin => Data.Ranking!.RdMin;
    public float RdMax => Data.Ranking!.RdMax;
    public float Q => Data.Ranking!.Q;
    public int MatchHistorySize => Data.Ranking!.MatchHistorySize;
    public float Tau => Data.Ranking!.Tau;
    public float DefaultScore => Data.Ranking!.DefaultScore;
    public float DefaultRd => Data.Ranking!.DefaultRd;
    public float DefaultVolatility => Data.Ranking!.DefaultVolatility;
    public float HonorMultiplier => Data.Ranking!.HonorMultiplier;
    public float DishonorMultiplier => Data.Ranking!.DishonorMultiplier;
    public int LoseWaveMax => Data.Ranking!.LoseWaveMax;
    public float WinOutcomeMin => Data.Ranking!.WinOutcomeMin;
    public float WinOutcomeMax => Data.Ranking!.WinOutcomeMax;
    public float LoseOutcomeMin => Data.Ranking!.LoseOutcomeMin;
    public float LoseOutcomeMax => Data.Ranking!.LoseOutcomeMax;
    public int ScoreDiscrepancyLeagueThreshold => Data.Ranking!.ScoreDiscrepancyLeagueThreshold;

    /// <summary>
    /// A null id is replaced before the lookup because a dictionary throws on a null key. A hero
    /// without an entry gets 1.
    /// </summary>
    public float GetHeroBalanceCoefficient(string? heroDefinitionId) => _heroCoefficients.GetValueOrDefault(heroDefinitionId ?? "", 1);

    public float GetOpponentTargetScoreBottomAdjustmentFactor() => Data.Matchmaking!.OpponentTargetScoreBottomAdjustmentFactor;
    public float GetOpponentTargetScoreTopAdjustmentFactor() => Data.Matchmaking!.OpponentTargetScoreTopAdjustmentFactor;

    public float GetWavePowerMultiplier(int waveNumber) =>
        Entry(Data.Waves!.WavePowerMultipliers, waveNumber, Data.Waves.DefaultWavePowerMultiplier);

    public float GetVictoryWavePowerMultiplier(int waveNumber) =>
        Entry(Data.Waves!.VictoryWavePowerMultipliers, waveNumber, Data.Waves.DefaultVictoryWavePowerMultiplier);

    /// <summary>
    /// With multipliers 1.2 and 1.5 and a default of 1.4, wave 2 gives 1.5, while waves 0 and 3
    /// give 1.4. A null array also gives the default, since comparing with a null length is false.
    /// </summary>
    static float Entry(float[]? multipliers, int waveNumber, float otherwise) =>
        waveNumber > 0 && waveNumber <= multipliers?.Length ? multipliers[waveNumber - 1] : otherwise;

    PantheonRemoteConfigData Override(PantheonRemoteConfig local, string? json)
    {
        var data = local.CreateRuntimeData();
        if (string.IsNullOrEmpty(json)) return data;
        try
        {
            // Nested objects keep what the text leaves out; arrays are replaced as a whole.
            JsonConvert.PopulateObject(json, data);
            // JSON may set a part to null, which the getters couldn't bear. The wave arrays aren't
            // checked because Entry copes with null.
            if (data is { Ranking: not null, Waves: not null, Matchmaking: not null, HeroBalance.HeroCoefficients: not null }) return data;
            _log.Error("The override of the league's numbers empties a part of them, and is not used.");
        }
        catch (JsonException failure)
        {
            _log.Error($"The override of the league's numbers can't be read, and is not used. {failure.Message}");
        }

        // A new copy, because PopulateObject writes straight into data and may have changed some
        // of it before it failed.
        return local.CreateRuntimeData();
    }

    void SetCoefficient(HeroCoefficient? hero)
    {
        // An entry that is null or has no id is skipped without an error.
        if (string.IsNullOrEmpty(hero?.HeroId)) return;
        // Zero, negative numbers, NaN and infinity are refused. A hero given 0 is logged and,
        // without another valid entry, stays at 1.
        if (hero.Coefficient > 0 && float.IsFinite(hero.Coefficient)) _heroCoefficients[hero.HeroId] = hero.Coefficient;
        else _log.Error($"The league's coefficient of {hero.HeroId} must be above 0 but is {hero.Coefficient}.");
    }
}

/*
 * Turns the outcome of one match into a new score, rating deviation and volatility.
 * ProcessMatchResult leads the way: it repairs the inputs, widens the deviation for days without
 * play, builds a window of recent matches, and has CalculatePostMatchState work out volatility,
 * then deviation, then score, each needing the one before. Nothing is stored here, so the caller
 * has to keep the result.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public readonly record struct PantheonRankingResult(float NewScore, float NewRd, float NewVolatility);

/// <summary>
/// Rates a match by Glicko-2, in which the glory itself is the rating, every opponent counts as an equal, and in place of 1 or 0 stands
/// how well the match went.
/// </summary>
public sealed partial class PantheonRankingCalculator(IPantheonRankingConfig rankingConfig)
{
    const float MIN_SCORE = 0;
    const int MAX_VOLATILITY_ITERATIONS = 64;
    const float MIN_VOLATILITY_VALUE = 0.00001f;
    const float VOLATILITY_TOLERANCE = 0.000001f;
    const float MIN_SAFE_RATING_SCALE = 0.00001f;

    /// <summary>What one match tells, in the terms of the method.</summary>
    const float Information = 0.25f;

    const double MinutesPerDay = 1440;

    /// <param name="matchHistory">The earlier matches, newest first.</param>
    public PantheonRankingResult ProcessMatchResult(float score, float ratingDeviation, float volatility, float currentMatchOutcome,
        bool isWin, int victoryWaves, int losingWave, DateTime matchDate, DateTime lastMatchDate, EPantheonLeagueType leagueBefore,
        IReadOnlyList<PantheonMatchRecordInfo>? matchHistory)
    {
        // Q divides both score and deviation further on, so a setting of zero or less is lifted to
        // a small positive number.
        var ratingScale = Math.Max(MIN_SAFE_RATING_SCALE, rankingConfig.Q);
        // The default score is also a floor: a player below it is rated as if standing on it.
        score = Math.Max(rankingConfig.DefaultScore, score);
        // The negated comparison also catches NaN, which a test for <= 0 would let through.
        if (!(ratingDeviation > 0)) ratingDeviation = rankingConfig.DefaultRd;
        if (!(volatility > 0)) volatility = rankingConfig.DefaultVolatility;
        volatility = Math.Max(MIN_VOLATILITY_VALUE, volatility);
        var deviation = CalculateRdAfterInactivity(
            ClampRd(ratingDeviation, rankingConfig), volatility, matchDate, lastMatchDate, rankingConfig);
        var window = BuildRatingWindow(matchDate, currentMatchOutcome, isWin, leagueBefore, victoryWaves, losingWave, matchHistory,
            Math.Max(1, rankingConfig.MatchHistorySize), rankingConfig);
        var newScore = CalculatePostMatchState(score, deviation, volatility, ratingScale, window, currentMatchOutcome, rankingConfig,
            out var newRd, out var newVolatility);
        return new(newScore, ClampRd(newRd, rankingConfig), Math.Max(MIN_VOLATILITY_VALUE, newVolatility));
    }

    /// <summary>Above 0 for a win, more with each victory wave; below 0 for a loss, less the longer the player stood.</summary>
    public float CalculateMatchOutcome(bool isWin, int victoryWaves, int losingWave, IPantheonRankingConfig config)
    {
        if (isWin)
        {
            // With a minimum of 0.2, a maximum of 1 and a multiplier of 0.1, 3 waves give 0.5,
            // while 10 waves give 1.2, which is cut to 1.
            var gain = config.WinOutcomeMin + config.HonorMultiplier * Math.Max(0, victoryWaves);
            return Math.Min(config.WinOutcomeMax, Math.Max(config.WinOutcomeMin, gain));
        }

        // With LoseWaveMax 10, outcomes from -1 to -0.2 and a multiplier of 0.1, falling at wave 7
        // misses 3 waves and gives -0.5. Wave 10 or later gives -0.2, and wave 0 gives -1.2, which
        // is raised to -1.
        var missingWaves = Math.Max(0, config.LoseWaveMax - Math.Max(0, losingWave));
        var loss = config.LoseOutcomeMax - config.DishonorMultiplier * missingWaves;
        return Math.Max(config.LoseOutcomeMin, Math.Min(config.LoseOutcomeMax, loss));
    }

    /// <summary>How the latest matches went, for reports.</summary>
    public float CalculateRatingDelta(IReadOnlyList<PantheonMatchRecordInfo>? matchHistory, IPantheonRankingConfig config)
    {
        var count = Math.Min(matchHistory?.Count ?? 0, Math.Max(1, config.MatchHistorySize));
        // This is four times the average outcome: for 0.5 and -0.25 it is 1 / (0.25 * 2) * 0.25 =
        // 0.5. A null history has a count of 0 and never reaches the sum.
        return count == 0 ? 0 : 1 / (Information * count) * matchHistory!.Take(count).Sum(match => OutcomeOf(match, config));
    }

    /// <summary>Each whole day without a match makes the rating less sure.</summary>
    public float CalculateRdAfterInactivity(
        float ratingDeviation, float volatility, DateTime matchDate, DateTime lastMatchDate, IPantheonRankingConfig config)
    {
        // DateTime.MinValue means that there is no date. Without this test a first match would
        // seem to follow centuries of inactivity.
        if (matchDate == DateTime.MinValue || lastMatchDate == DateTime.MinValue) return ClampRd(ratingDeviation, config);
        // 47 hours count as 1 day, and a match dated before the last one counts as 0.
        var days = (float)Math.Floor(Math.Max(0, (matchDate - lastMatchDate).TotalMinutes) / MinutesPerDay);
        var step = Math.Max(MIN_SAFE_RATING_SCALE, config.Q) * Math.Max(MIN_VOLATILITY_VALUE, volatility);
        return ClampRd(MathF.Sqrt(ratingDeviation * ratingDeviation + days * step * step), config);
    }

    /// <summary>This match and the latest before it, with how each went, by today's settings, in place of the points.</summary>
    public List<PantheonMatchRecordInfo> BuildRatingWindow(DateTime matchDate, float currentMatchOutcome, bool isWin,
        EPantheonLeagueType leagueBefore, int victoryWaves, int losingWave, IReadOnlyList<PantheonMatchRecordInfo>? previousMatchHistory,
        int maxHistorySize, IPantheonRankingConfig config) =>
    [
        new(isWin, victoryWaves, losingWave, currentMatchOutcome, leagueBefore, matchDate),
        .. (previousMatchHistory ?? []).Take(maxHistorySize - 1).Select(match => match with { ScoreChange = OutcomeOf(match, config) }),
    ];

    /// <summary>Only this match moves the score; the others tell how steady the player is.</summary>
    public float CalculatePostMatchState(float score, float ratingDeviationAfterInactivity, float volatility, float ratingScale,
        IReadOnlyList<PantheonMatchRecordInfo> ratingWindow, float currentMatchOutcome, IPantheonRankingConfig config, out float newRd,
        out float newVolatility)
    {
        // BuildRatingWindow puts the current match first, so its outcome is at index 0; the
        // argument only serves an empty window.
        var outcome = ratingWindow.Count > 0 ? ratingWindow[0].ScoreChange : currentMatchOutcome;
        var phi = ratingDeviationAfterInactivity / ratingScale;
        var variance = 1 / (Information * Math.Max(1, ratingWindow.Count));
        var delta = variance * ratingWindow.Sum(match => match.ScoreChange);
        newVolatility = CalculateVolatilityWithIllinois(phi, volatility, delta, variance, config.Tau);

        // The new volatility must be known by now, as it widens the deviation before the match
        // narrows it. Only one match's Information is added, not the window's: a variance of 4
        // gives 1 / sqrt(0.25 + 0.25), so newPhi squared is 2.
        var preRatingVariance = phi * phi + newVolatility * newVolatility;
        var newPhi = 1 / MathF.Sqrt(1 / preRatingVariance + Information);
        newRd = ClampRd(newPhi * ratingScale, config);
        // The score moves by outcome * newPhi squared * scale: 0.5 * 2 * 100 is 100 points. It
        // uses newPhi before the clamp, which only affects newRd.
        return Math.Max(MIN_SCORE, (score / ratingScale + outcome * newPhi * newPhi) * ratingScale);
    }

    /// <summary>Finds the volatility that fits the latest matches, by regula falsi in the Illinois variant.</summary>
    public float CalculateVolatilityWithIllinois(
        float ratingDeviationOnMuScale, float volatility, float ratingDelta, float ratingVariance, float tau)
    {
        var (phiSquared, deltaSquared) = (ratingDeviationOnMuScale * ratingDeviationOnMuScale, ratingDelta * ratingDelta);
        var safeTau = Math.Max(MIN_VOLATILITY_VALUE, tau);
        // The search runs on the logarithm of the squared volatility, so volatility must be above
        // 0; VolatilityOf turns the result back.
        var start = (float)Math.Log(volatility * volatility);

        // The root has to lie between a and b. A surprising delta puts b at the logarithm of its
        // excess; otherwise b steps down by tau until F is no longer negative.
        var (a, b) = (start, start - safeTau);
        if (deltaSquared > phiSquared + ratingVariance) b = (float)Math.Log(deltaSquared - phiSquared - ratingVariance);
        else
        {
            for (var steps = 0; steps < MAX_VOLATILITY_ITERATIONS && F(b) < 0; steps++) b -= safeTau;
        }

        var (fa, fb) = (F(a), F(b));
        // Nearly equal values end the search too, because their difference is the divisor below.
        for (var round = 0; round < MAX_VOLATILITY_ITERATIONS && MathF.Abs(fb - fa) > VOLATILITY_TOLERANCE; round++)
        {
            var c = b - fb * (b - a) / (fb - fa);
            var fc = F(c);
            if (MathF.Abs(fc) <= VOLATILITY_TOLERANCE) return VolatilityOf(c);
            // Opposite signs mean that the root lies between b and c, so b becomes the other end.
            // Otherwise a stays and its value is halved, which pulls the next guess towards it and
            // keeps that end from sticking.
            if (fb * fc < 0) (a, fa) = (b, fb);
            else fa /= 2;
            b = c;
            if (MathF.Abs(b - a) < VOLATILITY_TOLERANCE) break;
            fb = fc;
        }

        return VolatilityOf((a + b) / 2);

        // Zero at the volatility sought. The last term holds the result near the old volatility,
        // more strongly the smaller tau is.
        float F(float x)
        {
            var e = (float)Math.Exp(x);
            var sum = phiSquared + ratingVariance + e;
            return e * (deltaSquared - phiSquared - ratingVariance - e) / (2 * sum * sum) - (x - start) / (safeTau * safeTau);
        }
    }

    static float VolatilityOf(float logarithm) => MathF.Sqrt((float)Math.Exp(logarithm));

    // The lower bound wins if the two are ever the wrong way round.
    static float ClampRd(float deviation, IPantheonRankingConfig config) => Math.Max(config.RdMin, Math.Min(config.RdMax, deviation));

    float OutcomeOf(PantheonMatchRecordInfo match, IPantheonRankingConfig config) =>
        CalculateMatchOutcome(match.IsWin, match.VictoryWaves, match.LosingWave, config);
}

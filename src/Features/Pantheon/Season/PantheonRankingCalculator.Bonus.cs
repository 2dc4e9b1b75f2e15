/*
 * Decides whether a player's blue stars are far enough ahead of the score to earn a bonus, and how
 * large it is. The score is mapped to a bucket index, the index is raised by the configured
 * threshold, and the start of that higher bucket is the number of blue stars needed.
 * CalculateBlueStarsScoreBonus checks for an empty league list itself; the other methods need at
 * least one league.
 */
namespace Brimvale.Features.Pantheon;

/// <summary>
/// The help for a player with far more blue stars than glory. The leagues are buckets of the score; beyond the last follow more of its
/// width.
/// </summary>
public sealed partial class PantheonRankingCalculator
{
    /// <summary>The width of the player's league, if the blue stars would do for one so many leagues above.</summary>
    public float CalculateBlueStarsScoreBonus(float currentScore, long blueStarsAmount, IReadOnlyList<IPantheonLeagueConfig> leagues) =>
        blueStarsAmount >= 1 && leagues.Count > 0 && blueStarsAmount >= GetRequiredBlueStarsScoreForBonus(currentScore, leagues)
            ? GetScoreBucketSizeForScore(currentScore, leagues)
            : 0;

    public long GetRequiredBlueStarsScoreForBonus(float currentScore, IReadOnlyList<IPantheonLeagueConfig> leagues)
    {
        // Added as long and then capped, because the index may already be int.MaxValue. A negative
        // threshold counts as 0.
        var bucket = (long)GetScoreBucketIndex(currentScore, leagues) + Math.Max(0, rankingConfig.ScoreDiscrepancyLeagueThreshold);
        return GetBucketStartScore((int)Math.Min(bucket, int.MaxValue), leagues);
    }

    public float GetScoreBucketSizeForScore(float score, IReadOnlyList<IPantheonLeagueConfig> leagues)
    {
        var bucket = GetScoreBucketIndex(score, leagues);
        return Math.Max(1, GetBucketEndScore(bucket, leagues) - GetBucketStartScore(bucket, leagues));
    }

    public int GetScoreBucketIndex(float score, IReadOnlyList<IPantheonLeagueConfig> leagues)
    {
        var points = (long)Math.Floor(Math.Max(0, score));
        if (points < GetBucketStartScore(0, leagues)) return 0;
        for (var index = 0; index < leagues.Count; index++)
        {
            if (points >= GetBucketStartScore(index, leagues) && points < GetBucketEndScore(index, leagues)) return index;
        }

        // With leagues 0 to 100 and 100 to 300, a score of 750 is 450 beyond the end; 450 / 200 is
        // 2, so the index is 4, and that bucket starts at 300 + 200 * 2 = 700.
        var beyond = points - GetBucketEndScore(leagues.Count - 1, leagues);
        return (int)Math.Min(leagues.Count + beyond / GetTrailingBucketSize(leagues), int.MaxValue);
    }

    public long GetBucketStartScore(int bucketIndex, IReadOnlyList<IPantheonLeagueConfig> leagues)
    {
        var index = Math.Max(0, bucketIndex);
        return index < leagues.Count
            ? Math.Max(0, leagues[index].ScoreStart)
            : GetBucketEndScore(leagues.Count - 1, leagues) + GetTrailingBucketSize(leagues) * (index - leagues.Count);
    }

    public long GetBucketEndScore(int bucketIndex, IReadOnlyList<IPantheonLeagueConfig> leagues)
    {
        var index = Math.Max(0, bucketIndex);
        var start = GetBucketStartScore(index, leagues);
        // A league whose end is not above its start still gets a width of 1.
        return index < leagues.Count ? Math.Max(start + 1, leagues[index].ScoreEndExclusive) : start + GetTrailingBucketSize(leagues);
    }

    public long GetTrailingBucketSize(IReadOnlyList<IPantheonLeagueConfig> leagues) =>
        Math.Max(1, GetBucketEndScore(leagues.Count - 1, leagues) - GetBucketStartScore(leagues.Count - 1, leagues));
}

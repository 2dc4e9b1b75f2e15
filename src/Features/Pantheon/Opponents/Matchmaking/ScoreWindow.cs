namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The scores among which an opponent is looked for. Both ends belong to them.</summary>
readonly record struct ScoreWindow(long Min, long Max)
{
    const float SCORE_WINDOW_PERCENT = 0.1f;
    const int Growth = 4, LeastReach = 10, HighestScore = 1_000_000;

    /// <summary>The scores just below the one that is wanted. For as long as nobody has those: ever more around it, at last all.</summary>
    public static IEnumerable<ScoreWindow> Widening(long targetScore)
    {
        yield return Below(targetScore);
        long reach = LeastReach;
        while (reach < targetScore * SCORE_WINDOW_PERCENT) reach *= Growth;
        for (; reach < HighestScore; reach *= Growth) yield return new(Math.Max(0, targetScore - reach), targetScore + reach);
        yield return new(0, Math.Max(targetScore, HighestScore));
    }

    static ScoreWindow Below(long targetScore)
    {
        var min = Math.Max(0, (long)Math.Floor(targetScore - (double)(targetScore * SCORE_WINDOW_PERCENT)));
        return new(min, Math.Max(min, targetScore));
    }

    public bool Contains(long score) => score >= Min && score <= Max;
}

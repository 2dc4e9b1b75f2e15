namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The scores among which an opponent is looked for.</summary>
static class ScoreWindow
{
    const float SCORE_WINDOW_PERCENT = 0.1f;

    /// <summary>Both ends belong to it.</summary>
    public static (long Min, long Max) Below(long targetScore)
    {
        var min = Math.Max(0, (long)Math.Floor(targetScore - (double)(targetScore * SCORE_WINDOW_PERCENT)));
        return (min, Math.Max(min, targetScore));
    }
}

using System.Collections;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A chapter's movie: it reports how far the player watched.</summary>
public sealed class ChapterMovieState(IMainChapterAnalytics analytics, IChapterMovies? movies = null) : GameMovieState(movies)
{
    string? _reportedMovie;

    string Placement => Movie switch
    {
        EChapterMovie.Intro => NarrationPlacements.CHAPTER_INTRO,
        EChapterMovie.Outro => NarrationPlacements.AFTER_CHAPTER_WIN,
        _ => NarrationPlacements.BEFORE_BOSS,
    };

    public override void OnExit()
    {
        base.OnExit();
        if (_reportedMovie != null) End(analytics.LogMovieSuccess, Movies!.GetNarrationEndReason());
    }

    /// <summary>Reports that the game was quit in the middle of a movie; false if none that is reported is playing.</summary>
    public bool TryReportQuitting()
    {
        if (_reportedMovie == null) return false;
        End(analytics.LogMovieFail, IChapterMovies.Skipped);
        return true;
    }

    protected override IEnumerator Play()
    {
        _reportedMovie = Movies!.GetTrackedMovieName(Movie, Battle.GetChapterIndex());
        if (_reportedMovie != null)
        {
            analytics.LogMovieStart(_reportedMovie);
            analytics.LogNarrationStart(Placement);
        }
        return base.Play();
    }

    void End(Action<string> logOutcome, string reason)
    {
        logOutcome(_reportedMovie!);
        analytics.LogNarrationEnd(Placement, reason, Movies!.GetNbDialogueTextsShown());
        _reportedMovie = null;
    }
}

/// <summary>Where in a chapter a movie plays, as reports name it.</summary>
public static class NarrationPlacements
{
    public const string CHAPTER_INTRO = "Chapter intro", BEFORE_BOSS = "Before boss", AFTER_CHAPTER_WIN = "After chapter win";
}

using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.GameMovies;

public sealed class ChapterMovieData
{
    /// <summary>Counted from 0.</summary>
    public int ChapterIndex;

    public GameMovieScenario? IntroMovie;
    public GameMovieScenario? PreBossWaveMovie;
    public GameMovieScenario? PreBossMovie;
    public GameMovieScenario? OutroMovie;
}

/// <summary>Which chapter shows which movies.</summary>
public sealed class MainChapterMoviesConfig : Definition
{
    public List<ChapterMovieData> OldChapterMovies = [];

    /// <summary>For the chapters that it names, shown instead while <c>NarrationConfig.UseNewScenario</c> is on.</summary>
    public List<ChapterMovieData> NewChapterMovies = [];

    /// <summary>Before a movie whose hero is not the player's: the two change places.</summary>
    public GroupActData SubstituteBeginningAct = new();

    /// <summary>After such a movie: they change back.</summary>
    public GroupActData SubstituteEndAct = new();

    public GameMovieScenario? GetMovie(EChapterMovie moment, int chapterIndex, bool newScenario)
    {
        var chapters = newScenario ? NewChapterMovies.Concat(OldChapterMovies) : OldChapterMovies;
        var chapter = chapters.FirstOrDefault(entry => entry.ChapterIndex == chapterIndex);
        return moment switch
        {
            EChapterMovie.Intro => chapter?.IntroMovie,
            EChapterMovie.PreBossWave => chapter?.PreBossWaveMovie,
            EChapterMovie.PreBoss => chapter?.PreBossMovie,
            _ => chapter?.OutroMovie,
        };
    }
}

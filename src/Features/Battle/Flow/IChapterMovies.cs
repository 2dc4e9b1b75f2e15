using System.Collections;

namespace Brimvale.Features.Battle.Flow;

public enum EChapterMovie
{
    Intro,

    /// <summary>Before the run to the last wave.</summary>
    PreBossWave,

    /// <summary>Before the fight of the last wave, with its enemies on the field.</summary>
    PreBoss,

    Outro,
}

/// <summary>The scripted scenes of the chapters, which are counted from 0.</summary>
public interface IChapterMovies
{
    /// <summary>How a movie can end, as reports name it.</summary>
    const string Watched = "Narration End", Skipped = "Narration skip";

    bool HasMovie(EChapterMovie moment, int chapterIndex);

    /// <summary>Covers the battle's display before the movie begins, so that nobody sees it come and go.</summary>
    void OpenOverlay();

    /// <summary>Ends when the scene is over or has been skipped.</summary>
    IEnumerator PlayMovie(EChapterMovie moment, int chapterIndex);

    /// <summary>None if there is no such movie, or if it is not to be reported.</summary>
    string? GetTrackedMovieName(EChapterMovie moment, int chapterIndex);

    // Of the movie that is playing, or else of the last.
    string GetNarrationEndReason();
    int GetNbDialogueTextsShown();
}

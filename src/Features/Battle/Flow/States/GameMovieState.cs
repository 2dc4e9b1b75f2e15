using System.Collections;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Plays one of the chapter's scripted scenes. A scene without a movie player has none.</summary>
public class GameMovieState(IChapterMovies? movies = null) : RoutineState
{
    readonly HashSet<EChapterMovie> _played = [];

    protected IChapterMovies? Movies => movies;

    protected EChapterMovie Movie { get; private set; }

    /// <summary>Whether the chapter has a scene for this moment that the battle has not shown yet.</summary>
    public virtual bool IsDue(EChapterMovie movie) =>
        !_played.Contains(movie) && movies != null && movies.HasMovie(movie, Battle.GetChapterIndex());

    public void SetMovie(EChapterMovie movie) => Movie = movie;

    public void OpenOverlay() => movies!.OpenOverlay();

    protected override IEnumerator Play()
    {
        _played.Add(Movie);
        SetPace(SpeedMode.Other);
        Battle.TriggerBattleUIVisibilityChange(false);
        yield return movies!.PlayMovie(Movie, Battle.GetChapterIndex());
        Exit();
    }
}

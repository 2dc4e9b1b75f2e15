using System.Collections;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Plays one of the chapter's scripted scenes. A scene without a movie player has none.</summary>
public sealed class GameMovieState(
    ILevelBehaviour level, IGameSpeedHandler speed, IMainChaptersBattleService battle, IChapterMovies? movies = null) : RoutineState(level)
{
    readonly HashSet<EChapterMovie> _played = [];
    EChapterMovie _movie;

    /// <summary>Whether the chapter has a scene for this moment that the battle has not shown yet.</summary>
    public bool IsDue(EChapterMovie movie) =>
        !_played.Contains(movie) && movies != null && movies.HasMovie(movie, battle.GetChapterIndex());

    public void SetMovie(EChapterMovie movie) => _movie = movie;

    protected override IEnumerator Play()
    {
        _played.Add(_movie);
        speed.SetSpeedMode(SpeedMode.Other);
        battle.TriggerBattleUIVisibilityChange(false);
        yield return movies!.PlayMovie(_movie, battle.GetChapterIndex());
        Exit();
    }
}

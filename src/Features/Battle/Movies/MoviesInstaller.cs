/*
 * Binds one movie player both as IChapterMovies and under its own type, so either request gets the
 * same instance.
 */
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Comes with the <c>movies</c> template.</summary>
public sealed class MoviesInstaller : ComponentInstaller
{
    GameMoviePlayer _player;

    public override void InstallBindings()
    {
        Container.BindInstance<IChapterMovies>(_player);
        Container.BindInstance(_player);
    }
}

/*
 * Brings a test into a running battle of infinite waves against a WavesRound instead of a server.
 * BindWavesRound goes into the game's bind, and Round then hands the test that object to steer.
 * InWaves needs the round to be ongoing, joins it, starts an attempt and steps the game until the
 * battle is under way.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Events.InfiniteWaves;

namespace Brimvale.Testing;

public static class WavesGames
{
    /// <summary>For a game's <c>bind</c>: a <see cref="WavesRound"/> runs.</summary>
    public static void BindWavesRound(Container services) => services.Bind<IInfiniteWavesBackendService>().FromMethod(_ =>
    {
        // Runs when the service is resolved, not when it is bound; the bootstrap scene must be
        // loaded by then, or First throws.
        var game = services.Resolve<SceneLoader>().Loaded.First(scene => scene.Name == ScenesNames.BOOTSTRAP).Container;
        return new WavesRound(new(() => game.Resolve<IUserInfoService>()), new(() => game.Resolve<IDateTimeService>()));
    });

    /// <summary>
    /// The cast fails in a game that was bound to another backend.
    /// </summary>
    public static WavesRound Round(this TestGame game) => (WavesRound)game.Get<IInfiniteWavesBackendService>();

    /// <summary>Joins the round as a player who has grown as planned up to that chapter, and starts the attempt.</summary>
    public static TestGame InWaves(
        this TestGame game, int chapter, InfiniteWavesLeague league = InfiniteWavesLeague.Wood, string? hero = null)
    {
        game.AtChapter(chapter, hero: hero);
        var waves = game.Get<IInfiniteWavesService>();
        game.RunUntil(() => waves.IsOngoing);
        // Comes before the joining, since WavesRound.Join makes the starting score from the league
        // that it is given.
        game.Get<IInfiniteWavesCheatService>().Debug_SetLeague(league);
        game.World.RunUntil(waves.JoinRound());
        waves.StartAttempt();
        game.Get<IGameFlowService>().GoToInfiniteWavesScenePreloader();
        // The scene's name alone is not enough: the level must also have entered its first state.
        // The name is checked first, so the level is not asked for in another scene.
        game.RunUntil(() => game.Scene == ScenesNames.INFINITE_WAVES
            && game.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null });
        return game;
    }
}

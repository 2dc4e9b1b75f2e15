/*
 * Shows the panel for an interrupted infinite waves run, gives that run up, and then loses a real
 * one. The panel is opened with a callback that does nothing, so its answer has no effect through
 * it.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.PanelService;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Tours;

public sealed class InfiniteWavesFightTour : Tour
{
    public override Stop[] Stops =>
    [
        new("interrupted", Before: game => game.Get<IPanelService>()
            .Open<IInfiniteWavesResumeBattlePanel>(new InfiniteWavesResumeBattlePanelData(_ => { }))),
        new("give-up", "giveUp"),
        new("run-over", Before: Run, Seconds: 4),
    ];

    protected override int ChaptersWon => 40;

    protected override void Bind(Container services) => WavesGames.BindWavesRound(services);

    /// <summary>
    /// Joins the round and waits for that to finish before an attempt starts, then enters the scene
    /// through the game flow.
    /// </summary>
    static void Run(TestGame game)
    {
        game.World.RunUntil(game.Get<IInfiniteWavesService>().JoinRound());
        game.Get<IInfiniteWavesService>().StartAttempt();
        game.Get<IGameFlowService>().GoToInfiniteWavesScenePreloader();
        game.ArriveAt(ScenesNames.INFINITE_WAVES);
        // The scene can be there before the level has a state, so the loss is forced only once one
        // is set.
        game.RunUntil(() => game.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null });
        game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
    }
}

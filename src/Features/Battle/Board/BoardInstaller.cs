/*
 * Binds the board's components as existing instances, then the services and level definitions that
 * work with them.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Features.Battle.Board;

/// <summary>What the battle knows of the board. It comes with the <c>board</c> template, whose components it binds.</summary>
public sealed class BoardInstaller : ComponentInstaller
{
    BallsGameplayBehaviour _board;
    ExperienceDropBehaviour _drops;
    BallsLevelBallSkinSetter _ballSkin;

    public override void InstallBindings()
    {
        Container.BindInstance(_board);
        // Taken from the board's own field, so that whoever asks for the spawner shares the one
        // the board runs.
        Container.BindInstance(_board.BallsSpawner);
        Container.BindInstance(_drops);
        Container.BindInstance(_ballSkin);
        Container.Bind<IXpDropService>().To<XpDropService>();
        Container.Bind<IExperienceBallsOnFloorTracker>().To<ExperienceBallsOnFloorTracker>();
        // Both pools are needed, as the provider takes both and chooses between them by the
        // configuration at each pick.
        Container.Bind<BallsLevelsConfigsSimplePools>().FromDefinition();
        Container.Bind<BallsLevelsConfigsAdvancedPools>().FromDefinition();
        Container.Bind<IBallsLevelsProvider>().To<BallsLevelsProviderService>();
    }
}

/*
 * Registers the scene change queue, the game flow service and its starter with the container.
 */
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.States;

namespace Brimvale.Launcher.GameFlow;

public sealed class GameFlowInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<SceneChangeQueue>();
        Container.BindAll<GameFlowService>();
        Container.BindAll<GameFlowStarter>();
    }
}

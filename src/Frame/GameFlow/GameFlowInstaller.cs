using Brimvale.Engine.Injection;

namespace Brimvale.Launcher.GameFlow;

public sealed class GameFlowInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<GameFlowService>();
        Container.BindAll<GameFlowStarter>();
    }
}

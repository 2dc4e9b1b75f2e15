/*
 * Binds the bots service with its config in a sub-container, the config being read from a
 * definition.
 */
using Brimvale.Common.Players;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.MultiplayerBots;

public sealed class MultiplayerBotsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IMultiplayerBotsService>().To<MultiplayerBotsService>()
        .FromSubContainer(sub => sub.Bind<MultiplayerBotsConfig>().FromDefinition());
}

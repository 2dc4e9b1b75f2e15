/*
 * Binds the joker service eagerly, with its data, repository and config in a sub-container, the
 * config being taken from a definition.
 */
using Brimvale.Common.Jokers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Jokers;

public sealed class JokersInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IJokersService>().To<JokersService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<JokersData>();
        sub.Bind<JokersRepository>();
        sub.Bind<JokersConfig>().FromDefinition();
    });
}

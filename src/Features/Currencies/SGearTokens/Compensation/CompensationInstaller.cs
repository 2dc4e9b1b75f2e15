/*
 * Binds the token compensation service with its data, repository and config in a sub-container,
 * and separately the main menu trigger, which reaches them through the service interface.
 */
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SGearTokens;

public sealed class CompensationInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ISGearTokensCompensationService>().To<SGearTokensCompensationService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<SGearTokensCompensationData>();
            sub.Bind<SGearTokensCompensationRepository>();
            sub.Bind<SGearTokensCompensationConfig>().FromDefinition();
        });
        Container.Bind<IMainMenuTrigger>().To<SGearTokensCompensationTrigger>();
    }
}

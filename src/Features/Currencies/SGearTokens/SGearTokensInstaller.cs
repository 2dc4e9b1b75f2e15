/*
 * Binds the token wallet service, with its repository in a sub-container, and the service that
 * places the weekly top token.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ISGearTokensService>().To<SGearTokensService>().Eager().FromSubContainer(sub => sub.Bind<SGearTokensRepository>());
        Container.Bind<IWeeklyTopTokenService>().To<WeeklyTopTokenService>();
    }
}

/*
 * Binds the hero token prizes and service; the data and repository go into the service's
 * sub-container, from which HeroTokensService gets its repository.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokensInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IHeroTokenPrizes>().To<HeroTokenPrizes>();
        Container.Bind<IHeroTokensService>().To<HeroTokensService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<HeroTokensData>();
            sub.Bind<HeroTokensRepository>();
        });
    }
}

/*
 * Binds the hero services and then installs the hero token bindings, which HeroServiceItem needs
 * for its level costs. The data, repository, config and item factory are bound in the
 * sub-container of HeroesService, whose constructor takes the last three.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.HeroTokens;

namespace Brimvale.Features.Heroes;

public sealed class HeroesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<HeroDefinitionProvider>().FromDefinition();
        Container.Bind<IHeroAnalyticsService>().To<HeroAnalyticsService>();
        Container.Bind<IHeroStatsService>().To<HeroStatsService>();
        Container.Bind<IHeroesService>().To<HeroesService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<HeroesData>();
            sub.Bind<HeroesRepository>();
            sub.Bind<HeroesConfig>().FromDefinition();
            sub.BindFactory<HeroServiceItem.Factory>();
        });
        Container.Install<HeroTokensInstaller>();
    }
}

/*
 * Binds the deck service, the card preloader and the handler that starts preloads; the deck config
 * is bound in the service's own sub-container, not beside them.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.HeroDecks;

public sealed class HeroDecksInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IHeroDecksService>().To<HeroDecksService>().FromSubContainer(sub => sub.Bind<HeroDecksConfig>().FromDefinition());
        Container.Bind<ISkillCardsPreloadService>().To<SkillCardsPreloadService>();
        Container.Bind<EquippedHeroCardsPreloadHandler>();
    }
}

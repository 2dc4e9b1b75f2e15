/*
 * Binds the funds, gift card and hub services as eager ones, each with the definitions and data it
 * needs in a sub-container of its own. The hub's service is built on the other two, which it takes
 * through its constructor, so its sub-container holds only its content.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Funds;
using Brimvale.Features.GiftCards;

namespace Brimvale.Features.GrowthHub;

/// <summary>The funds, the gift cards, and the hub that gathers them.</summary>
public sealed class GrowthHubInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IFundsService>().To<FundsService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<FundsConfig>().FromDefinition("funds");
            sub.Bind<FundsData>();
            sub.Bind<FundsRepository>();
        });
        Container.Bind<IGiftCardsService>().To<GiftCardsService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<GiftCardsConfig>().FromDefinition("gift-cards");
            sub.Bind<GiftCardsData>();
            sub.Bind<GiftCardsRepository>();
        });
        // The definition decides which funds and cards the hub lists, so turning pets off swaps
        // the whole list. GameConfig has to be resolvable when this runs.
        Container.Bind<IGrowthHubService>().To<GrowthHubService>().Eager().FromSubContainer(sub => sub.Bind<GrowthHubContent>()
            .FromDefinition(Container.Resolve<GameConfig>().PetsConfig.IsEnabled ? "growth-hub" : "growth-hub-without-pets"));
    }
}

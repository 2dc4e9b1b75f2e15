/*
 * Binds the purple star wallet, the daily packs and their cheat page. Each service gets its data
 * and repository in its own sub-container, so outside code reaches that state through the service
 * interfaces.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPurpleStarsConfig>().FromDefinition("purple-stars");
        Container.Bind<IPurpleStarsWalletService>().To<PurpleStarsWalletService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<PurpleStarsWalletData>();
            sub.Bind<PurpleStarsWalletRepository>();
        });
        Container.Bind<IPurpleStarsDailyPacksService>().To<PurpleStarsDailyPacksService>().Eager().FromSubContainer(sub =>
        {
            // The daily packs classes ask for the concrete config, which the interface binding
            // above does not provide.
            sub.Bind<PurpleStarsConfig>().FromDefinition();
            sub.Bind<PurpleStarsDailyPacksData>();
            sub.Bind<PurpleStarsDailyPacksRepository>();
        });
        Container.Bind<ICheatPage>().To<DailyPacksCheats>();
    }
}

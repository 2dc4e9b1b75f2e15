/*
 * Wires up the guild shop: its cheat page, its analytics and the shop service itself. The configs,
 * the saved data, the repository and the goods are bound in the service's sub-container, whose
 * GuildShopService takes them in its constructor.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ICheatPage>().To<GuildShopCheats>();
        Container.Bind<IGuildShopAnalyticsService>().To<GuildShopAnalyticsService>();
        Container.Bind<IGuildShopService>().To<GuildShopService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<GuildShopSlotsConfig>().FromDefinition();
            sub.Bind<GuildShopServiceConfig>().FromDefinition();
            sub.Bind<GuildShopData>();
            sub.Bind<GuildShopRepository>();
            sub.Bind<GuildShopGoods>();
        });
    }
}

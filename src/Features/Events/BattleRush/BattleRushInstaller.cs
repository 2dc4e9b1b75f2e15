/*
 * Binds the event's service eagerly, with its config, data and repository in a container of their
 * own. The battle service and the cheat page are bound outside it and reach the event through
 * IBattleRushService.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<BattleRushService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<BattleRushConfig>().FromDefinition();
            sub.Bind<BattleRushData>();
            sub.Bind<BattleRushRepository>();
        });
        Container.Bind<IBattleRushBattleService>().To<BattleRushBattleService>();
        Container.Bind<IBattleRushAnalyticsService>().To<BattleRushAnalyticsService>();
        Container.Bind<ICheatPage>().To<BattleRushCheats>();
    }
}

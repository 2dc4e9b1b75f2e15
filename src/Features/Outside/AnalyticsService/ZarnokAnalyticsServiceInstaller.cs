/*
 * Binds the analytics services that report through Zarnok. ZarnokAnalyticsService answers for
 * IAnalyticsService, while custom events and session events each get a service of their own, bound
 * eagerly. Both of these are built from a sub-container, so the event factories are bound beside
 * the service that needs them and not in the main container.
 */
using Brimvale.Common.Analytics;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

public sealed class ZarnokAnalyticsServiceInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<AnalyticsCurrencyTypeProvider>().FromDefinition();
        Container.Bind<IAnalyticsService>().To<ZarnokAnalyticsService>();
        Container.Bind<ZarnokCustomEventService>().Eager().FromSubContainer(InstallCustomEventsService);
        Container.Bind<ZarnokSessionEventService>().Eager().FromSubContainer(sub => sub.BindFactory<GuildSessionEvent.Factory>());
    }

    static void InstallCustomEventsService(Container sub)
    {
        sub.Bind<MilestoneServices>();
        sub.BindFactory<DiamondsReceivedCustomEvent.Factory>();
        sub.BindFactory<DiamondsOutTransactionsCustomEvent.Factory>();
        sub.BindFactory<HeroTokensInTransactionsCustomEvent.Factory>();
        sub.BindFactory<IAPCountCustomEvent.Factory>();
        sub.BindFactory<ChapterCompletedCustomEvent.Factory>();
        sub.BindFactory<AdsCountCustomEvent.Factory>();
        sub.BindFactory<SeasonPassXpReceivedCustomEvent.Factory>();
    }
}

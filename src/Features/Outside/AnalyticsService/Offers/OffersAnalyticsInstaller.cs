/*
 * Binds the offer data factory and the offer tracking service to their interfaces, so that other
 * classes can ask for those.
 */
using Brimvale.Common.Analytics;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

public sealed class OffersAnalyticsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IOfferAnalyticsDataFactory>().To<OfferAnalyticsDataFactory>();
        Container.Bind<IOffersAnalyticsService>().To<OffersAnalyticsService>();
    }
}

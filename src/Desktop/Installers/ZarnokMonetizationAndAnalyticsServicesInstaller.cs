/*
 * Binds the real services for advertisements, analytics, purchases, push and live offers.
 * BootstrapInstaller uses it unless the debug services are asked for, which makes it the only
 * choice in a release.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Ads;
using Brimvale.Features.Analytics;
using Brimvale.Features.IAP;
using Brimvale.Features.KestrovaOffers;
using Brimvale.Features.NotificationsPush;
using Brimvale.Features.Segmentation;

namespace Brimvale.Desktop.Installers;

/// <summary>Advertisements, analytics, purchases, push and live offers, over the publisher's SDK.</summary>
public sealed class ZarnokMonetizationAndAnalyticsServicesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<ZarnokAdsServiceInstaller>();
        Container.Install<UACampaignSegmentationInstaller<UACampaignSegmentationService>>();
        Container.Install<ZarnokAnalyticsServiceInstaller>();
        Container.Install<OffersAnalyticsInstaller>();
        Container.Install<ZarnokIAPServiceInstaller>();
        Container.Install<NotificationsPushInstaller>();
        Container.Install<KestrovaInstaller>();
        // The configuration is content, not a class to construct, so it is looked up in the
        // definition library when it is resolved.
        Container.Bind<IIIAPConfig>().FromMethod(c => c.Resolve<DefinitionLibrary>().Get<IAPConfig>());
    }
}

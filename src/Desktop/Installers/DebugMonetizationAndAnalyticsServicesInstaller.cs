using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;
using Brimvale.Features.Analytics;
using Brimvale.Features.KestrovaOffers;
using Brimvale.Features.Monetization;
using Brimvale.Features.NotificationsPush;
using Brimvale.Features.PopupOffers;
using Brimvale.Features.Segmentation;

namespace Brimvale.Desktop.Installers;

/// <summary>The same services without the SDK: everything is free, and a service that isn't muted logs each call.</summary>
public sealed class DebugMonetizationAndAnalyticsServicesInstaller : Installer
{
    /// <summary>
    /// Installed by type, as BootstrapInstaller does it, all three flags stay false and the
    /// services log. To mute one, pass an instance with the flag set to Install.
    /// </summary>
    public bool IsAdsServiceMuted { get; init; }
    public bool IsAnalyticsServiceMuted { get; init; }
    public bool IsIAPServiceMuted { get; init; }

    public override void InstallBindings()
    {
        Container.Install(new DebugAdServiceInstaller(IsAdsServiceMuted));
        // The real services use the same generic installer; only the type argument differs.
        Container.Install<UACampaignSegmentationInstaller<DebugUACampaignSegmentationService>>();
        Container.Install(new DebugAnalyticsInstaller(IsAnalyticsServiceMuted));
        Container.Install<OffersAnalyticsInstaller>();
        Container.Install(new DebugIAPServiceInstaller(IsIAPServiceMuted));
        Container.Install<DebugNotificationPushInstaller>();
        Container.Install<DebugKestrovaOffersInstaller>();
        Container.Bind<IPopupOfferService>().To<DebugPopupOfferService>();
        Container.Bind<IIIAPConfig>().To<DebugIAPConfig>();
    }
}

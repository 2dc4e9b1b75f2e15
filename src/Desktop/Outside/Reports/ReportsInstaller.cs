using Brimvale.Engine.Injection;
using Zarnok.Analytics;
using Zarnok.Ombra;
using Zarnok.Push;

namespace Brimvale.Desktop.Outside;

/// <summary>The publisher's analytics, messages and ad network, and what stands behind them on a desktop.</summary>
public sealed class ReportsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<PlayLog>();
        Container.BindAll<PlayLogCrashReporter>();
        Container.Install<AnalyticsInstaller>();
        Container.BindAll<LocalConsent>();
        Container.Bind<IAttribution>().To<OrganicAttribution>();
        Container.BindAll<LocalPush>();
        Container.Bind<INotificationPermission>().To<NoticePermission>();
        Container.Bind<INativePlugin>().To<HousePlugin>();
        Container.Install<OmbraInstaller>();
    }
}

using Brimvale.Engine.Injection;
using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>The publisher's analytics, and what stands behind them on a desktop.</summary>
public sealed class ReportsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<AnalyticsInstaller>();
        Container.BindAll<LocalConsent>();
        Container.Bind<IAttribution>().To<OrganicAttribution>();
        Container.BindAll<LocalPush>();
    }
}

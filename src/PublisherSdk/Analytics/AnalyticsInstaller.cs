/*
 * Registers the analytics hub and the services around it, among them storage, session, privacy and
 * crash reporting, with the injection container. DefinitionLibrary and ZarnokLog are not bound
 * here, yet the settings need both, so they must be bound elsewhere.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Zarnok.CrashReport;
using Zarnok.Privacy;
using Zarnok.Push;

namespace Zarnok.Analytics;

/// <summary>The hub with its companions, consent and crash reports. The host binds what stands behind them.</summary>
public sealed class AnalyticsInstaller : Installer
{
    public override void InstallBindings()
    {
        // If no settings can be loaded, a default AnalyticsSettings is used, so whoever resolves
        // them gets an object and not null.
        Container.Bind<AnalyticsSettings>()
            .FromMethod(c => AnalyticsSettings.Load(c.Resolve<DefinitionLibrary>(), c.Resolve<ZarnokLog>()) ?? new());
        Container.Bind<MainThreadExecutor>();
        Container.Bind<IAnalyticStorage>().To<AnalyticsStorageHelper>();
        Container.Bind<AnalyticsUserIdHelper>();
        Container.Bind<AnalyticsSessionManager>();
        Container.Bind<PerformanceMonitor>();
        Container.Bind<ZarnokAnalyticsManager>();
        Container.Bind<IAnalyticsProvider>().To<AttributionProvider>();
        Container.Bind<AnalyticsManager>();
        Container.Bind<PrivacyManager>();
        Container.Bind<CrashReportManager>();
        Container.Bind<FirebaseInitializer>();
    }
}

/*
 * Registers the SDK's own classes with the container, from settings and storage through purchases
 * and advertisements to the `Pemberkit` front. Two bindings give way to ones that the host has
 * made before, and two further installers are run at the end.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok.Ads;
using Zarnok.Debugging;
using Zarnok.Dialwise.Core;
using Zarnok.IAP;

namespace Zarnok;

/// <summary>The SDK, for the program's container. The host also installs the analytics, and binds what is behind the seams.</summary>
public sealed class PemberkitInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PemberkitSettings>().FromDefinition().IfNotBound();
        // The null address stands for a game without a server: `IsReachable` and `IsOwn` are then
        // false. A host with a server must bind its own `PublisherHosts` before this runs.
        Container.Bind<PublisherHosts>().FromMethod(c => new PublisherHosts(null, c.Resolve<Device>())).IfNotBound();
        Container.Bind<PublisherFiles>();
        Container.Bind<ZarnokLog>();
        Container.Bind<Blackboard>();
        Container.Bind<ZarnokConfig>();

        Container.Bind<ZarnokPremium>();
        Container.Bind<PurchaseDelegateList>();
        Container.Bind<PurchasingManager>();
        Container.Bind<ZarnokPurchasing>();
        Container.Bind<PurchaseReports>();
        Container.Bind<IAPMediator>();

        Container.Bind<AdDisplayConditions>();
        Container.Bind<Interstitial>();
        Container.Bind<RewardedVideo>();
        Container.Bind<AdsManager>();

        Container.Bind<PemberkitBehaviour>();
        Container.Bind<Pemberkit>();

        // Resolved while installing, so `Application` must be bound already. Other builds get no
        // debugger bindings from here.
        if (Container.Resolve<Application>().IsDevelopmentBuild) Container.Install<DebuggerInstaller>();
        Container.Install<DialwiseInstaller>();
    }
}

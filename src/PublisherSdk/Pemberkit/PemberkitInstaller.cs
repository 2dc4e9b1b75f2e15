using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok.Debugging;
using Zarnok.IAP;

namespace Zarnok;

/// <summary>The SDK, for the program's container. Whoever installs it binds what stands behind its seams.</summary>
public sealed class PemberkitInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PemberkitSettings>().FromDefinition().IfNotBound();
        Container.Bind<PublisherHosts>().FromMethod(c => new PublisherHosts(null, c.Resolve<Device>())).IfNotBound();
        Container.Bind<PublisherFiles>();
        Container.Bind<ZarnokLog>();
        Container.Bind<Blackboard>();
        Container.Bind<ZarnokConfig>();

        Container.Bind<ZarnokPremium>();
        Container.Bind<PurchaseDelegateList>();
        Container.Bind<PurchasingManager>();
        Container.Bind<ZarnokPurchasing>();
        Container.Bind<IAPMediator>();

        Container.Bind<PemberkitBehaviour>();
        Container.Bind<Pemberkit>();

        if (Container.Resolve<Application>().IsDevelopmentBuild) Container.Install<DebuggerInstaller>();
    }
}

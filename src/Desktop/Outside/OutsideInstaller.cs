/*
 * Binds what the publisher's SDK needs on a desktop: a test store, breaks in place of
 * advertisements, live operations with their variables and defaults, and a news page. The SDK's
 * host is not configured here but made by GameServerAsHost from the game's own server settings.
 */
using Brimvale.Common.Popups;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Brimvale.Features.IAP;
using Brimvale.Features.Preloader;
using Zarnok;
using Zarnok.Backend.Server;
using Zarnok.Debugging;
using Zarnok.Dialwise.Core;
using Zarnok.IAP;
using Zarnok.Live;
using Zarnok.Live.Sample;

namespace Brimvale.Desktop.Outside;

/// <summary>The publisher's SDK, and what stands behind each of its seams on a desktop.</summary>
public sealed class OutsideInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PublisherHosts>().FromMethod(GameServerAsHost);

        Container.Bind<IProductCatalog>().To<IAPProductCatalog>();
        Container.Bind<TestStoreConfig>().FromDefinition();
        Container.Bind<ReceiptBook>();
        Container.BindAll<TestStore>();
        Container.Bind<IStoreInfo>().To<SameVersion>();

        Container.Bind<BreakConfig>().FromDefinition();
        // BreaksDebugger and BreakMediation must get the same instance, or the debugger's "None
        // available" switch would not reach the SDK's requests.
        Container.Bind<Breaks>();
        Container.BindAll<BreakMediation>();

        Container.Install<PemberkitInstaller>();
        Container.BindDebuggerPage<BreaksDebugger>();
        Container.Install<LiveOperationsInstaller>();
        Container.Bind<IUIFactory>().To<UIFactory>();
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseBuildVariables>();
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseCurrenciesVariables>();
        Container.Bind<IDialwiseDefaults>().To<BuiltInGameConfig>();

        Container.Bind<IPageView>().To<NewsPageView>();
        Container.Bind<NewsSource>();
    }

    static PublisherHosts GameServerAsHost(Container container)
    {
        // Server settings are optional; without a binding the host is made from None.
        var servers = BackendServerSettings.None;
        if (container.HasBinding<BackendServerSettings>()) servers = container.Resolve<BackendServerSettings>();
        // Of several environments the one with the highest Type gives the address. With none,
        // MaxBy returns null and so the address is null, which LocalConsent.TellsServer takes as
        // not agreed to.
        return new PublisherHosts(servers.Environments.MaxBy(server => server.Type)?.Address, container.Resolve<Device>())
        {
            LeastPatience = servers.LeastPatience,
            IsSomebodyElses = servers.IsSomebodyElses,
        };
    }
}

/*
 * Registers the settings, the shared context, the loaders, Kestrova and the debugger page with the
 * container. LiveContext takes its KestrovaSettings as a constructor argument and Kestrova reads
 * them through the context, so one binding decides the settings for both.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Zarnok.Debugging;
using Zarnok.Live.Core;
using Zarnok.Live.Debugger;
using Zarnok.Live.Utils;

namespace Zarnok.Live;

/// <summary>Live operations, for the program's container. A host with other settings rebinds <see cref="KestrovaSettings"/>.</summary>
public sealed class LiveOperationsInstaller : Installer
{
    public override void InstallBindings()
    {

        Container.Bind<KestrovaSettings>().FromDefinition("live-game");
        Container.Bind<LiveContext>();
        Container.Bind<ConfigLoader>();
        Container.Bind<DocumentSources>();
        // Transient, so that each request gets a handler of its own.
        Container.Bind<OfferUrlHandler>().AsTransient();
        Container.Bind<ShopUrlHandler>().AsTransient();
        Container.Bind<Kestrova>();
        Container.Bind<KestrovaPurchaseManager>();
        Container.Bind<MonoSingletons>();
        Container.Bind<UIOffersConfigSO>().FromDefinition();
        Container.Bind<DebuggerResets>();
        Container.BindDebuggerPage<KestrovaDebugger>();
    }
}

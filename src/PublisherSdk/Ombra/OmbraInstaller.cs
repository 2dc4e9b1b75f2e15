/*
 * Registers the ad network's client with the injection container, together with its starter,
 * events, preferences and debug page.
 */
using Brimvale.Engine.Injection;
using Zarnok.Debugging;
using Zarnok.Ombra.Internal;

namespace Zarnok.Ombra;

/// <summary>The ad network's client. The host binds the <see cref="INativePlugin"/>; without one every call does nothing.</summary>
public sealed class OmbraInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<OmbraLogger>();
        Container.Bind<OmbraPreferences>();
        Container.Bind<OmbraEventExecutor>();
        Container.Bind<OmbraSdkCallbacks>();
        // There is no platform check here: IOmbraSdk is bound to OmbraSdkAndroid everywhere.
        Container.Bind<IOmbraSdk>().To<OmbraSdkAndroid>();
        // The signal helper, the collector and both factories are bound in this inner container,
        // not beside the client; OmbraSdk reaches them through OmbraPublisherSignals.
        Container.Bind<OmbraPublisherSignals>().FromSubContainer(sub =>
        {
            sub.Bind<OmbraSignalsHelper>();
            sub.Bind<OmbraSignalsCollector>();
            sub.BindFactory<Factory<OmbraAppSignalsCollector>>();
            sub.BindFactory<Factory<OmbraAdsSignalsCollector>>();
        });
        Container.Bind<OmbraSdk>();
        Container.Bind<OmbraSdkInitializer>();
        Container.BindDebuggerPage<OmbraDebuggerScreen>();
    }
}

using Brimvale.Desktop.Outside;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok;
using Zarnok.Ads;
using Zarnok.Debugging;
using Zarnok.IAP;
using Zarnok.Live;
using Zarnok.Ombra;

namespace Brimvale.Desktop.Installers;

/// <summary>Makes the program the publisher's sample: its name, documents and products, and the ad network without a mediation.</summary>
public sealed class SampleProgramInstaller : Installer
{
    public const string FirstScene = "SamplePreloader";

    public override void InstallBindings()
    {
        Container.Resolve<Application>().Identifier = PemberkitSettings.TestApplicationIdentifier;
        Container.Rebind<KestrovaSettings>().FromDefinition("live-sample");
        Container.Rebind<IProductCatalog>().FromDefinition("sample-products");
        Container.Rebind<IAdMediation>().To<OmbraMediation>();
        Container.BindDebuggerPage<StoreDebugger>();
    }
}

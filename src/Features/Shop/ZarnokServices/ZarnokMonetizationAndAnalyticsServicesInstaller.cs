using Brimvale.Common.Costs;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Monetization;

/// <summary>Advertisements, analytics, purchases, push and live offers, over the publisher's SDK.</summary>
public sealed class ZarnokMonetizationAndAnalyticsServicesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IIIAPConfig>().FromMethod(c => c.Resolve<Engine.Definitions.DefinitionLibrary>().Get<IAP.IAPConfig>());
    }
}

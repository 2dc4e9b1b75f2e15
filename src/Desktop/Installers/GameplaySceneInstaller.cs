using Brimvale.Engine.Injection;
using Brimvale.Features.Pooling;
using Brimvale.Features.WorldTextPopups;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Offers;
using Brimvale.UI.Panels;

namespace Brimvale.Desktop.Installers;

/// <summary>What every gameplay scene has of its own, so that the objects it makes get its services and go with it.</summary>
public sealed class GameplaySceneInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<PanelServiceInstaller>();
        Container.Install<BubblePopupsInstaller>();
        Container.Install<WorldTextPopupsInstaller>();
        Container.Bind<SimplePool>();
        Container.Install<OffersUiInstaller>();
        Container.Bind<OfferSale>();
    }
}

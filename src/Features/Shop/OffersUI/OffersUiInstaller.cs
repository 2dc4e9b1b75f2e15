using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Offers;

/// <summary>Belongs to each gameplay scene, since the popups open among that scene's panels.</summary>
public sealed class OffersUiInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IOfferDescriptionPanelService>().To<OfferDescriptionPanelService>();
}

using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.PopupOffers;

/// <summary>A binding that is there already holds, so a start without popups binds <see cref="DebugPopupOfferService"/> first.</summary>
public sealed class PopupOffersInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PopupOfferConfig>().FromDefinition();
        Container.Bind<PopupOffersData>();
        Container.Bind<PopupOffersRepository>();
        Container.Bind<IPopupOfferService>().To<PopupOfferService>().Eager().IfNotBound();
    }
}

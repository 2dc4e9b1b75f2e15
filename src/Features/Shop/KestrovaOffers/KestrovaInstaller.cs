/*
 * Binds the live offers' configuration, tag converters, availability rules, saved counts and
 * services into the container. The converters share one interface, and TagConverterService
 * receives them as a list and keys them by the type each produces. Reading a tag as a type that
 * has no converter bound here throws, so a new kind of tag needs a line of its own.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>The live offers. The SDK that supplies them is started by the loading of the configuration.</summary>
public sealed class KestrovaInstaller : Installer
{
    public override void InstallBindings()
    {
        // Resolved through the DefinitionLibrary instead of being built by the container, so
        // asking for the configuration depends on the library being bound as well.
        Container.Bind<IKestrovaConfig>().FromMethod(c => c.Resolve<DefinitionLibrary>().Get<KestrovaConfig>());
        Container.Bind<ITagConverter>().To<OfferTypeTagConverter>();
        Container.Bind<ITagConverter>().To<OfferColorSchemeConfigTagConverter>();
        Container.Bind<ITagConverter>().To<OfferValueDefinitionTagConverter>();
        Container.Bind<ITagConverter>().To<OfferFullPriceTagConverter>();
        Container.Bind<ITagConverter>().To<OfferDescriptionTagConverter>();
        Container.Bind<ITagConverter>().To<ShopPopupPriorityTagConverter>();
        Container.Bind<ITagConverter>().To<DailyPurchaseLimitTagConverter>();
        Container.Bind<ITagConverter>().To<PurchaseGroupIdTagConverter>();
        Container.Bind<ITagConverter>().To<GlobalPurchaseGroupLimitTagConverter>();
        Container.Bind<ITagConverter>().To<RandomGroupIdTagConverter>();
        Container.Bind<ITagConverterService>().To<TagConverterService>();

        Container.BindAll<KestrovaOfferAvailabilityService>();
        Container.BindInterfaces<KestrovaOfferAvailabilityRegistry>();
        Container.Bind<KestrovaOffersData>();
        Container.BindInterfaces<KestrovaOffersRepository>();
        Container.Bind<KestrovaFactory>();
        Container.Bind<RandomGroupFilter>();
        Container.Bind<IKestrovaOffersService>().To<KestrovaOffersService>().Eager();
        Container.Bind<IDirectJokerOffersService>().To<DirectJokerOffersService>();
    }
}

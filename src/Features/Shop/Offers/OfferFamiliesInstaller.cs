/*
 * Registers what selling an offer needs, then runs the installers of the seven offer families in
 * the same container, and last adds a page of cheats for them.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Injection;
using Brimvale.Features.FomoOffers;
using Brimvale.Features.HeroUpgradeOffers;
using Brimvale.Features.LimitedOneTimeOffers;
using Brimvale.Features.LimitedTimeOffers;
using Brimvale.Features.OneTimeOffers;
using Brimvale.Features.PonctualOffers;
using Brimvale.Features.PopupOffers;

namespace Brimvale.Features.Offers;

/// <summary>The game's own offers, family by family, and the choice of the one that pops up.</summary>
public sealed class OfferFamiliesInstaller : Installer
{
    public override void InstallBindings()
    {
        // A till is built from the store, the factory of purchase receivers and the log, so the
        // container must be able to resolve these three.
        Container.Bind<OfferTill>();
        Container.Install<OneTimeOffersInstaller>();
        Container.Install<LimitedOneTimeOffersInstaller>();
        Container.Install<LimitedTimeOffersInstaller>();
        Container.Install<HeroUpgradeOffersInstaller>();
        Container.Install<PonctualOffersInstaller>();
        Container.Install<FomoOffersInstaller>();
        Container.Install<PopupOffersInstaller>();
        // Bound by its interface, so it is asked for as an ICheatPage and not by its own type.
        Container.Bind<ICheatPage>().To<OfferCheats>();
    }
}

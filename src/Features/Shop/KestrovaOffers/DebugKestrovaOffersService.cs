/*
 * Answers each request for live offers with an empty sequence, so callers can loop over the result
 * without a null check.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>No live offers at all, for a run without the SDK's services.</summary>
public sealed class DebugKestrovaOffersService : IKestrovaOffersService
{
    /// <summary>
    /// The empty accessors drop the handlers: the offers never change, so there is nothing to raise
    /// and no list to keep.
    /// </summary>
    public event Action? OnOffersChanged { add { } remove { } }

    public IEnumerable<IOneTimeOfferServiceItem> GetOneTimeOffers() => [];
    public IEnumerable<ILimitedTimeOfferServiceItem> GetLimitedTimeOffers() => [];
    public IEnumerable<IKestrovaEndlessOfferServiceItem> GetKestrovaEndlessOffers() => [];
    public IEnumerable<IKestrovaGuildOfferServiceItem> GetKestrovaGuildOffers() => [];
}

public sealed class DebugKestrovaOffersInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IKestrovaOffersService>().To<DebugKestrovaOffersService>();
}

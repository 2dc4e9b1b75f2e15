/*
 * Registers the purchase and advertisement services in a container, with the implementing type and
 * its constructor arguments chosen by the caller. Each service is bound eagerly and has a
 * sub-container for its data, its repository and its cost factory.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Monetization;

/// <summary>What the real and the debug services are bound with alike.</summary>
static class MonetizationBindings
{
    public static void BindIAPService<TService>(this Container container, params object[] arguments) where TService : IIAPService
    {
        container.Bind<IIAPService>().To<TService>().WithArguments(arguments).Eager().FromSubContainer(sub =>
        {
            sub.Bind<IAPData>();
            sub.Bind<IIAPRepository>().To<IAPRepository>();
            sub.Bind<CurrencyCodeMapper>();
            sub.BindFactory<IAPCost.Factory>();
        });
        // The two result delegate factories go into the outer container, unlike the cost factory
        // above, so code that resolves from there can reach them.
        container.BindFactory<RewardPurchaseResultDelegate.Factory>();
        container.BindFactory<PurchaseResultDelegate.Factory>();
    }

    public static void BindAdsService<TService>(this Container container, params object[] arguments) where TService : IAdsService =>
        container.Bind<IAdsService>().To<TService>().WithArguments(arguments).Eager().FromSubContainer(sub =>
        {
            sub.Bind<AdsData>();
            sub.Bind<IAdsRepository>().To<AdsRepository>();
            sub.BindFactory<RewardedVideoCost.Factory>();
        });
}

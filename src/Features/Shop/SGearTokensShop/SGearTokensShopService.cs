/*
 * Offers the configured packs of S-Gear tokens and finds the one-time offer for them. The service
 * builds one item per pack together with itself and disposes of them when it is disposed of.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;

namespace Brimvale.Features.SGearTokensShop;

public sealed class SGearTokensShopService(SGearTokenShopConfig config, IIAPService store, IRewardsService rewards,
    RewardPurchaseResultDelegate.Factory receivers, ILimitedOneTimeOffersService? offers = null) : ISGearTokensShopService, IDisposable
{
    // They exist from the start, so that they can take what was paid for in an earlier run.
    readonly List<SGearTokensShopServiceItem> _items =
        [.. config.SGearTokenShopItems.Select(pack => new SGearTokensShopServiceItem(pack, store, rewards, receivers))];

    public IReadOnlyList<ISGearTokensShopServiceItem> SGearTokensShopServiceItems => _items;

    /// <summary>
    /// Null if there is no offers service or no offer of this type, and the quick buy panel then
    /// turns to the packs.
    /// </summary>
    public ILimitedOneTimeOfferServiceItem? TryGetSGearTokensOneTimeOfferServiceItem() =>
        offers?.GetOffers().Find(offer => offer.GetOfferType() == EOfferType.SGearTokensOneTime);

    public void Dispose() => _items.ForEach(item => item.Dispose());
}

/*
 * Turns each configured joker pack into a store item and disposes of them together with the
 * service.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ItemShops;

public sealed class JokerPacksShopService(JokerPacksShopConfig config, Container container) : IJokerPacksShopService, IDisposable
{
    /// <summary>
    /// One entry with a wrong first reward throws here, and then the whole service can't be
    /// created.
    /// </summary>
    readonly List<JokerPacksShopServiceItem> _items =
        [.. config.JokerPacksShopItems.Select(pack => new JokerPacksShopServiceItem(pack, container))];

    public IReadOnlyList<IJokerPacksShopServiceItem> JokerPacksShopServiceItems => _items;

    public void Dispose() => _items.ForEach(item => item.Dispose());
}

public sealed class JokerPacksShopServiceItem(RewardPackShopItemConfig config, Container container)
    : ARewardStorePack(config, ERewardType.SpecificJokerType, "JokerPacks_Shop_", container), IJokerPacksShopServiceItem
{
    /// <summary>
    /// The base constructor has checked only the reward kind, so the cast also relies on previews
    /// of that kind implementing the joker interface.
    /// </summary>
    public JokerType GetJokerType() => ((ISpecificJokersRewardInfo)Leading).GetJokerType();
}

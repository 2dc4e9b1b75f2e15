/*
 * Makes one shop item for each configured card pack, in the order of the config, with the same
 * services for all.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.Features.ItemShops;

public sealed class CardPacksShopService(CardPacksShopConfig config, IDiamondsService diamonds, IRewardsService rewards,
    ScenePanels panels, GameConfig gameConfig, Container container) : ICardPacksShopService
{
    /// <summary>
    /// The list is built once, so each item keeps its last upgrade history between reads.
    /// </summary>
    public IReadOnlyList<ICardPacksShopServiceItem> CardPacksShopServiceItems { get; } =
        [.. config.CardPackShopItems.Select(pack => new CardPacksShopServiceItem(pack, diamonds, rewards, panels, gameConfig, container))];
}

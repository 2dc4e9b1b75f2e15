/*
 * Pairs each bundle definition with its drop rules and hands out the resulting items. They are
 * made once, at construction, while the cards and rewards services stay lazy until first used.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackService(CardUpgradePacksConfig config, CardUpgradePackDefinitionProvider definitions,
    Lazy<ICardUpgradeService> cards, Lazy<IRewardsService> rewards, IRandom random) : ICardUpgradePackService
{
    readonly List<ICardUpgradePackServiceItem> _packsServiceItems =
    [
        .. definitions.GetPackDefinitions().Select(pack => new CardUpgradePackServiceItem(pack, RulesOf(pack, config), rewards, random)),
    ];

    /// <summary>
    /// Gives all bundles or, once no card can drop, none. The list is a new one, so changing it
    /// leaves the service's own intact.
    /// </summary>
    public List<ICardUpgradePackServiceItem> GetAvailableCardUpgradePacks() =>
        cards.Value.NoMoreCardsToDrop() ? [] : [.. _packsServiceItems];

    public ICardUpgradePackServiceItem? GetCardUpgradePackServiceItem(string packDefinitionId) =>
        _packsServiceItems.Find(pack => pack.GetCardUpgradePackDefinition().GetDefinitionId() == packDefinitionId);

    /// <summary>
    /// A bundle without rules stops construction, instead of failing later when it is opened.
    /// </summary>
    static ICardUpgradePackConfig RulesOf(ICardUpgradePackDefinition pack, CardUpgradePacksConfig config) =>
        config.GetPackConfig(pack.GetDefinitionId())
        ?? throw new InvalidDataException($"The shard bundle '{pack.GetDefinitionId()}' has no entry in '{config.Id}'.");
}

/*
 * Sells one card pack for diamonds. A purchase that can't be afforded opens the exchange panel and
 * reports failure. Otherwise the cost is paid, and only a successful payment claims the pack and
 * stores its upgrade history.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.Features.ItemShops;

public sealed class CardPacksShopServiceItem(CardPackShopItemConfig config, IDiamondsService diamonds, IRewardsService rewards,
    ScenePanels panels, GameConfig gameConfig, Container container) : ICardPacksShopServiceItem
{
    readonly Cost _cost = diamonds.CreateCost(config.DiamondPrice);

    public ICostInfo CostInfo => _cost;
    public int DiamondPrice => config.DiamondPrice;
    public PackCardRewardDefinition PackCardRewardDefinition => config.PackCardRewardDefinition;
    public IReadOnlyList<string> LastUpgradeHistory { get; private set; } = [];

    /// <summary>
    /// An empty list of kinds gives false, though TrueForAll alone would give true for it. A kind
    /// for which the rewards service has no reward counts as unavailable.
    /// </summary>
    public bool AreAllRewardsAvailable() =>
        PackCardRewardDefinition.GetRewardTypes(gameConfig.NewDecksConfig.IsEnabled) is { Count: > 0 } kinds
        && kinds.TrueForAll(kind => rewards.GetRewardByType(kind)?.IsAvailable() == true);

    public bool TryPurchasePack(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType)
    {
        if (!_cost.IsAffordable())
        {
            // A price of 300 with 120 diamonds at hand asks the panel for 180. With no current
            // panel nothing opens, but the callback still gets the failure.
            var missing = (long)(_cost.GetRequiredAmount() - _cost.GetAvailableAmount());
            panels.Current?.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(missing));
            onPurchaseResult?.Invoke(new RewardPurchaseResult(EPurchaseResult.Failure, "Not enough diamonds", null));
            return false;
        }

        _cost.TryPurchase(payment =>
        {
            var granted = payment.HasSucceeded ? ClaimRewards(placementType) : null;
            onPurchaseResult?.Invoke(new RewardPurchaseResult(payment, granted));
        }, placementType);
        // True means only that the payment was started; its outcome comes through the callback.
        return true;
    }

    List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType)
    {
        // Single throws unless the definition yields exactly one reward.
        var pack = PackCardRewardDefinition.GetReward(container).Single();
        // Stored before the purchase callback runs, so the callback can already read the history
        // of this pack.
        LastUpgradeHistory = pack.GetPackUpgradeHistory();
        return pack.Claim(placementType, EAnalyticsRewardSourceType.gameplay);
    }
}

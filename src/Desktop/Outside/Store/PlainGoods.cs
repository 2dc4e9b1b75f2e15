/*
 * Builds a purchase cost and a result receiver for two products and lets a caller buy them by
 * product id. Initialize pairs the two in _sellers; Products and Buy read that list, so they have
 * nothing to offer before it has run. A purchase comes back through Show, which opens a panel for
 * the rewards or for a purchase still pending. Dispose releases the costs.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.Desktop.Outside;

/// <summary>
/// What the debugger's Store page sells, as any shop would. The sellers exist from the start, so that they can take what was paid for in
/// an earlier run.
/// </summary>
public sealed class PlainGoods(
    IIAPService purchases, RewardPurchaseResultDelegate.Factory receivers, IRewardsService rewards, DefinitionLibrary definitions,
    ScenePanels panels, ILocalizationService texts) : IInitializable, IDisposable
{
    public const int Diamonds = 80;

    readonly List<(IAPCost Cost, RewardPurchaseResultDelegate Receiver)> _sellers = [];

    /// <summary>
    /// A lazy query: names and prices are asked for anew on every enumeration.
    /// </summary>
    public IEnumerable<(string Body, string Label)> Products => _sellers.Select(seller => seller.Cost.GetProductDefinition()).Select(sold =>
        (sold.GetProductIdBody(), $"{texts.GetTranslation(sold.GetName())}, {purchases.GetLocalizedPriceText(sold)}"));

    public void Initialize()
    {
        Sell("buy-diamonds-1", () => rewards.CreateDiamondsReward(Diamonds));
        Sell("buy-quiet", rewards.CreateNoAdsReward);
    }

    public void Buy(string productIdBody)
    {
        // Takes an id that Products has yielded; for an unknown one Find gives a pair of nulls.
        var (cost, receiver) = _sellers.Find(seller => seller.Cost.GetProductDefinition().GetProductIdBody() == productIdBody);
        // Set before the purchase starts, so that its result finds the callback in place.
        receiver.SetCallback(Show, EAnalyticsPlacementType.shop);
        cost.StartPurchase();
    }

    public void Dispose() => _sellers.ForEach(seller => seller.Cost.Dispose());

    void Sell(string productId, Func<IReward> goods)
    {
        var product = definitions.Get<IAPProductDefinition>(productId);
        // The reward is made inside the lambda, when a placement is known, not while selling is
        // set up.
        var receiver = receivers.Create(
            placement => new() { Others = goods().Claim(placement, EAnalyticsRewardSourceType.iap) },
            $"Debugger_{product.GetProductIdBody()}");
        _sellers.Add((purchases.CreateCost(product, receiver), receiver));
    }

    void Show(RewardPurchaseResult result)
    {
        // Other outcomes, such as a plain failure, open nothing here.
        if (result is { HasSucceeded: true, Rewards.Count: > 0 }) panels.Current?.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
        else if (result.Result is EPurchaseResult.Deferred or EPurchaseResult.PurchaseAlreadyInProgress)
            panels.Current?.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
    }
}

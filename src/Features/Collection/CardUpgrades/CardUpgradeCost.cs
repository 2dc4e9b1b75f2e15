/*
 * Expresses a price in one card's shards as a Cost that can be shown and charged. What the player
 * has is read from the card at each call, while the required amount is fixed at construction.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;

namespace Brimvale.Features.CardUpgrades;

/// <summary>A price in the shards of one card.</summary>
public sealed class CardUpgradeCost : Cost
{
    readonly ICardUpgradeServiceItem _card;
    readonly int _amount;

    public CardUpgradeCost(ICardUpgradeServiceItem card, int amount, IAnalyticsService analytics) : base(analytics)
    {
        _card = card;
        _amount = amount;
        // IsAffordable reads both fields, so this has to follow their assignment.
        _lastIsAffordable = IsAffordable();
    }

    public override bool IsAffordable() => _card.ShardsAmount >= _amount;
    public override BigInteger GetAvailableAmount() => _card.ShardsAmount;
    public override BigInteger GetRequiredAmount() => _amount;
    public override string GetIconTag() => "<icon=card-shard>";
    public override string GetCostText() => NumberFormatter.FormatCompared(_amount);
    public override string GetCostTextWithIcon() => GetCostText();

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType)
    {
        // Kept in a local because subtracting changes the answer: with 10 shards and a price of
        // 10, asking again afterwards would report a failure.
        var isAffordable = IsAffordable();
        if (isAffordable) _card.SubtractShards(_amount);
        resultCallback?.Invoke(isAffordable
            ? new PurchaseResult(EPurchaseResult.Success, "Purchased!")
            : new PurchaseResult(EPurchaseResult.Failure, "Not enough card upgrade shards!"));
    }
}

/*
 * Charges a price in one hero's cards. The amount is fixed at construction, while the balance is
 * read from the hero at each call, so IsAffordable follows later changes. TryPurchase checks,
 * subtracts, tracks and then reports to the callback.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Heroes;

/// <summary>A price in the cards of one hero.</summary>
public sealed class HeroCardsCost(IHeroServiceItem hero, int amount, IAnalyticsService analytics) : Cost(analytics)
{
    public override bool IsAffordable() => hero.GetHeroCardsAmount() >= amount;
    public override BigInteger GetAvailableAmount() => hero.GetHeroCardsAmount();
    public override BigInteger GetRequiredAmount() => amount;
    public override string GetCostText() => NumberFormatter.FormatCompared(amount);
    public override string GetCostTextWithIcon() => $"<sprite name=\"hero-card\"> {GetCostText()}";

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType)
    {
        // A refusal takes nothing and tracks nothing.
        if (!IsAffordable())
        {
            resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "Not enough hero cards!"));
            return;
        }

        hero.SubtractHeroCards(amount);
        var currency = _analyticsService.GetCurrencyTypeProvider().GetHeroCardCurrencyType(hero.GetDefinitionId());
        // Tracked after the subtraction, so the balance sent is what remains: 30 cards less a
        // price of 20 sends 10 and 20.
        _analyticsService.TrackCurrencySpent(GetAvailableAmount(), amount, currency, placementType, EAnalyticsRewardSourceType.gameplay);
        resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Success, "Purchased!"));
    }
}

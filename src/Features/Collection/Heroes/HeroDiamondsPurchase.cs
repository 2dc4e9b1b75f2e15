/*
 * Turns a hero's missing unlock cards into a diamond price, and on payment hands out the hero.
 * TryPurchase builds the cost anew, so the price follows the cards held at that moment, and the
 * hero is granted only once the payment has succeeded.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Heroes;

/// <summary>Buys a hero by paying diamonds for the unlock cards that are still missing.</summary>
public sealed class HeroDiamondsPurchase(IHeroServiceItem hero, IEconomyService economy, IDiamondsService diamonds, IRewardsService rewards)
{
    public Cost CreateCost()
    {
        var missingCards = hero.GetTotalUnlockCardsRequiredToUnlock() - hero.GetHeroUnlockCardsAmount();
        // Halves round to the even number, so 25 missing cards at 10 per diamond give 2.5 and cost
        // 2.
        var price = (long)MathF.Round(missingCards / economy.GetHeroUnlockCardsPerDiamond());
        // At least one diamond is asked, even when no cards are missing.
        return diamonds.CreateCost(Math.Max(price, 1));
    }

    public void TryPurchase(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType) => CreateCost().TryPurchase(payment =>
    {
        // A failed payment is passed on with an empty reward list.
        var result = new RewardPurchaseResult(payment, []);
        if (payment.HasSucceeded)
        {
            hero.SetHeroUnlockCardsAmount(0);
            var reward = rewards.CreateSpecificHeroReward(hero.GetDefinitionId(), level: 1);
            result.Rewards.AddRange(reward.Claim(placementType, EAnalyticsRewardSourceType.gameplay));
        }

        callback?.Invoke(result);
    }, placementType);
}

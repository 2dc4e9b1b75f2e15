using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokenCost(int amount, IHeroTokensService tokens, IAnalyticsService analytics) : Cost(analytics)
{
    public override bool IsAffordable() => tokens.GetAmount() >= amount;
    public override BigInteger GetAvailableAmount() => tokens.GetAmount();
    public override BigInteger GetRequiredAmount() => amount;
    public override string GetIconTag() => "<sprite name=\"hero-token\">";
    public override string GetCostText() => NumberFormatter.Format(amount);
    public override string GetCostTextWithIcon() => $"{GetIconTag()} {NumberFormatter.FormatCompared(amount)}";

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType)
    {
        if (!IsAffordable())
        {
            resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "not enough hero tokens"));
            return;
        }

        tokens.SubtractAmount(amount);
        var currency = _analyticsService.GetCurrencyTypeProvider().GetHeroTokenCurrencyType();
        _analyticsService.TrackCurrencySpent(GetAvailableAmount(), amount, currency, placementType, EAnalyticsRewardSourceType.gameplay);
        resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Success, "success"));
    }
}

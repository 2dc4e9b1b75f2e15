/*
 * Keeps a guild token balance of zero that cannot be changed: both setting and adding throw, so a
 * reward cannot vanish unnoticed. Prices in tokens can still be created and displayed, but the
 * cost they yield can never be paid.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>Refuses a gift of tokens, which it could only lose.</summary>
sealed class NoGuildTokens(IAnalyticsService analytics) : IGuildTokensService
{
    public event Action<long>? OnAmountChanged { add { } remove { } }

    public long GetAmount() => 0;
    /// <summary>
    /// Goes through AddAmount and so throws for any amount, even zero.
    /// </summary>
    public void SetAmount(long amount) => AddAmount(amount);
    public void AddAmount(long amount) => throw new NotSupportedException("There are no guilds yet.");
    public Cost CreateCost(long amount) => new BeyondMeans(amount, analytics);

    /// <summary>
    /// A price that shows its amount but is not affordable even at 0, because the balance is not
    /// compared with it.
    /// </summary>
    sealed class BeyondMeans(long amount, IAnalyticsService analytics) : Cost(analytics)
    {
        public override bool IsAffordable() => false;
        public override BigInteger GetAvailableAmount() => 0;
        public override BigInteger GetRequiredAmount() => amount;
        public override string GetCostText() => $"{amount}";
        public override string GetCostTextWithIcon() => GetCostText();

        /// <summary>
        /// Nothing is charged; the callback, if given, hears of the failure before the method
        /// returns.
        /// </summary>
        public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType) =>
            resultCallback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "Not enough guildTokens!"));
    }
}

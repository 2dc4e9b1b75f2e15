/*
 * Describes a finished or failed purchase paid with something other than real money, combining the
 * feature, what was clicked in it and the receipt. The success flag only chooses the event name;
 * the parameters are built the same way for both.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

/// <summary>A purchase that the store has no part in, and therefore doesn't report.</summary>
public sealed class NonCashTransactionEvent(bool success, IFeature offer, IFeature? clicked, TransactionReceipt receipt)
    : BaseEvent(success ? successEventName : failureEventName)
{
    public const string successEventName = "non_cash_transaction";
    public const string failureEventName = "non_cash_transaction_failed";

    public override Dictionary<string, object> GetParameters()
    {
        // Set when the whole set is being bought. It then replaces the clicked feature's id, name
        // and type, and the reward id becomes this constant, an underscore and the offer's id
        // instead of the receipt's hash.
        var all = offer is FeatureSet set && set.IsBuyAllTransactionStarted() ? FeatureSet.BuyAllSetPurchaseId : null;
        var parameters = EventParameters.Of(
            ("offer_id", offer.id), ("offer_name", offer.name), ("offer_type", offer.type),
            ("feature_id", all ?? clicked?.id ?? ""), ("feature_name", all ?? clicked?.name ?? ""),
            ("feature_type", all ?? clicked?.type ?? ""), ("reward_name", receipt.GetAnalyticsName()),
            ("reward_id", all is null ? receipt.GetRewardSha256Hash() : $"{all}_{offer.id}"), ("payment_type", receipt.price?.type ?? ""),
            ("non_cash_transaction_uuid", receipt.uuid), ("currency_cost", receipt.price.CurrencyCost().UnlessZero()));
        // A step number of 0 is left out, whereas the cycle count of a chain that isn't endless is
        // sent as an empty text.
        return offer is not NPO npo ? parameters : parameters.With(
            ("endless_offer_cycle_count", npo.isEndless ? npo.CurrentCycle.AsText() : ""),
            ("offer_step_number", npo.ChainStepNumber.UnlessZero()), ("offer_step_type", npo.currentStepPriceType ?? ""));
    }
}

using Brimvale.Common.Costs;

namespace Brimvale.Features.Offers;

/// <summary>What an offer needs to be sold.</summary>
public sealed record OfferTill(IIAPService Store, RewardPurchaseResultDelegate.Factory Receivers, ILog Log);

/*
 * Asks the offers service for an offer with enough jokers of the type and opens its sale, under a
 * placement that tells one-time offers from others.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.UI.Offers;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Proposes a live offer to a player who lacks jokers.</summary>
public sealed class JokerOfferOpener(IDirectJokerOffersService offers, OfferSale sale)
{
    /// <summary>
    /// False means that nothing was opened and the caller must answer the click.
    /// </summary>
    public bool TryOpen(int amount, JokerType type)
    {
        if (!offers.TryGetOfferWithEnoughJokers(amount, type, out var offer)) return false;

        sale.Open(offer!, offer is IOneTimeOfferServiceItem
            ? EAnalyticsPlacementType.card_upgrade_starter_pack_iap
            : EAnalyticsPlacementType.card_upgrade_jokers_iap);
        return true;
    }
}

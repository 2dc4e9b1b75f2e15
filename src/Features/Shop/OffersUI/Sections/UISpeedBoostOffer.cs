/*
 * Changes the price step of a bundle's card while the player has joined the race: the sticker
 * shows, the price is the discounted cost, and the struck price comes from the full cost.
 * Otherwise the base card's prices apply.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;

namespace Brimvale.UI.Offers;

/// <summary>The card of the faster battle, which is cheaper for a player who has joined the race.</summary>
public sealed class UISpeedBoostOffer : UIOneTimeOfferWithValue
{
    SceneObject _tolvatRaceDiscountSticker;
    ITolvatRaceService? _tolvatRaceService;

    /// <summary>
    /// With no race service the state compares as null, which counts as not racing.
    /// </summary>
    void Construct(ITolvatRaceService? race = null) => _tolvatRaceService = race;

    protected override float NumberOf(OfferValueDefinition worth) => MathF.Ceiling(base.NumberOf(worth));

    protected override void UpdatePriceTexts()
    {
        var isRacing = _tolvatRaceService?.EventState == LiveEventState.ActiveJoined;
        _tolvatRaceDiscountSticker.SetActive(isRacing);
        if (!isRacing || _offerServiceItem is not ISpeedBoostOneTimeOfferServiceItem boost)
        {
            base.UpdatePriceTexts();
            return;
        }

        priceText.Value = boost.GetDiscountedCost().GetCostTextWithIcon();
        // Twice the full amount without its fraction: 4.99 becomes 4, and 8 goes to JustBelow. A
        // cost without an amount passes null.
        _oldPriceText.ShowStruck(boost.GetFullCost() is ICostInfoWithAmount full
            ? OfferPrices.JustBelow(MathF.Truncate(full.GetAmount()) * 2, full, boost.GetOfferConfig())
            : null);
    }
}

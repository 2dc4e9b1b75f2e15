/*
 * Adds a race discount sticker to the common offer visual, set each time the visual is
 * initialized.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>The faster battle, with a second sticker while a race makes it cheaper.</summary>
public sealed class UISpeedBoostOfferVisual : UIOfferVisual
{
    SceneObject _tolvatRaceDiscountSticker;
    ITolvatRaceService? _tolvatRaceService;

    void Construct(ITolvatRaceService? race = null) => _tolvatRaceService = race;

    public override void Initialize(
        List<IReward> rewards, OfferValueDefinition? offerValueDefinition, OfferValueDisplayMode displayMode, bool isShownInShop)
    {
        base.Initialize(rewards, offerValueDefinition, displayMode, isShownInShop);
        // The race service is optional: without it the comparison is with null and gives false, so
        // the sticker is hidden, as it is in any state but ActiveJoined.
        _tolvatRaceDiscountSticker.SetActive(_tolvatRaceService?.EventState == LiveEventState.ActiveJoined);
    }
}

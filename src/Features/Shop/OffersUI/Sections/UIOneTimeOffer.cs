/*
 * Draws a bundle's card and sells the bundle through the shared sale. Initialize stores the offer
 * before anything else, because the prices, the sticker and both buttons read it. Subclasses
 * replace the price step or add to Initialize. One button buys at once and lays the purchased
 * overlay over the card on success; the other opens the offer.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>The shop's card of a bundle that can be bought once.</summary>
public abstract class UIOneTimeOffer : Component
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.one_time_offers_shop;

    protected Text priceText, _oldPriceText;
    protected IOneTimeOfferServiceItem _offerServiceItem;
    protected ILocalizationService _localizationService;

    UIOfferCardFace _face;
    UIRewardTiles _rewardsContainer;
    SceneObject _purchasedOverlay, _valueStickerRT;
    Text _valueText;
    StringWithTranslation _valueStringWithTranslation;
    string _discountStringFormat = "-{0}%\nOFF";
    OfferSale _sale;

    /// <summary>
    /// Read from the stored offer at each use, so it throws before Initialize has run.
    /// </summary>
    protected OfferValueDefinition? Worth => _offerServiceItem.GetOfferConfig().GetOfferValueDefinition();

    void Construct(ILocalizationService localization, OfferSale sale) => (_localizationService, _sale) = (localization, sale);

    public IOneTimeOfferServiceItem GetOfferServiceItem() => _offerServiceItem;

    public virtual void Initialize(IOneTimeOfferServiceItem offer)
    {
        _offerServiceItem = offer;
        _face.Show(offer.GetOfferConfig());
        UpdatePriceTexts();
        UpdateValueSticker();
        // A null reward, or one whose preview is null, throws here, when the face, the prices and
        // the sticker are already drawn.
        _rewardsContainer.SetRewards(offer.GetOfferInfo().GetRewards()
            .ConvertAll(reward => reward?.GetPreview() ?? throw new InvalidOperationException("Reward is null")));
    }

    protected virtual void UpdatePriceTexts()
    {
        var cost = _offerServiceItem.GetCostInfo();
        priceText.Value = cost.GetCostTextWithIcon();
        _oldPriceText.ShowStruck(OfferPrices.Reference(cost, Worth, _offerServiceItem.GetOfferConfig(), OfferPrices.Up));
    }

    protected void BUTTON_OnClick() => _sale.BuyDirectly(_offerServiceItem, Placement, onSuccess: () =>
    {
        // The list has usually been made anew by now.
        if (!Object.IsDestroyed) _purchasedOverlay.SetActive(true);
    });

    protected void BUTTON_Describe() => _sale.Open(_offerServiceItem, Placement);

    /// <summary>
    /// A tier's number goes into the format as it is, so with the default format a tier of 30 reads
    /// "-30%" above "OFF". In the other modes the worth is rounded up to a whole number, so 2.3 is
    /// shown as 3.
    /// </summary>
    void UpdateValueSticker()
    {
        // No worth, or one of 1 or less, hides the sticker; its text is set all the same.
        _valueStickerRT.SetActive(Worth is { Value: > 1 });
        _valueText.Value = Worth switch
        {
            null => "",
            { DisplayMode: OfferValueDisplayMode.DiscountTier } worth => string.Format(_discountStringFormat, (int)worth.DiscountTier),
            var worth => _localizationService.GetTranslation(_valueStringWithTranslation, MathF.Ceiling(worth.Value)),
        };
    }
}

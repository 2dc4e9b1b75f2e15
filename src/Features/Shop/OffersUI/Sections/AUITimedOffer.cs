/*
 * Draws a card from what a subclass passes to Show: the face, the timer, the prices, then a visual
 * picked by the offer's type. Show stores the config and the two click actions first, because the
 * price and visual steps read the config and the buttons read the actions. Until Show has run, the
 * buttons do nothing.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>The shop's card of an offer that ends.</summary>
public abstract class AUITimedOffer : Component
{
    protected Text _oldPriceText, _costText;

    UIOfferCardFace _face;
    Text _priceValueText;
    UITimerDisplay _timerDisplay;
    SceneObject _offerVisualContent;
    List<OfferTemplate> _offerVisualPrefabs = [];

    ILocalizationService _localizationService;
    IInstantiator _instantiator;
    IOfferConfig _config;
    Action? _onClick, _onDirectPurchase;

    void Construct(ILocalizationService localization, IInstantiator instantiator) =>
        (_localizationService, _instantiator) = (localization, instantiator);

    /// <summary>
    /// Null until Show has run, so a panel must initialize its cards before it sorts them by
    /// priority.
    /// </summary>
    public IOfferConfig GetOfferConfig() => _config;

    protected void Show(List<IReward> rewards, DateTime end, bool isServerTime, ICostInfo cost, IOfferConfig config,
        Action? onClick, Action? onDirectPurchase)
    {
        (_config, _onClick, _onDirectPurchase) = (config, onClick, onDirectPurchase);
        var worth = config.GetOfferValueDefinition();
        _face.Show(config);
        _timerDisplay.SetEndTime(end, isServerTime);
        UpdatePrices(cost, worth);
        SpawnOfferVisual(rewards, worth);
    }

    /// <summary>
    /// Without a direct purchase the button falls back to the describing action, so the card still
    /// responds.
    /// </summary>
    protected void BUTTON_ON_CLICK() => (_onDirectPurchase ?? _onClick)?.Invoke();

    protected void BUTTON_Describe() => _onClick?.Invoke();

    protected virtual void UpdatePrices(ICostInfo cost, OfferValueDefinition? worth)
    {
        _costText.Value = cost.GetCostTextWithIcon();
        _oldPriceText.ShowStruck(OfferPrices.Reference(cost, worth, _config, OfferPrices.Nearest));
        _priceValueText.Value = worth == null ? "" : _localizationService.GetTranslation(worth.Name, OfferPrices.NumberOf(worth));
    }

    /// <summary>
    /// A type without a template returns before the old visual is destroyed, so the card keeps that
    /// visual although its face, timer and prices are already new.
    /// </summary>
    void SpawnOfferVisual(List<IReward> rewards, OfferValueDefinition? worth)
    {
        var offerType = _config.GetOfferType();
        if (OfferTemplate.Find(_offerVisualPrefabs, offerType) is not { } row)
        {
            Log.Error($"Offer item visual prefab not found for offer type {offerType}");
            return;
        }

        _offerVisualContent.DestroyChildren();
        var visual = _instantiator.Instantiate<UIOfferVisual>(row.Prefab, _offerVisualContent);
        visual.SetOfferType(offerType);
        // An offer without a worth passes the display mode's zero value.
        visual.Initialize(rewards, worth, worth?.DisplayMode ?? default, isShownInShop: true);
    }
}

/*
 * This part of the hero view handles offers: the shortcut, the value stickers, and the popups
 * opened in place of a purchase the player can't afford. RefreshOffersAndStickers redraws the
 * first two from the current hero. The TryOffer methods are called by the purchase buttons and
 * return false when there is nothing to offer, so that the button can fall back to its own
 * behaviour. Popups go through OpenPurchasePanel, whose closing callback refreshes the view.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.UI.HeroesPanel;

public sealed partial class UIHeroTopView
{
    /// <summary>The parent of each is the sticker.</summary>
    List<Text> _valueStickerTexts = [];

    string xValueStickerFormat = "x{0}", percentStickerFormat = "-{0}%";
    UISpecialHeroOfferShortcut _heroSpecialOfferShortcut;

    HeroOfferFinder _offers;
    OfferSale _sale;
    IHeroUpgradeOffersService _generatedOffers;
    ILimitedOneTimeOffersService _oneTimeOffers;
    ILocalizationService _texts;
    Action? _onOffersStateChanged;

    void Construct(IInstantiator instantiator, IHeroUpgradeOffersService generated, ILimitedOneTimeOffersService oneTime,
        OfferSale sale, ILocalizationService texts)
    {
        (_offers, _sale) = (instantiator.Create<HeroOfferFinder>(), sale);
        (_generatedOffers, _oneTimeOffers, _texts) = (generated, oneTime, texts);
    }

    public void SetOnOffersStateChanged(Action action) => _onOffersStateChanged = action;

    /// <summary>What an offer for this hero is worth, if he needs one. The diamonds that are always on sale get no sticker.</summary>
    public bool TryGetValueStickerText(IHeroServiceItem hero, out string stickerText)
    {
        // Need is checked first, so a hero who can pay gets no sticker even when an offer exists.
        // An offer without a value definition also yields an empty text and thus false.
        stickerText = HeroOfferFinder.CanDisplayOfferStickers(hero) && _offers.TryGetHeroShortcutSpecialOffer(hero, out var offer)
            && !offer.IsEndless
                ? GetValueStickerText(offer.Config.GetOfferValueDefinition())
                : "";
        return stickerText != "";
    }

    string GetValueStickerText(OfferValueDefinition? value) => HeroOffer.FormatValue(value, percentStickerFormat, xValueStickerFormat);

    void OpenPurchasePanel(IOfferServiceItem offer, EAnalyticsPlacementType placement) =>
        _sale.Open(offer, placement, onClosed: ApplyHeroStateAfterOfferPurchase);

    // The store may answer when the player has long left the hub.
    void ApplyHeroStateAfterOfferPurchase()
    {
        if (!Object.IsDestroyed) Refresh();
    }

    void RefreshOffersAndStickers()
    {
        UpdateSpecialHeroOfferShortcut(_heroServiceItem);
        UpdateValueStickers();
        // Called last, so that a listener finds the shortcut and stickers already updated.
        _onOffersStateChanged?.Invoke();
    }

    void UpdateValueStickers()
    {
        var isShown = TryGetValueStickerText(_heroServiceItem, out var value);
        foreach (var sticker in _valueStickerTexts)
        {
            // The text is set even when hidden; it is empty then.
            sticker.Object.Parent!.SetActive(isShown);
            sticker.Value = value;
        }
    }

    void UpdateSpecialHeroOfferShortcut(IHeroServiceItem hero)
    {
        var isOffered = _offers.TryGetHeroShortcutSpecialOffer(hero, out var offer);
        _heroSpecialOfferShortcut.Object.SetActive(isOffered);
        // The offer is null exactly when the lookup failed, so the shortcut has just been hidden
        // and needs no data.
        if (offer == null) return;

        // Only a locked hero with an offer that runs out gets his own picture. Null makes the
        // shortcut use the sprite for the offer's type, as for card offers and the endless
        // diamonds.
        var face = hero.IsUnlocked() || offer.IsEndless ? null : hero.GetDefinition().GetPreviewIcon();
        _heroSpecialOfferShortcut.Initialize(CreateShortcutViewData(offer, face, OpenShortcutOffer));
    }

    // Looked up again, because the offer that is shown may have run out meanwhile.
    void OpenShortcutOffer()
    {
        // If nothing is left to sell, the refresh hides the outdated shortcut.
        if (_offers.TryGetHeroShortcutSpecialOffer(_heroServiceItem, out var offer)) OpenPurchasePanel(offer.Item, offer.UsualPlacement);
        else Refresh();
    }

    HeroOfferShortcutViewData CreateShortcutViewData(HeroOffer offer, string? iconOverride, Action onClick)
    {
        // The finder returns endless, limited or raid offers, so the last arm stands for the
        // raid's, which end with the raid. The endless date is passed along but not seen, because
        // ShowTimer is false for that family.
        var (end, isServerTime) = offer.Item switch
        {
            IKestrovaEndlessOfferServiceItem endless => (endless.GetExpirationDate(), false),
            ILimitedTimeOfferServiceItem limited => (limited.GetExpirationDateTime(), offer.Config is IKestrovaOfferConfig),
            _ => (_offers.GetGuildBossRaidEndTime(), true),
        };
        return new HeroOfferShortcutViewData(_texts.GetTranslation(offer.Config.GetOfferName()),
            _heroSpecialOfferShortcut.GetFormattedValueText(offer.Config.GetOfferValueDefinition()), end, isServerTime, !offer.IsEndless,
            onClick, offer.Config.GetOfferType(), iconOverride);
    }

    /// <summary>
    /// Serves an unlocked hero who lacks cards. An existing raid or limited offer is preferred, and
    /// one is generated from his level and card counts only if there is none.
    /// </summary>
    bool TryOfferCards(IHeroServiceItem hero)
    {
        var id = hero.GetDefinitionId();
        if (!_offers.TryGetHeroUpgradeSpecialOffer(id, out var offer))
        {
            var made = _generatedOffers.GenerateOffer(id, hero.GetLevel(), hero.GetMaxHeroCardsHeroCanHave(), hero.GetHeroCardsAmount());
            // False sends the upgrade button on to its message about missing cards.
            if (made == null) return false;

            offer = new HeroOffer(made);
        }

        OpenPurchasePanel(offer.Item, offer.UsualPlacement);
        return true;
    }

    bool TryOfferHero(IHeroServiceItem hero)
    {
        // The endless diamonds are a valid shortcut but don't contain the hero, so they count as
        // no offer here and an unlock offer is generated instead.
        if (!_offers.TryGetHeroShortcutSpecialOffer(hero, out var offer) || offer.IsEndless)
        {
            if (_generatedOffers.GenerateHeroUnlockOffer(hero.GetDefinitionId()) is not { } made)
            {
                Log.Error($"Couldn't generate unlock offer for hero {hero.GetDefinitionId()}. Show default behaviour");
                return false;
            }

            offer = new HeroOffer(made);
        }

        // Reported under the hero's own unlock placement, unlike the shortcut, which uses the
        // offer's usual one.
        OpenPurchasePanel(offer.Item, hero.GetDefinition().GetUnlockPlacementType());
        return true;
    }

    void BUTTON_OnBuyInDollarsClick()
    {
        // Without a one-time offer for this hero the click does nothing.
        if (_oneTimeOffers.GetOfferWithHero(_heroServiceItem.GetDefinitionId()) is { } offer)
            OpenPurchasePanel(offer, EAnalyticsPlacementType.limited_one_time_offers_heroes);
    }
}

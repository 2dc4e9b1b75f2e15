/*
 * Shows the raid's boosted hero with his attack bonus and, if a fitting offer exists, a button to
 * buy him or his cards. Refresh takes the hero from the raid's record and keeps his service item,
 * from which ShowPurchaseButton and FindOffer then work. News of the raid, an unlocked hero and
 * changed offers each lead to a Refresh while the widget is enabled.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.UI.Guilds;

/// <summary>The raid's champion: what he gains, and where to get him or his cards.</summary>
public sealed class UIGuildBossRaidBoostedHeroWidget : RaidView
{
    SceneObject _content;
    Text? _atkBoost;
    Image _heroIcon;
    Button _purchaseIAPButton, _purchaseBoostButton;
    StringWithTranslation _infoTextTemplate = "raid.champion.info";
    Box _infoTextButton;

    IHeroesService _heroes;
    StatDefinitionsProvider _stats;
    IPonctualOffersService _offers;
    OfferSale _sale;
    ILocalizationService _texts;
    IBubblePopupsService _bubbles;
    IHeroServiceItem? _boostedHeroServiceItem;

    void Construct(IHeroesService heroes, StatDefinitionsProvider stats, IPonctualOffersService offers, OfferSale sale,
        ILocalizationService texts, IBubblePopupsService bubbles)
    {
        (_heroes, _stats, _offers) = (heroes, stats, offers);
        (_sale, _texts, _bubbles) = (sale, texts, bubbles);
    }

    public override void Refresh()
    {
        var hero = _heroes.GetHeroDefinition(Raid.BoostedHeroID ?? "");
        // Without a known hero everything is hidden, and the fields below keep their last values.
        _content.SetActive(hero != null);
        if (hero == null) return;

        // Must be set before ShowPurchaseButton, which judges ownership and looks for the offer by
        // this item.
        _boostedHeroServiceItem = _heroes.GetHeroServiceItem(hero.GetDefinitionId());
        _heroIcon.Sprite = hero.GetPreviewIcon();
        // If the raid has no attack modifier, the label keeps its text.
        if (RaidService.Config.GetBoostedHeroModifiers().FirstOrDefault(boost => boost.StatAttribute == _stats.Attack) is { } attack)
            _atkBoost?.Value = $"+ {attack.Value}%";
        ShowPurchaseButton();
    }

    public void ShowPurchaseButton()
    {
        var isOwned = _boostedHeroServiceItem?.IsUnlocked() == true;
        var wantsCards = isOwned && _boostedHeroServiceItem!.GetCardRoom() > 0;
        // At most one of the two buttons shows, since this one needs a hero not yet owned and the
        // other an owned one with room for cards. FindOffer makes the same distinction, so each
        // button stands for its own kind of offer.
        _purchaseIAPButton.Object.SetActive(!isOwned && FindOffer() != null);
        _purchaseBoostButton.Object.SetActive(wantsCards && FindOffer() != null);
    }

    protected override void OnEnabled()
    {
        // The base class already refreshes here, so the widget is drawn before the two further
        // subscriptions, which OnDisabled has to undo.
        base.OnEnabled();
        _heroes.OnHeroUnlocked += OnHeroUnlocked;
        _offers.OnOffersChanged += Refresh;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _heroes.OnHeroUnlocked -= OnHeroUnlocked;
        _offers.OnOffersChanged -= Refresh;
    }

    void OnHeroUnlocked(IHeroServiceItem hero) => Refresh();

    /// <summary>The one that unlocks him or, for those who have him, the one with his cards.</summary>
    IPonctualOfferServiceItem? FindOffer() => _boostedHeroServiceItem switch
    {
        null => null,
        var hero when hero.IsUnlocked() => _offers.GetCardsOfferWithHero(hero.GetDefinitionId()),
        var hero => _offers.GetOfferWithHero(hero.GetDefinitionId()),
    };

    void BUTTON_Purchase()
    {
        // Looks the offer up again at the click, as it may have changed since the button was
        // drawn. If none is left, nothing opens.
        if (FindOffer() is { } offer) _sale.Open(offer, EAnalyticsPlacementType.limited_one_time_offers_heroes);
    }

    void BUTTON_Clicked() => _bubbles.ShowTextBubble(_texts.GetTranslation(_infoTextTemplate), _infoTextButton.ScreenRect.Center);
}

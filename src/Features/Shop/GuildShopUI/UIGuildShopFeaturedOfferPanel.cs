/*
 * Shows the guild shop's active offer on a card and hides the card when there is none. Each change
 * in the shop's state fetches the offer again and hands the card a new click action. A click goes
 * to TryPurchaseGuildOffer, and the result comes back as a short message or as a haptic tap and
 * the rewards.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.GuildShop;

/// <summary>The live offer for guild tokens, while there is one.</summary>
public sealed class UIGuildShopFeaturedOfferPanel : Component
{
    const float MessageSeconds = 1;

    UIGuildShopOffer _guildOffer;
    StringWithTranslation _notEnoughRes;

    IGuildShopService _guildShopService;
    IOfferAnalyticsDataFactory _offerAnalyticsDataFactory;
    IPopupTextMessageService _popupTextMessageService;
    IHapticService _hapticService;
    ILocalizationService _localizationService;
    IPanelService _panelService;
    IRewardsService _rewards;

    void Construct(IGuildShopService guildShopService, IOfferAnalyticsDataFactory offerAnalyticsDataFactory,
        IPopupTextMessageService popupTextMessageService, IHapticService hapticService, ILocalizationService localizationService,
        IPanelService panelService, IRewardsService rewards)
    {
        _rewards = rewards;
        (_guildShopService, _offerAnalyticsDataFactory, _panelService) = (guildShopService, offerAnalyticsDataFactory, panelService);
        (_popupTextMessageService, _hapticService, _localizationService) = (popupTextMessageService, hapticService, localizationService);
    }

    protected override void OnEnabled()
    {
        _guildShopService.OnShopStateChanged += RefreshGuildOffer;
        // The event tells only of later changes, so the present state is drawn by hand.
        RefreshGuildOffer();
    }

    protected override void OnDisabled() => _guildShopService.OnShopStateChanged -= RefreshGuildOffer;

    void RefreshGuildOffer()
    {
        var offer = _guildShopService.GetActiveGuildOffer();
        // Switched on ahead of SetData, which listens to the cost only if the card is active in
        // the hierarchy by then.
        _guildOffer.Object.SetActive(offer != null);
        // The action captures this very offer, so a click buys what the card shows, even if the
        // service has since moved on to another.
        if (offer != null) _guildOffer.SetData(offer, () => TryPurchaseGuildOffer(offer));
    }

    void TryPurchaseGuildOffer(IKestrovaGuildOfferServiceItem offer)
    {
        // The second half of a double click.
        if (_panelService.IsOpen<IRewardPanel>() || _panelService.IsOpen<ICardPackOpenPanel>()) return;
        offer.TryPurchase(OnGuildOfferPurchaseCompleted, _offerAnalyticsDataFactory.Create(offer, EAnalyticsPlacementType.guild_shop));
    }

    void OnGuildOfferPurchaseCompleted(RewardPurchaseResult result)
    {
        // Whatever the reason for the failure, the player reads the same message about lacking
        // resources.
        if (!result.HasSucceeded)
        {
            _popupTextMessageService.ShowMessage(_localizationService.GetTranslation(_notEnoughRes), MessageSeconds);
            return;
        }
        _hapticService.TriggerLightImpact();
        _rewards.ShowRewards(result.Granted, asker: _panelService);
    }
}

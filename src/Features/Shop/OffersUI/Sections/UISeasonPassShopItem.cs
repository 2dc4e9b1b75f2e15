/*
 * Shows the current season's pass in one of two states: first premium tier still locked, or
 * unlocked and open to an upgrade. Refresh reads that state once and picks the badge, the price,
 * the struck price and the multiplier from it, so they agree. It runs when the item is enabled
 * and, until it is disabled, at each unlock or change of season.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The season's paid track among the shop's offers. Its button leads to the pass's own popup.</summary>
public sealed class UISeasonPassShopItem : Component
{
    /// <summary>
    /// Sorted in one list with the shop priorities of the offers' configs, so the two must use the
    /// same scale.
    /// </summary>
    int _shopPriority = 100;
    StringWithTranslation seasonPassString, valueTemplate;
    Text seasonText, priceText, oldPriceText, valueText;
    SceneObject bestDealText, plusText;
    Image _ticket, _pile;

    ISeasonPassService _seasonPassService;
    ISeasonPassConfig _seasonPassConfig;
    IPanelService _panelService;

    void Construct(ISeasonPassService pass, ISeasonPassConfig config, IPanelService panels) =>
        (_seasonPassService, _seasonPassConfig, _panelService) = (pass, config, panels);

    public int GetShopPriority() => _shopPriority;

    protected override void OnEnabled()
    {
        // Events are not heard while the item is disabled, so enabling it has to draw the current
        // state itself.
        Refresh();
        _seasonPassService.OnPremiumTierUnlocked += Refresh;
        _seasonPassService.OnSeasonChanged += Refresh;
    }

    protected override void OnDisabled()
    {
        _seasonPassService.OnPremiumTierUnlocked -= Refresh;
        _seasonPassService.OnSeasonChanged -= Refresh;
    }

    void Refresh()
    {
        var pass = _seasonPassService;
        var (season, isPremium) = (pass.GetCurrentSeason(), pass.TierIsUnlocked(SeasonPassTier.PremiumTier1));
        var (rewards, look) = (_seasonPassConfig.GetSeasonRewardsData(season), _seasonPassConfig.GetSeasonVisualData(season));
        seasonText.SetKey(seasonPassString.Key, season);
        bestDealText.SetActive(!isPremium);
        plusText.SetActive(isPremium);
        priceText.Value = (isPremium ? pass.GetPremiumUpgradeCost() : pass.GetPremiumTier1PurchaseCost()).GetCostTextWithIcon();
        // An owner of the first tier pays the upgrade cost and sees the full price of the second
        // tier struck out; before that, no reference price is passed.
        oldPriceText.ShowStruck(isPremium ? pass.GetPremiumTier2PurchaseCost().GetCostTextWithIcon() : null);
        valueText.SetKey(valueTemplate.Key, isPremium ? rewards.GetPremiumPlusValueMultiplier() : rewards.GetPremiumValueMultiplier());
        // A season without visual data keeps the sprites that are already there.
        if (look != null) (_ticket.Sprite, _pile.Sprite) = (look.GetTicketIcon(), look.GetRewardsPileIcon());
    }

    void BUTTON_Click() =>
        _panelService.Open<ISeasonPassPurchasePanel>(new UISeasonPassPurchasePanelData(OnHideEnd: null, EAnalyticsPlacementType.shop));
}

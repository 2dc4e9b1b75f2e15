/*
 * Shows the price, ownership and combined rewards of PremiumTier1, and starts its purchase.
 * Showing the panel redraws it and, when panel data is present, records an offer that the click
 * and the purchase then carry along. While enabled, the panel redraws on a season change or a
 * premium unlock, and its update checks whether the season has to change. The purchase result
 * comes back to OnResult, which decides whether the panel closes.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>Sells this season's paid track, and shows all that it holds. Nobody pays for a season that has ended.</summary>
public sealed class UISeasonPassRevampPurchasePanel : UIPanel<UISeasonPassPurchasePanelData>, ISeasonPassPurchasePanel
{
    const SeasonPassTier Tier = SeasonPassTier.PremiumTier1;

    UIRibbon premiumRibbon;
    Image premiumTicket;
    Image _rewardsPile;
    UIButton tier1Button;
    Text tier1PriceText;
    SceneObject tier1PurchasedCheckmark;
    UIRewardTiles tier1RewardsLayout;
    Text premiumValueText;

    ISeasonPassService _pass;
    ISeasonPassConfig _config;
    IRewardsService _rewards;
    IOffersAnalyticsService _analytics;
    OfferAnalyticsData? _shown;

    void Initialize(ISeasonPassService pass, ISeasonPassConfig config, IRewardsService rewards, IOffersAnalyticsService analytics) =>
        (_pass, _config, _rewards, _analytics) = (pass, config, rewards, analytics);

    public override void OnShowStart()
    {
        UpdateVisuals();
        // The offer is kept in _shown while it is tracked, so that the click and the purchase
        // report the same data as the showing.
        if (_panelData != null) _analytics.TrackOfferShown(_shown = _pass.GetOfferDataForTier(Tier, _panelData.PlacementType));
    }

    protected override void OnEnabled()
    {
        _pass.OnSeasonChanged += UpdateVisuals;
        _pass.OnPremiumTierUnlocked += UpdateVisuals;
    }

    protected override void OnDisabled()
    {
        _pass.OnSeasonChanged -= UpdateVisuals;
        _pass.OnPremiumTierUnlocked -= UpdateVisuals;
    }

    protected override void OnUpdate()
    {
        // The season changes while the argument is built, so the new season is already in force
        // when the panel that shows the rewards opens.
        if (_pass.ShouldChangeSeason())
            _panelService.Open<ISeasonPassSeasonChangePanel>(new SeasonChangePanelData(_pass.ChangeSeasonAndGetRewards()));
    }

    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    void BUTTON_PurchasePremium()
    {
        if (_shown != null) _analytics.TrackOfferClicked(_shown);
        _pass.TryPurchaseTier(Tier, OnResult, EAnalyticsPlacementType.season_pass_iap_purchase, _shown);
    }

    void OnResult(PurchaseResult result)
    {
        // A result can arrive after the panel was hidden; it must then neither close it again nor
        // open another panel.
        if (!IsActiveAndEnabled) return;
        // A plain failure leaves the panel open for another try. A result that is neither success
        // nor failure opens the deferred panel with the purchase's id.
        if (result.HasSucceeded) Close();
        else if (result.Result != EPurchaseResult.Failure)
            _panelService.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
    }

    void UpdateVisuals()
    {
        var (season, isOwned) = (_pass.GetCurrentSeason(), _pass.TierIsUnlocked(Tier));
        premiumRibbon.SetKey("season.title", season);
        if (_config.GetSeasonVisualData(season) is { } look)
        {
            // Keeps what follows the last colon: "a:b" gives "b", and a text without a colon stays
            // whole.
            premiumRibbon.Ramp = look.GetRibbon()?.Split(':')[^1];
            premiumTicket.Sprite = look.GetTicketIcon();
            _rewardsPile.Sprite = look.GetRewardsPileIcon();
        }

        tier1Button.Interactable = !isOwned;
        tier1PriceText.Object.SetActive(!isOwned);
        tier1PriceText.Value = _pass.GetPremiumTier1PurchaseCost().GetCostTextWithIcon();
        tier1PurchasedCheckmark.SetActive(isOwned);
        premiumValueText.SetKey("common.timesValue", _config.GetSeasonRewardsData(season).GetPremiumValueMultiplier());

        // Levels count from 1. A level without a paid reward yields null, which OfType drops.
        List<IReward> all =
            [.. Enumerable.Range(1, _pass.GetLevelsCount()).Select(level => _pass.GetReward(Tier, level)).OfType<IReward>()];
        // Stacking works on this very list, so it has to come before the sort and the previews
        // that read it.
        _rewards.StackRewards(all);
        tier1RewardsLayout.SetRewards([.. all.OrderBy(reward => reward.GetSortOrder()).Select(reward => reward.GetPreview())]);
    }
}

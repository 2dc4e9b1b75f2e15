/*
 * This part of the hero view handles paying: which buttons a hero gets, and what a click on them
 * leads to. Unlocked heroes are raised with cards and tokens, while locked ones are bought with
 * diamonds or, if sold only that way, for dollars. Each click either pays or explains the
 * shortfall, with an offer where one can be found. Successful payments set _nextPurchaseTime,
 * which the upgrade button checks before it does anything.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

public sealed partial class UIHeroTopView
{
    const EAnalyticsPlacementType LevelUpPlacement = EAnalyticsPlacementType.hero_level_up;

    /// <summary>A double click buys once.</summary>
    const float SecondsBetweenPurchases = 0.3f;

    UIButton _upgradeButton, _purchaseButton;
    HeroLevelUpButtonNotificationProvider _upgradeBadge;
    SceneObject _purchaseInDollarsButton, _tryButton;
    UpgradeBlurEffect _blurEffect;

    HeroShortfalls _shortfalls;
    IAudioService _audio;
    IYellowStarsAnimationService _yellowStars;
    IYellowStarsRewardsConfig _yellowStarsConfig;
    GameConfig _config;
    /// <summary>
    /// Compared with Clock.RealTime. A payment that succeeds at 10.0 makes the upgrade button
    /// ignore clicks until 10.3.
    /// </summary>
    double _nextPurchaseTime;

    void Construct(IInstantiator instantiator, IAudioService audio, IYellowStarsAnimationService yellowStars,
        IYellowStarsRewardsConfig table, GameConfig config)
    {
        (_shortfalls, _audio, _config) = (instantiator.Create<HeroShortfalls>(), audio, config);
        (_yellowStars, _yellowStarsConfig) = (yellowStars, table);
    }

    public Button GetUpgradeButton() => _upgradeButton;

    public void UpgradeAnimation()
    {
        _heroUnitDisplay.PlayEvolveAnimation();
        _heroUnitDisplay.PlayVFX("level-up");
        _blurEffect.PlayEffect("glow");
        _heroLevelText.Object.JPunch();
    }

    void UpdateUpgradeOrPurchaseButton()
    {
        var hero = _heroServiceItem;
        var isLocked = !hero.IsUnlocked();
        _upgradeButton.Object.SetActive(!isLocked);
        _tryButton.SetActive(isLocked);
        // The two purchase buttons exclude each other, and both are hidden once the hero is
        // unlocked.
        _purchaseButton.Object.SetActive(isLocked && !hero.CanOnlyBePurchasedWithDollars());
        _purchaseInDollarsButton.SetActive(isLocked && hero.CanOnlyBePurchasedWithDollars());
        _upgradeBadge.SetHeroServiceItem(hero);
        if (isLocked) _purchaseButton.Detail = hero.GetHeroDiamondsCostInfo().GetPaintedText(_config.HeroOffersNewFlowConfig.IsEnabled);
        else UpdateUpgradeButtonVisuals();
    }

    void UpdateUpgradeButtonVisuals()
    {
        var hero = _heroServiceItem;
        var hasOffer = _offers.TryGetHeroUpgradeSpecialOffer(hero.GetDefinitionId(), out _);
        _upgradeButton.Interactable = !hero.IsMaxLevel();
        // An offer keeps the button bright for a hero who can't level up, because the click may
        // then open that offer.
        _upgradeButton.Dimmed = !hero.CanLevelUp() && !hasOffer;
        _upgradeButton.Text = hero.IsMaxLevel() ? "heroes.max" : "heroes.levelUp";
        // At maximum level no price is asked for, and the detail is cleared so that the last one
        // doesn't linger.
        _upgradeButton.Detail = hero.IsMaxLevel()
            ? ""
            : $"{hero.GetHeroTokensCostInfoForCurrentLevel().GetPaintedText(hasOffer)}   "
                + hero.GetHeroCardsCostInfoForCurrentLevel().GetPaintedText(hasOffer);
    }

    void BUTTON_OnUpgradeClick()
    {
        if (Clock.RealTime < _nextPurchaseTime) return;

        var hero = _heroServiceItem;
        var (cards, tokens) = (hero.GetHeroCardsCostInfoForCurrentLevel(), hero.GetHeroTokensCostInfoForCurrentLevel());
        // Cards are checked before tokens, so a player short of both hears about the cards first.
        // The refusal appears only when no card offer could be opened.
        if (!cards.IsAffordable())
        {
            if (!TryOfferCards(hero)) _shortfalls.Refuse("heroes.cardsMissing", cards.GetMissingAmount());
        }
        else if (!tokens.IsAffordable()) _shortfalls.OfferTokens(tokens);
        else hero.TryPurchaseLevelUp(OnLevelUpPaid, LevelUpPlacement);
    }

    void OnLevelUpPaid(PurchaseResult result)
    {
        if (!result.HasSucceeded) return;

        // Set only on success, so a failed attempt can be repeated at once.
        _nextPurchaseTime = Clock.RealTime + SecondsBetweenPurchases;
        _audio.PlaySfx("upgrade");
        StatGlimpse();
        _upgradeAction?.Invoke();
        AnimateYellowStarsForLevelUp();
    }

    void AnimateYellowStarsForLevelUp()
    {
        // The level is read after the payment has succeeded. A level that earns no stars starts no
        // claim and no animation.
        if (_yellowStarsConfig.GetYellowStarsForHeroLevel(_heroServiceItem.GetLevel()) is > 0 and var stars)
            _yellowStars.ClaimAndAnimateYellowStarsReward(stars, _upgradeButton.ScreenRect.Center, LevelUpPlacement);
    }

    void BUTTON_OnBuyClick()
    {
        // The callback keeps this hero, so a late answer still concerns the one that was clicked,
        // even if the view has moved on to another.
        var hero = _heroServiceItem;
        if (hero.IsUnlocked()) return;
        // The && chain looks for an offer only when the new flow is on and the diamonds don't
        // suffice. If none can be made, the ordinary purchase below runs anyway, and its Failure
        // leads to the diamond offer.
        if (_config.HeroOffersNewFlowConfig.IsEnabled && !hero.GetHeroDiamondsCostInfo().IsAffordable() && TryOfferHero(hero)) return;

        hero.TryPurchaseHeroForDiamonds(result =>
        {
            if (result is RewardPurchaseResult { HasSucceeded: true } purchase)
            {
                // The hero is unlocked now and the upgrade button takes over, so the pause keeps a
                // second quick click from raising him at once.
                _nextPurchaseTime = Clock.RealTime + SecondsBetweenPurchases;
                _panels.Open<IRewardPanel>(new UIRewardPanelData(purchase.Rewards));
            }
            else if (result.Result == EPurchaseResult.Failure) _shortfalls.OfferDiamonds(hero.GetHeroDiamondsCostInfo());
            else _panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
        }, hero.GetDefinition().GetUnlockPlacementType());
    }
}

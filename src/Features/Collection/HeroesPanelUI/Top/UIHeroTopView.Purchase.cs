using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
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
    SceneObject _upgradeBadge;

    HeroShortfalls _shortfalls;
    IAudioService _audio;
    IYellowStarsAnimationService _yellowStars;
    IYellowStarsRewardsConfig? _yellowStarsConfig;
    double _nextPurchaseTime;

    void Construct(IInstantiator instantiator, IAudioService audio, IYellowStarsAnimationService yellowStars,
        IYellowStarsRewardsConfig? table = null) =>
        (_shortfalls, _audio, _yellowStars, _yellowStarsConfig) = (instantiator.Create<HeroShortfalls>(), audio, yellowStars, table);

    public Button GetUpgradeButton() => _upgradeButton;

    void UpdateUpgradeOrPurchaseButton()
    {
        var hero = _heroServiceItem;
        _upgradeButton.Object.SetActive(hero.IsUnlocked());
        _purchaseButton.Object.SetActive(!hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars());
        _upgradeBadge.SetActive(hero.CanLevelUp());
        if (hero.IsUnlocked()) UpdateUpgradeButtonVisuals();
        else _purchaseButton.Detail = hero.GetHeroDiamondsCostInfo().GetPaintedText();
    }

    void UpdateUpgradeButtonVisuals()
    {
        var hero = _heroServiceItem;
        _upgradeButton.Interactable = !hero.IsMaxLevel();
        _upgradeButton.Dimmed = !hero.CanLevelUp();
        _upgradeButton.Text = hero.IsMaxLevel() ? "heroes.max" : "heroes.levelUp";
        _upgradeButton.Detail = hero.IsMaxLevel()
            ? ""
            : $"{hero.GetHeroTokensCostInfoForCurrentLevel().GetPaintedText()}   "
                + hero.GetHeroCardsCostInfoForCurrentLevel().GetPaintedText();
    }

    void BUTTON_OnUpgradeClick()
    {
        if (Clock.RealTime < _nextPurchaseTime) return;
        var hero = _heroServiceItem;
        var (cards, tokens) = (hero.GetHeroCardsCostInfoForCurrentLevel(), hero.GetHeroTokensCostInfoForCurrentLevel());
        if (!cards.IsAffordable()) _shortfalls.Refuse("heroes.cardsMissing", cards.GetMissingAmount());
        else if (!tokens.IsAffordable()) _shortfalls.OfferTokens(tokens);
        else hero.TryPurchaseLevelUp(OnLevelUpPaid, LevelUpPlacement);
    }

    void OnLevelUpPaid(PurchaseResult result)
    {
        if (!result.HasSucceeded) return;
        _nextPurchaseTime = Clock.RealTime + SecondsBetweenPurchases;
        UpgradeAnimation();
        StatGlimpse();
        if (_yellowStarsConfig?.GetYellowStarsForHeroLevel(_heroServiceItem.GetLevel()) is > 0 and var stars)
            _yellowStars.ClaimAndAnimateYellowStarsReward(stars, _upgradeButton.ScreenRect.Center, LevelUpPlacement);
    }

    void UpgradeAnimation()
    {
        _audio.PlaySfx("upgrade");
        _heroUnitDisplay.PlayEvolveAnimation();
        _heroUnitDisplay.PlayVFX("level-up");
        _heroLevelText.Object.JPunch();
    }

    void BUTTON_OnBuyClick()
    {
        var hero = _heroServiceItem;
        if (hero.IsUnlocked()) return;
        hero.TryPurchaseHeroForDiamonds(result =>
        {
            if (result is RewardPurchaseResult { HasSucceeded: true } purchase)
            {
                _nextPurchaseTime = Clock.RealTime + SecondsBetweenPurchases;
                _panels.Open<IRewardPanel>(new UIRewardPanelData(purchase.Rewards));
            }
            else _shortfalls.OfferDiamonds(hero.GetHeroDiamondsCostInfo());
        }, hero.GetDefinition().GetUnlockPlacementType());
    }
}

/*
 * Prices the next level, takes the payment and hands out its rewards. RefreshPurchaseInfos shows
 * the costs and picks the visible button. A click goes through AskToConfirm to
 * OnConfirmationBubbleClicked, which the joker route joins as well, and on success to
 * ProcessLevelUp. That claims the stars and opens an animation panel, whose callbacks redraw the
 * card, show it again and let the stars fly.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Jokers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.PlayerLevel;
using static Brimvale.UI.PlayerLevel.UIPlayerLevelDisplay;

namespace Brimvale.UI.CardUpgrades;

public sealed partial class UIHeroSkillCardUpgradePanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.card_upgrade_upgrade;

    Button _upgradeButton;
    Text _priceText, _coinPriceText;
    CardUpgradeConfirmationBubble _confirmationBubble;
    CanvasGroup _cardCanvasGroup;
    UIPlayerLevelDisplay _playerLevelDisplay;

    /// <summary>Where the animation takes the card from and puts it back; the strip's cells are made anew in between.</summary>
    Box _cardPlace;

    ICoinsService _coins;
    IRewardsService _rewards;
    ISkillCardService _skillCards;
    IBlueStarsService _blueStars;
    IYellowStarsService _yellowStars;
    IYellowStarsAnimationService _yellowStarsAnimation;
    GameConfig _gameConfig;

    /// <summary>
    /// Rewards are looked up by the level being left, so before payment that is the current one.
    /// </summary>
    int BlueStarsToGain => Card.GetBlueStarRewardAtLevel(CurrentLevel);
    /// <summary>
    /// Zero or less when the coins suffice or the level has no coin cost; 500 needed with 320 held
    /// gives 180.
    /// </summary>
    BigInteger MissingCoins => Card.CoinsLevelUpCost is { } cost ? cost.GetRequiredAmount() - cost.GetAvailableAmount() : 0;

    void Construct(ICoinsService coins, IRewardsService rewards, ISkillCardService skillCards, GameConfig gameConfig) =>
        (_coins, _rewards, _skillCards, _gameConfig) = (coins, rewards, skillCards, gameConfig);

    void Construct(IBlueStarsService blue, IYellowStarsService yellow, IYellowStarsAnimationService fly) =>
        (_blueStars, _yellowStars, _yellowStarsAnimation) = (blue, yellow, fly);

    int YellowStarsFrom(int level) => Card.GetYellowStarRewardAtLevel(level);

    void RefreshPurchaseInfos()
    {
        var shards = Card.ShardsLevelUpCost;
        var coinPrice = Card.CoinsLevelUpCost?.GetCostTextWithIcon() ?? "";
        // Coins don't count here: a click without enough of them must still reach the currency
        // exchange.
        _upgradeButton.Interactable = shards.IsAffordable();
        _priceText.Value = $"{shards.GetIconTag()} {shards.GetAvailableAmount()}/{shards.GetRequiredAmount()}";
        _coinPriceText.Value = MissingCoins > 0 ? TextPainter.Paint(coinPrice, TextPainter.DefaultRedColor) : coinPrice;
        // Must precede the next line, which shows the upgrade button only where the joker button
        // is hidden.
        RefreshJokerInfos();
        _upgradeButton.Object.SetActive(OffersUpgrade && !_jokerButton.Object.ActiveSelf);
    }

    void BUTTON_Upgrade()
    {
        HideBubbles();
        if (MissingCoins <= 0) AskToConfirm(joker: null, OnConfirmationBubbleClicked);
        else _panelService.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData([_rewards.CreateCoinsReward(MissingCoins)]));
    }

    /// <summary>
    /// A null joker stands for a plain payment in shards; the stars shown are those of the level
    /// still to be paid.
    /// </summary>
    void AskToConfirm(IJokerDefinition? joker, Action onConfirmed) =>
        _confirmationBubble.Show(joker, MissingShards, BlueStarsToGain, YellowStarsFrom(CurrentLevel), Card.IsHeroCard, onConfirmed);

    void GrantMissingCoins(EAnalyticsPlacementType placement)
    {
        if (MissingCoins > 0) _rewards.CreateCoinsReward(MissingCoins).Claim(placement, EAnalyticsRewardSourceType.gameplay);
    }

    void OnConfirmationBubbleClicked() => Card.TryLevelUp(result =>
    {
        if (result.HasSucceeded) ProcessLevelUp();
        else RefreshPurchaseInfos();
    }, Placement);

    // The stars are granted in the frame of the payment, and so saved with it; the animation only shows them.
    void ProcessLevelUp()
    {
        // Reaches the opener through OnClose; the library refreshes only after an upgrade.
        _didUpgrade = true;
        // Holds the display back while the stars are claimed; AnimateStars sets it going again.
        _playerLevelDisplay.SetUpdateState(PlayerLevelDisplayUpdateState.None);
        // The level has already risen: going from 4 to 5, the reward shown beforehand is found at
        // 5 - 1.
        var (blue, yellow) = (Card.GetBlueStarRewardAtLevel(CurrentLevel - 1), YellowStarsFrom(CurrentLevel - 1));
        if (blue > 0) _rewards.CreateBlueStarsReward(blue).Claim(Placement, EAnalyticsRewardSourceType.gameplay);
        if (yellow > 0) _yellowStars.ClaimYellowStarsReward(yellow, Placement);

        _cardCanvasGroup.Alpha = 0;
        var data = new UIHeroSkillCardUpgradeAnimationPanelData(Card, _cardPlace, RefreshCardVisuals, ShowCardAgain,
            position => AnimateStars(blue, yellow, position), _skillCards.GetServiceItem(Card.CardDefinition, CurrentLevel - 1),
            _skillCards.GetServiceItem(Card.CardDefinition, CurrentLevel), CurrentLevel, Card.GetMaxLevel(), [.. StarsRequiredLevels]);
        // With milestones 4 and 9, a shared card gets the large animation on reaching 4 and the
        // small one on reaching 5; a hero card gets the large one each time.
        if (Card.IsHeroCard || StarsRequiredLevels.Contains(CurrentLevel)) _panelService.Open<IUIHeroSkillCardUpgradeAnimationPanel>(data);
        else _panelService.Open<UIHeroSkillCardSmallUpgradeAnimationPanel>(data);
    }

    void ShowCardAgain() => _cardCanvasGroup.Alpha = 1;

    void AnimateStars(int blue, int yellow, Vector2 position)
    {
        // The panel may have closed meanwhile; the stars are already claimed, so only their flight
        // is lost.
        if (!IsActiveAndEnabled) return;
        RefreshDiscount();
        // Stays open only while a further level can be paid, coins included.
        if (!Card.CanLevelUp(useCoin: true)) Close();

        if (blue > 0) _blueStars.AnimateStarsGain(blue, position, displayLevelDisplay: true, _playerLevelDisplay.Object);
        _playerLevelDisplay.SetUpdateState(
            _gameConfig.BSPanelConfig.EnableImprovements ? PlayerLevelDisplayUpdateState.Instant : PlayerLevelDisplayUpdateState.Animated);
        if (yellow > 0) _yellowStarsAnimation.AnimateYellowStarsReward(_yellowStars.GetRewardPreview(yellow), position, Placement);
    }
}

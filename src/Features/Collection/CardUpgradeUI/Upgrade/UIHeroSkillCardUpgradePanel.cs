/*
 * Shows one card on a strip of steps: its present state first, then the milestones ahead.
 * OnShowStart settles the permission, fills the panel and subscribes to coins, jokers and cards;
 * OnHideStart unsubscribes and reports whether an upgrade took place. OnLateUpdate follows the
 * strip, and _currentStepIndex decides whether the player sees the card as it is or a preview.
 * RefreshVisual redraws what depends on the step and ends in RefreshPurchaseInfos, while
 * RefreshCardVisuals also rebuilds the strip. The discount mark is refreshed apart from both, so
 * that the animations' callbacks can time it.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <summary>One card with its milestones ahead, and the price of its next level.</summary>
public sealed partial class UIHeroSkillCardUpgradePanel : UIPanel<UIHeroSkillCardUpgradePanelData>, IUIHeroSkillCardUpgradePanel
{
    const float TOOLTIP_OPEN_COOLDOWN = 0.25f;

    StepScrollRect _cardUpgradesStepScrollRect;
    UIHeroSkillCardsAnimationParent _animationParent;
    UIHeroSkillCardPreviewHandler _cardPreviewHandler;
    UICardUpgradeSlider _levelSlider;
    CardUpgradeTooltip _cardUpgradeTooltip;
    Text _title, _rarityText, _nextLevelText, _lockedLevelText, _totalCardsCheatText;
    SceneObject _nextLevelParent, _lockedParent, _heroMissingText, _levelFullRoot, _futureLevelBG, _reductionVisual;
    SceneObject _minorUpgradeIcon, _majorUpgradeIcon;
    string _openSound = "";

    ILocalizationService _localization;
    IHeroDecksService _decks;
    ICardUpgradeService _cards;
    IAudioService _audio;
    IHapticService _haptics;
    CardUpgradePermission _permission;
    bool _allowUpgrade;
    bool _didUpgrade;
    int _currentStepIndex;
    double _lastTooltipShowTime = -999;

    /// <summary>
    /// Must be ascending: StepLevels takes the last entry at or below the current level as the
    /// milestone reached.
    /// </summary>
    public IReadOnlyList<int> StarsRequiredLevels => Card.StarsRequiredLevels;
    public int CurrentLevel => Card.Level;

    ICardUpgradeServiceItem Card => _panelData.CardUpgradeServiceItem;
    bool OffersUpgrade => _allowUpgrade && _currentStepIndex == 0 && !Card.IsMaxLevel();

    /// <summary>The last milestone reached, or level 0, and then those ahead.</summary>
    List<int> StepLevels =>
        [StarsRequiredLevels.LastOrDefault(level => level <= CurrentLevel), .. StarsRequiredLevels.Where(level => level > CurrentLevel)];

    void Construct(ILocalizationService localization, IHeroDecksService decks, ICardUpgradeService cards, IAudioService audio,
        IHapticService haptics, IInstantiator instantiator)
    {
        (_localization, _decks, _cards, _audio, _haptics) = (localization, decks, cards, audio, haptics);
        _permission = instantiator.Create<CardUpgradePermission>();
    }

    public override void OnShowStart()
    {
        _didUpgrade = false;
        // Must be known before RefreshCardVisuals, since OffersUpgrade and the lock read it.
        _allowUpgrade = _permission.Allows(Card, _panelData.ContextHeroId);
        _title.Value = Card.CardDefinition.GetName(_localization);
        _rarityText.Value = DescribeOrigin(Card.CardDefinition);
        _cardPreviewHandler.SetSkill(Card);
        // Stays off until the opening animation calls RefreshDiscount.
        _reductionVisual.SetActive(false);
        RefreshCardVisuals();

        _animationParent.PlayAnimation(_panelData.CardScreenPosition, RefreshDiscount);
        _audio.PlaySfx(_openSound);
        _coins.OnAmountChanged += RefreshPurchaseInfos;
        _jokers.OnAmountChanged += OnJokersChanged;
        _cards.OnItemsListUpdated += RefreshCardVisuals;
    }

    protected override void OnHideStart()
    {
        _coins.OnAmountChanged -= RefreshPurchaseInfos;
        _jokers.OnAmountChanged -= OnJokersChanged;
        _cards.OnItemsListUpdated -= RefreshCardVisuals;
        _panelData.OnClose?.Invoke(_didUpgrade);
    }

    protected override void OnLateUpdate()
    {
        if (_cardUpgradesStepScrollRect.CurrentIndex == _currentStepIndex) return;
        // Taken over before the redraw, which reads it; the next frames then find no difference
        // and return.
        _currentStepIndex = _cardUpgradesStepScrollRect.CurrentIndex;
        _haptics.TriggerSelection();
        _audio.PlaySfx("card-hover");
        RefreshVisual();
        RefreshDiscount();
    }

    /// <summary>A click beside everything takes back an open bubble first.</summary>
    void RequestCloseFromTap()
    {
        if (_cardUpgradeTooltip.IsOpened || _confirmationBubble.Object.ActiveSelf) HideBubbles();
        else Close();
    }

    void BUTTON_OpenTooltip()
    {
        // Read before HideBubbles closes it; otherwise the same click would open it again at once.
        var wasOpen = _cardUpgradeTooltip.IsOpened;
        // A click too soon after opening is ignored: opened at 10.0, one at 10.1 does nothing and
        // one at 10.3 closes it.
        if (wasOpen && Clock.RealTime - _lastTooltipShowTime < TOOLTIP_OPEN_COOLDOWN) return;
        HideBubbles();
        if (wasOpen || Card.IsMaxLevel()) return;

        _haptics.TriggerSelection();
        var description = _cardPreviewHandler.BuildUpgradeDescription(CurrentLevel + 1);
        _cardUpgradeTooltip.Show(new NextUpgradeTooltipData(description, BlueStarsToGain, YellowStarsFrom(CurrentLevel), CurrentLevel + 1));
        _lastTooltipShowTime = Clock.RealTime;
    }

    void HideBubbles()
    {
        _cardUpgradeTooltip.Hide();
        _confirmationBubble.Hide();
    }

    /// <summary>
    /// A shared card is described by its rarity, a hero card by the first hero using it, or by
    /// nothing if there is none.
    /// </summary>
    string DescribeOrigin(ISkillCardDefinition card)
    {
        var rarity = card.GetRarityData();
        if (!card.IsHeroCard()) return TextPainter.Paint(_localization.GetTranslation(rarity.GetLocalizedName()), rarity.GetColor());
        if (_decks.GetHeroesUsingSkill(card) is not [var hero, ..]) return "";

        // Some heroes' colours are too dark for the dim.
        var color = hero.GetHeroCardColorSchemeDefinition().GetBackgroundColor();
        // Moves each channel 35 percent of the way to white, so 0.2 becomes 0.48.
        return TextPainter.Paint(_localization.GetTranslation(hero.GetNameKey()), Color.Lerp(color, Color.White, 0.35f));
    }

    void RefreshCardVisuals()
    {
        // Adds the costs of the levels passed: at level 3 those of 0, 1 and 2, at level 0 nothing.
        var spent = Enumerable.Range(0, CurrentLevel).Sum(Card.GetShardsRequiredForLevelUp);
        _totalCardsCheatText.Value = $"Cards used : {spent + Card.ShardsAmount}";

        var (strip, steps) = (_cardUpgradesStepScrollRect, StepLevels);
        strip.SetItemCount(steps.Count);
        foreach (var (index, level) in steps.Index())
        {
            var cell = strip.GetItem<SkillCardStepScrollItem>(index)!;
            // The first cell shows the card as it is. With milestones 4, 9 and 14 at level 5, the
            // steps are 4, 9, 14 and the cells show 5, 9, 14.
            cell.SetData(Card.CardDefinition, Math.Max(level, CurrentLevel), CurrentLevel);
            // Each pass has its own index, so a cell snaps to itself. The handler is added at each
            // refresh and counts on the cells being new.
            cell.Tapped += () => strip.SnapToIndexTween(index);
        }

        _currentStepIndex = 0;
        RefreshVisual();
    }

    void RefreshVisual()
    {
        var steps = StepLevels;
        var isAhead = _currentStepIndex != 0;
        var required = isAhead || Card.IsMaxLevel() ? 0 : Card.GetShardsRequiredForLevelUp(CurrentLevel);
        // At step 0 the list holds the last milestone, not the level, so CurrentLevel is used; the
        // index is capped in case the list has become shorter.
        var shownLevel = isAhead ? steps[Math.Min(_currentStepIndex, steps.Count - 1)] : CurrentLevel;

        HideBubbles();
        _levelSlider.SetValueForViewedStep(shownLevel, Card.IsMaxLevel(), Card.ShardsAmount, required);
        _levelFullRoot.SetActive(OffersUpgrade && Card.ShardsAmount > required);
        _futureLevelBG.SetActive(isAhead);

        _lockedParent.SetActive(isAhead || !_allowUpgrade);
        _lockedLevelText.SetKey("cardview.level", shownLevel + 1);
        // The deck builder can lock a card whose hero is already unlocked; then only the lock
        // shows, not this text.
        _heroMissingText.SetActive(!isAhead && !_permission.HasHero(Card, _panelData.ContextHeroId));

        var isMajor = StarsRequiredLevels.Contains(CurrentLevel + 1);
        _nextLevelParent.SetActive(OffersUpgrade);
        // Counted from 1 on screen: level 4 reads 5, and the next one 6.
        _nextLevelText.SetKey("upgrade.next", CurrentLevel + 2);
        _majorUpgradeIcon.SetActive(isMajor);
        _minorUpgradeIcon.SetActive(!isMajor);
        RefreshPurchaseInfos();
    }

    void RefreshDiscount()
    {
        // A step past the end yields 0, and the first step a milestone already passed; the current
        // level outweighs both.
        var viewedLevel = Math.Max(StepLevels.ElementAtOrDefault(_currentStepIndex), CurrentLevel);
        var (upgrades, stars) = (Card.CardDefinition.GetCardUpgrades(), Card.GetStarLevelForLevel(viewedLevel));
        _reductionVisual.SetActive(upgrades.GetModifierTypeValueAtLevel(CardModifierType.PriceFlatAdd, stars) != 0
            || upgrades.GetModifierTypeValueAtLevel(CardModifierType.PriceX100PercentAdd, stars) != 0);
    }
}

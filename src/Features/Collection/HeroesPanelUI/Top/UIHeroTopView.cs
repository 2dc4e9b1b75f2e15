/*
 * Presents one hero and keeps his texts, buttons and badges in step with the services. ShowHero
 * stores the hero and the callbacks, swaps the figure asynchronously and calls Follow, which ties
 * a HeroWatch, the stats and the notification buttons to him. Refresh rewrites the texts and
 * buttons; it also runs when the diamonds change, and is the callback given to the watch.
 * Disabling lets go of the watch, the stats and the events, and enabling takes them up again once
 * a hero has been shown.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The upper half of the heroes' tab: one hero, his stats, and the button that hires or levels him.</summary>
public sealed partial class UIHeroTopView : Component
{
    Text _heroNameText, _heroLevelText, _heroCountText, _heroTotalCardsText, _refundText;
    UIUnitDisplay _heroUnitDisplay;
    SceneObject _selectButton, _perksBadge;
    UISelectHeroPowerDisplay _powerDisplay;
    List<AUIHeroTopPanelNotification> _heroNotificationButtons = [];

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IDiamondsService _diamonds;
    IMainChapterService _chapters;
    IPlayerLevelService _levels;
    IPanelService _panels;
    /// <summary>
    /// Null until the first ShowHero, hence the tests in OnEnabled and OnDiamondsAmountChanged.
    /// </summary>
    IHeroServiceItem _heroServiceItem;
    Action<IHeroServiceItem>? _tryAction, _equipAction;
    Action? _upgradeAction;
    /// <summary>
    /// The latest hiding of a figure, shared by overlapping ShowHeroAsync calls while it runs.
    /// </summary>
    Task? _hidingHeroTask;
    HeroWatch? _watch;

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IDiamondsService diamonds, IMainChapterService chapters,
        IPlayerLevelService levels, IPanelService panels) =>
        (_heroes, _tokens, _diamonds, _chapters, _levels, _panels) = (heroes, tokens, diamonds, chapters, levels, panels);

    public void ShowHero(IHeroServiceItem hero, Action<IHeroServiceItem> tryAction, Action<IHeroServiceItem> equipAction,
        Action upgradeAction)
    {
        (_tryAction, _equipAction, _upgradeAction) = (tryAction, equipAction, upgradeAction);
        // Showing the same hero again leaves his figure alone, but still takes the new callbacks
        // and refreshes the rest.
        if (hero != _heroServiceItem)
        {
            // Must be set before ShowHeroAsync starts, which compares its own hero with this field
            // after waiting.
            _heroServiceItem = hero;
            _blurEffect.Stop();
            ShowHeroAsync(hero).LogFailure("An exception occured while showing hero: ");
        }

        Follow();
        StatGlimpse();
    }

    protected override void OnEnabled()
    {
        _diamonds.OnAmountChanged += OnDiamondsAmountChanged;
        _uiScrollResponsiveTopMenu.OnMidThresholdReached += HideAndShowStats;
        if (_heroServiceItem != null) Follow();
    }

    protected override void OnDisabled()
    {
        _diamonds.OnAmountChanged -= OnDiamondsAmountChanged;
        _uiScrollResponsiveTopMenu.OnMidThresholdReached -= HideAndShowStats;
        _watch?.Dispose();
        // Also works before any hero was shown: there are no own providers then, and removing an
        // absent handler does nothing.
        ReleaseStats();
    }

    // Whoever flips through the heroes waits for one of them to leave, and then sees only the last that he asked for.
    async Task ShowHeroAsync(IHeroServiceItem hero)
    {
        var replacesAnother = _heroUnitDisplay.IsUnitDisplayed;
        // With A on screen, asking for B and then C during the hiding makes both calls await one
        // task. B's call then finds C in _heroServiceItem and returns, so that C alone is
        // displayed.
        if (replacesAnother) await (_hidingHeroTask is { IsCompleted: false } ? _hidingHeroTask : _hidingHeroTask = HideHeroAsync());
        if (hero != _heroServiceItem || Object.IsDestroyed) return;

        // Awaited only at the end, so that the unlock animation is requested without waiting for
        // the display to complete.
        var showing = _heroUnitDisplay.DisplayUnitAsync(hero.GetDefinition());
        if (replacesAnother) _heroUnitDisplay.PlayUnlockAnimation();
        await showing;
    }

    Task HideHeroAsync() => _heroUnitDisplay.HideAsync();

    void Follow()
    {
        // ShowHero comes here for an unchanged hero too, so the old watch must go before a new one
        // replaces it.
        _watch?.Dispose();
        _watch = new HeroWatch([_heroServiceItem], _heroes, _tokens, Refresh);
        FollowStats();
        foreach (var badge in _heroNotificationButtons) badge.SetHeroServiceItem(_heroServiceItem);
        Refresh();
    }

    void OnDiamondsAmountChanged(long change)
    {
        if (_heroServiceItem != null) Refresh();
    }

    void Refresh()
    {
        var hero = _heroServiceItem;
        _heroNameText.Key = hero.GetDefinition().GetNameKey();
        UpdateHeroCount();
        UpdateHeroTotalCardsText();
        _selectButton.SetActive(hero.IsUnlocked() && hero.GetDefinitionId() != _chapters.GetEquippedHeroId());
        _perksBadge.SetActive(!hero.UsesDeckBuilder(_config) && hero.GetPerks().Any(perk => perk.CanBeLearnedNow()));
        UpdateHeroLevelText(hero);
        UpdateUpgradeOrPurchaseButton();
        RefreshOffersAndStickers();
    }

    void UpdateHeroCount() => _heroCountText.SetKey("heroes.count", _heroes.UnlockedHeroesCount, _heroes.HeroesCount);
    void UpdateHeroTotalCardsText() => _heroTotalCardsText.Value = NumberFormatter.FormatCompared(_heroServiceItem.GetHeroCardsAmount());

    void UpdateHeroLevelText(IHeroServiceItem hero)
    {
        // For a locked hero, skips as many levels as have had their rewards opened and takes the
        // first remaining one that rewards this very hero. Null for an unlocked hero, or when no
        // remaining level brings him; the plain level is shown then and the refund text is hidden.
        var chest = hero.IsUnlocked() ? null : _levels.GetAllLevel().Skip(_levels.GetOpenedRewards()).FirstOrDefault(level =>
            level.Rewards.OfType<ISpecificHeroRewardDefinition>().Any(reward => reward.HeroId == hero.GetDefinitionId()));
        _refundText.Object.SetActive(chest != null);
        if (chest == null)
        {
            _heroLevelText.SetKey("heroes.level", hero.GetLevel());
            return;
        }

        // Both texts count one higher than the stored level: 4 is shown as 5.
        _heroLevelText.SetKey("heroes.comesAt", chest.Level + 1);
        _refundText.SetKey("heroes.refund", chest.Level + 1);
    }

    void BUTTON_OnTryClick() => _tryAction?.Invoke(_heroServiceItem);

    void BUTTON_OnSelectClick()
    {
        _equipAction?.Invoke(_heroServiceItem);
        _heroUnitDisplay.PlayAttackAnimation();
        // Comes after the equip callback, so that the select button is judged by the equipped hero
        // as the callback left him.
        Refresh();
    }

    void BUTTON_OnMoreInfoClick() => _panels.Open<UIHeroBackstoryPanel>(new UIHeroBackstoryPanelData(_heroServiceItem.GetDefinition()));
}

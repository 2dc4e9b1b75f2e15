/*
 * Shows the power, the list of levels and the chest that can be opened next. OnShowStart clears an
 * unfinished growth, refreshes the list and the top, offers the lesson its routine and starts the
 * growth animation. A change in opened rewards refreshes the top again until the panel hides.
 * _rewardPanelOpened is set while a card pack is open: it blocks a second chest, and the lesson
 * waits on it.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The power that blue stars give, every level with its chest and features, and the way to open the chests that wait.</summary>
public sealed partial class UIPlayerPowerPanel : UIPanel, IUIPlayerPowerPanel
{
    const int LevelsSearchedForAFeature = 19;

    RecycledList _list;
    Template _scrollItem, _firstItem;
    SceneObject _chestAvailableParent, _statsInfosButton, _profileButton, _nextFeatureTransform;
    Button _chestCollectButton;
    Image _nextFeatureIcon;
    Text _powerTextTitle, _heroPowerNumber, _noChestText, _nextFeatureText;
    StringWithTranslation _powerTitleControlLoc, _powerTitleImprovementLoc;

    IBlueStarsService _blueStars;
    IPlayerLevelService _levels;
    IBlueStarsPowerService _power;
    IInstantiator _instantiator;
    GameConfig _gameConfig;
    UIPlayerPowerPanelScroller _scroller;
    /// <summary>
    /// Null when none of the levels searched brings a feature; the hint then stays hidden.
    /// </summary>
    int? _nextFeatureLevel;
    bool _rewardPanelOpened;

    /// <summary>
    /// Level 0 has no chest, hence the minimum of 1. At level 1 a chest waits with 0 or 1 rewards
    /// opened, but not with 2.
    /// </summary>
    bool HasChest => _levels.GetPlayerLevel() >= Math.Max(_levels.GetOpenedRewards(), 1);
    /// <summary>
    /// A power of 1.25 shows as 1.25 with the improvements and as 125 without them.
    /// </summary>
    float VisualNumberMultiplier => _gameConfig.BSPanelConfig.EnableImprovements ? 1 : 100;

    void Construct(IBlueStarsService blueStars, IPlayerLevelService levels, IBlueStarsPowerService power, IInstantiator instantiator,
        GameConfig gameConfig) =>
        (_blueStars, _levels, _power, _instantiator, _gameConfig) = (blueStars, levels, power, instantiator, gameConfig);

    public override void OnShowStart()
    {
        var isImproved = _gameConfig.BSPanelConfig.EnableImprovements;
        _statsInfosButton.SetActive(isImproved);
        _profileButton.SetActive(_panelService.CanOpen<IPlayerProfilePanel>());
        _powerTextTitle.Key = (isImproved ? _powerTitleImprovementLoc : _powerTitleControlLoc).Key;
        // Built on the first showing and kept for later ones.
        _scroller ??= new UIPlayerPowerPanelScroller(_list, _scrollItem, _firstItem, _instantiator, BUTTON_Chest);
        EndTheGrowth();
        RefreshScroll();
        RefreshTop();

        // The panel can be shown again without having been hidden, so the handler is removed first
        // to keep it subscribed just once. Removing one that is not there does nothing.
        _levels.OnRewardsOpenedChanged -= RefreshTop;
        _levels.OnRewardsOpenedChanged += RefreshTop;
        _levels.SetHasShownOnboarding(true);
        _lesson?.SetDelegate(onComplete => StartRoutine(HighlightCollectButton(onComplete)));
        // Comes last, as it needs the scroller in place and overwrites the number that RefreshTop
        // has written.
        StartRoutine(PlayPowerGrowAnim());
    }

    protected override void OnHideStart()
    {
        _levels.OnRewardsOpenedChanged -= RefreshTop;
        // Takes the routine back, so that the lesson cannot start it on a hidden panel.
        _lesson?.SetDelegate(null);
    }

    protected override void OnDestroyed()
    {
        _levels.OnRewardsOpenedChanged -= RefreshTop;
        base.OnDestroyed();
    }

    protected override void OnUpdate() => _nextFeatureTransform.SetActive(_nextFeatureLevel is { } level && _scroller.IsAboveView(level));

    void RefreshScroll()
    {
        _scroller.UpdateItems(_levels.GetAllLevel());
        _scroller.SetScrollPositionToIndexImmediate(_levels.GetPlayerLevel());
        // Begins after the current level: at level 5 it searches levels 6 to 24.
        var next = _levels.GetAllLevel().Skip(_levels.GetPlayerLevel() + 1).Take(LevelsSearchedForAFeature)
            .FirstOrDefault(level => level.Features.Count > 0);
        // Set before the return, so that a level found earlier does not keep the hint alive.
        _nextFeatureLevel = next?.Level;
        if (next == null) return;

        _nextFeatureIcon.Sprite = next.Features[0].FeatureIcon;
        _nextFeatureText.SetKey("power.level", next.Level + 1);
    }

    void RefreshTop()
    {
        _chestAvailableParent.SetActive(HasChest);
        _noChestText.Object.SetActive(!HasChest);
        if (_levels.IsMaxLevel()) _noChestText.SetKey("playerLevel.highest");
        else _noChestText.SetKey("playerLevel.missing", _levels.GetMissingStarsForNextLevel());
        _heroPowerNumber.Value = FormatMainNumber(_power.GetCurrentPowerMultiply());
        _cheatInput.Value = $"{_blueStars.GetAmount()}";
    }

    void BUTTON_Chest()
    {
        if (!IsOpened() || _rewardPanelOpened || !HasChest) return;

        // Set before the pack opens, so that another click meanwhile is turned away; the pack's
        // callback clears it.
        _rewardPanelOpened = true;
        var chest = _levels.Config.LevelUpPackVisual.GetDefinitionId();
        _panelService.Open<ICardPackOpenPanel>(
            new CardPackOpenPanelData("RewardPack_BlueStar", [chest], _levels.OpenNextReward(), () => _rewardPanelOpened = false));
    }

    void BUTTON_NextFeature()
    {
        if (_nextFeatureLevel is { } level) _scroller.ScrollToLevel(level, glide: true);
    }

    void BUTTON_OpenPlayerProfilePanel()
    {
        if (IsOpened()) _panelService.Open<IPlayerProfilePanel>();
    }

    void BUTTON_Infos()
    {
        if (IsOpened()) _panelService.Open<IUIPlayerPowerStatsPanel>();
    }
}

/*
 * Shows what a guild's level gives and its achievements, and for the player's own guild also
 * handles claims and the level-up popup. OnShowStart chooses the provider the grid reads from,
 * ties the grid to the hall's collapsible header and subscribes to the services; OnHideStart
 * undoes those subscriptions on the same objects. Achievement data reaches the grid through
 * OnAchievementsChanged, whether the provider raises it or a fetch answers with it. Levels are
 * reread through CurrentLevel at each change, so nothing here stores one.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The hall's first tab: what the guild's level gives, and its achievements.</summary>
public sealed class UIGuildHallHomePanel : UIPanel<UIGuildHallHomePanelData>, IUIGuildHallHomePanel
{
    Box _achievementGridRoot;
    Transform _subheader;
    UIGuildHallAchievementGrid _achievementGrid;
    UIGuildHallPerksDisplay _perksDisplay;
    ScrollRectDragForwarder _dragForwarder;
    UIListNotice _notice;

    /// <summary>How far the grid and its heading move up while the perks hide their names.</summary>
    float _compactGridOffset = 40;

    Transform _questionIconPivot;
    float _questionIconBubbleWidth = 500;

    IGuildAchievementService _achievementService;
    IGuildAchievementReadService _achievementReadService;
    IGuildPanelHandler _guildPanelHandler;
    IGuildPerksService _perksService;
    ILocalizationService _localizationService;
    IRewardsService _rewardsService;
    IGuildProgressionService _progressionService;
    IBubblePopupsService _bubblePopupsService;
    IGuildErrorsService _errorsService;

    /// <summary>
    /// One of the two achievement services, chosen in OnShowStart. The grid, the popup and the
    /// change subscription use it, while claims go straight to _achievementService.
    /// </summary>
    IGuildAchievementDataProvider _activeProvider;
    float _gridTop;
    /// <summary>
    /// Two separate locks: the first holds from a claim until its answer, the second from opening
    /// the level-up popup until that popup calls back.
    /// </summary>
    bool _isClaiming, _isCelebrating;

    /// <summary>Until another guild's experience has been asked for, its record has it.</summary>
    int CurrentLevel => Math.Max(_progressionService.GetCurrentLevel(),
        _panelData.OtherGuildMode ? _progressionService.GetLevelForXp(_panelData.Guild.GetDetails().GetScore()) : 0);

    void Initialize(IGuildAchievementService achievementService, IGuildAchievementReadService achievementReadService,
        IGuildPanelHandler guildPanelHandler, IGuildPerksService perksService, ILocalizationService localizationService,
        IRewardsService rewardsService, IGuildProgressionService progressionService, IBubblePopupsService bubblePopupsService,
        IGuildErrorsService errorsService)
    {
        (_achievementService, _achievementReadService) = (achievementService, achievementReadService);
        _guildPanelHandler = guildPanelHandler;
        (_perksService, _localizationService, _rewardsService) = (perksService, localizationService, rewardsService);
        (_progressionService, _bubblePopupsService, _errorsService) = (progressionService, bubblePopupsService, errorsService);
    }

    /// <summary>
    /// Reads the top margin before anything has shifted it. Every later shift is reckoned from this
    /// figure, so repeated header movements don't add up.
    /// </summary>
    public override void OnPanelCreated() => _gridTop = _achievementGridRoot.Margin.Top;

    /// <summary>
    /// The grid is initialized first, because the header, the drag forwarder and the refreshes
    /// below all use it.
    /// </summary>
    public override void OnShowStart()
    {
        var isOther = _panelData.OtherGuildMode;
        _activeProvider = isOther ? _achievementReadService : _achievementService;
        _achievementGrid.Initialize(OnAchievementTileClicked, _activeProvider, isReadOnly: isOther);
        _dragForwarder.SetTarget(_achievementGrid.ScrollView);
        _panelData.CollapsibleHeader.SetActiveScrollRect(_achievementGrid.ScrollView);
        _panelData.CollapsibleHeader.OnCompactProgressChanged += OnCompactProgressChanged;
        _activeProvider.OnAchievementsChanged += OnAchievementsChanged;

        _perksDisplay.Setup(_perksService, CurrentLevel);
        _perksService.OnActivePerksChanged += RefreshPerks;
        _progressionService.OnGuildXpChanged += OnGuildXpChanged;

        // The player's own achievements are drawn at once from what the service already holds, and
        // the loading notice appears only if that leaves no tiles. Another guild's are not drawn
        // until its provider reports them.
        if (!isOther) OnAchievementsChanged();
        if (!_achievementGrid.HasTiles) _notice.ShowLoading();
        if (isOther) _achievementReadService.Fetch(_panelData.Guild.GetID(), OnAchievementsChanged, OnFetchFailed);
        else _achievementService.Fetch(OnAchievementsChanged, OnFetchFailed);
    }

    protected override void OnShowEnd() => TryShowGuildLevelUpPopup();

    protected override void OnHideStart()
    {
        // Progress 0 brings the grid, the heading and the perks back to their full layout, so the
        // next show doesn't start from a shifted one.
        OnCompactProgressChanged(0);
        _panelData.CollapsibleHeader.OnCompactProgressChanged -= OnCompactProgressChanged;
        // This works only because _activeProvider is still the one OnShowStart subscribed to;
        // reassigning it while the panel is shown would leave the old handler attached.
        _activeProvider.OnAchievementsChanged -= OnAchievementsChanged;
        _perksService.OnActivePerksChanged -= RefreshPerks;
        _progressionService.OnGuildXpChanged -= OnGuildXpChanged;
        _perksDisplay.Cleanup();
    }

    /// <summary>
    /// Progress runs from 0, the full layout, to 1, the compact one. With an offset of 40, progress
    /// 0.5 gives a shift of 20: the grid's top margin becomes _gridTop - 20 and the heading sits at
    /// -20.
    /// </summary>
    void OnCompactProgressChanged(float progress)
    {
        var shift = _compactGridOffset * progress;
        _perksDisplay.SetCompactProgress(progress);
        _achievementGridRoot.Margin = _achievementGridRoot.Margin with { Top = _gridTop - shift };
        _subheader.LocalPosition = new(0, -shift);
    }

    void OnAchievementsChanged()
    {
        // Hiding the panel doesn't cancel a fetch, so the answer may come after the panel has been
        // destroyed.
        if (IsDestroyed) return;
        _achievementGrid.RefreshData();
        if (_achievementGrid.HasTiles) _notice.Hide();
    }

    void OnFetchFailed()
    {
        // A failed fetch leaves tiles that are already there alone; only an empty grid gets the
        // notice.
        if (!IsDestroyed && !_achievementGrid.HasTiles) _notice.ShowCutOff();
    }

    void RefreshPerks() => _perksDisplay.SetGuildLevel(CurrentLevel);

    /// <summary>
    /// The experience passed in is not used: the event only says that something changed, and
    /// CurrentLevel is read anew.
    /// </summary>
    void OnGuildXpChanged(long xp)
    {
        RefreshPerks();

        // It comes up by itself only where nothing else is being looked at.
        if (_panelService.IsTopPanelOfType(GetType())) TryShowGuildLevelUpPopup();
    }

    /// <summary>
    /// Called when the panel has finished showing and again when experience changes. It does
    /// nothing for another guild, while a popup is still up, or when no level-up is unseen. Several
    /// levels share one popup: with 3 seen and 5 reached, the popup gets 3 and 5, and the perks
    /// upgraded between them are highlighted afterwards.
    /// </summary>
    void TryShowGuildLevelUpPopup()
    {
        if (_panelData.OtherGuildMode || _isCelebrating || !_progressionService.HasUnseenGuildLevelUp(out var seen)) return;
        // Set before the popup opens, so that experience arriving meanwhile can't open a second
        // one.
        _isCelebrating = true;
        var level = _progressionService.GetCurrentLevel();
        _guildPanelHandler.OpenGuildLevelUpPanel(new GuildLevelUpPanelData(seen, level, () =>
        {
            _isCelebrating = false;
            // The level is marked as seen even if this panel is gone by then; only the highlight
            // needs it alive.
            _progressionService.MarkCurrentGuildLevelAsSeen();
            if (!IsDestroyed) _perksDisplay.HighlightUpgradedPerks(seen, level);
        })).LogFailure();
    }

    /// <summary>
    /// Joins two sources by id: info holds the tiers reached, entry the definition that supplies
    /// the icon. A missing info is null, while a missing entry is told by an id that doesn't match.
    /// Without both, the popup can't be filled.
    /// </summary>
    void OnAchievementTileClicked(string achievementId)
    {
        var info = _activeProvider.GetAchievements().FirstOrDefault(each => each.AchievementId == achievementId);
        var entry = _activeProvider.GetAllAchievements().FirstOrDefault(each => each.AchievementId == achievementId);
        if (info == null || entry.AchievementId != achievementId)
        {
            World.Log.Warning($"[UIGuildHallHomePanel] No achievement data for id '{achievementId}'.");
            return;
        }

        var icon = entry.ResolveIconPrefab(GuildAchievementUiHelper.GetIconTierIndex(info.Tiers));
        // Server configs may not be loaded yet, in which case the popup gets null for them.
        // Another guild's popup gets null in place of the claim action, so ClaimAchievementTier is
        // reached only from the player's own guild.
        _guildPanelHandler.OpenGuildHallAchievementPopup(new UIGuildHallAchievementPopupData(achievementId, info,
            _activeProvider.GetServerConfigs()?.GetValueOrDefault(achievementId), entry, icon,
            _panelData.OtherGuildMode ? null : tier => ClaimAchievementTier(achievementId, tier))).LogFailure();
    }

    /// <summary>
    /// Lets one claim run at a time, whatever the achievement or tier. Both callbacks release the
    /// lock, so a failed claim can be tried again.
    /// </summary>
    void ClaimAchievementTier(string achievementId, int tierIndex)
    {
        if (_isClaiming) return;
        _isClaiming = true;
        _achievementService.ClaimTier(achievementId, tierIndex, () =>
        {
            _isClaiming = false;
            ShowClaimedRewards(achievementId, tierIndex);
        }, () =>
        {
            _isClaiming = false;
            World.Log.Warning($"[UIGuildHallHomePanel] ClaimTier failed for achievement '{achievementId}', tier {tierIndex}.");
            _errorsService.DisplayClaimFailure();
        });
    }

    // By now the thresholds and rewards have been loaded, if they weren't before.
    void ShowClaimedRewards(string achievementId, int tierIndex)
    {
        var config = _achievementService.GetServerConfigs()?.GetValueOrDefault(achievementId);
        // A tier whose coin reward is null or 0 opens no reward screen, though its claim has gone
        // through.
        if (config.TierAt(tierIndex)?.CoinReward is > 0 and var tokens)
            _rewardsService.OpenReward(_rewardsService.CreateGuildTokensReward((int)tokens), EAnalyticsPlacementType.guild_effort);
    }

    void BUTTON_OnQuestionIconClick() => _bubblePopupsService.ShowBlackTextDownBubble(
        _localizationService.GetTranslation("guild.hall.achievements.info"), _questionIconPivot.Position,
        overrideWidth: _questionIconBubbleWidth);
}

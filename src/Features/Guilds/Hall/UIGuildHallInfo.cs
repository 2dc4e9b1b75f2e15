/*
 * Fills the hall's header with a guild's name, level, experience, members and joining terms, and
 * decides which of its buttons show. Setup has to come first, since it supplies the guild and the
 * callbacks the other methods call; Cleanup ends its subscription and any count under way. Changes
 * lead to Refresh, which rereads the guild and the services but leaves the experience bar alone
 * while it is frozen. A counted gain goes from FreezeXpDisplay through AnimateXpGain to
 * UnfreezeXpDisplay, which returns the bar to the live figure.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>
/// What the hall's header tells of a guild. Its experience can be frozen while new experience is on its way, and then counts up.
/// </summary>
public sealed class UIGuildHallInfo : Component
{
    UIGuildAvatar _guildLogo;
    Text _nameText, _levelText, _xpWeeklyText, _descriptionText;
    Text _membersValueText, _totalLevelValueText, _minLevelValueText, _entryValueText;
    UIProgressBar _xpProgressBar;
    Image _entryIcon;
    UIButton _joinButton, _editButton;
    Button _bannerButton;
    Transform _totalPowerInfoPivot, _minPowerInfoPivot;

    IGuildProgressionService _progressionService;
    IGuildProgressionConfig _progressionConfig;
    IGuildService _guildService;
    IBubblePopupsService _bubblePopupsService;
    ILocalizationService _localizationService;

    ITolvatGuild _guild;
    IPlayerGuildHandler? _playerGuildHandler;
    bool _otherGuildMode, _canJoin;
    EGuildHallTab _currentTab;
    Action _onInfoClicked, _onJoinClicked, _onEditClicked;
    Action<bool> _onExtendedHeightChanged;
    bool _isXpDisplayFrozen;
    /// <summary>
    /// Has meaning only while _isXpDisplayFrozen is set; AnimateXpGain starts counting from it.
    /// </summary>
    long _frozenTotalXp;

    public Transform XpProgressBarTransform => _xpProgressBar.Transform;

    /// <summary>
    /// False without a handler, so the banner responds only to a leader or co-leader.
    /// </summary>
    bool CanEdit => _playerGuildHandler is { } player && (player.PlayerIsLeader() || player.PlayerIsCoLeader());

    /// <summary>Until another guild's experience has been asked for, its record has it.</summary>
    long CurrentXp => Math.Max(_progressionService.GetCurrentXp(), _otherGuildMode ? _guild.GetDetails().GetScore() : 0);

    void Construct(IGuildProgressionService progressionService, IGuildProgressionConfig progressionConfig, IGuildService guildService,
        IBubblePopupsService bubblePopupsService, ILocalizationService localizationService)
    {
        (_progressionService, _progressionConfig, _guildService) = (progressionService, progressionConfig, guildService);
        (_bubblePopupsService, _localizationService) = (bubblePopupsService, localizationService);
    }

    /// <summary>
    /// Clears _canJoin, so an offer to join made for an earlier guild isn't carried over. A caller
    /// that wants the join button has to call SetJoinButtonConfig after this.
    /// </summary>
    public void Setup(ITolvatGuild guild, bool otherGuildMode, IPlayerGuildHandler? playerGuildHandler, Action onInfoClicked,
        Action onJoinClicked, Action onEditClicked, Action<bool> onExtendedHeightChanged)
    {
        (_guild, _otherGuildMode, _playerGuildHandler, _canJoin) = (guild, otherGuildMode, playerGuildHandler, false);
        (_onInfoClicked, _onJoinClicked, _onEditClicked) = (onInfoClicked, onJoinClicked, onEditClicked);
        // Has to be set before Refresh, which ends by calling it.
        _onExtendedHeightChanged = onExtendedHeightChanged;
        _progressionService.OnGuildXpChanged += OnXpChanged;
        Refresh();
    }

    public void Cleanup()
    {
        _progressionService.OnGuildXpChanged -= OnXpChanged;
        // Stops a running count, and the flag below is cleared so that the next Setup draws the
        // bar again.
        World.Tweens.Kill(this);
        _isXpDisplayFrozen = false;
    }

    /// <summary>
    /// Replaces only the guild and the handler; the mode, the join offer and the callbacks stay as
    /// Setup or later calls left them.
    /// </summary>
    public void RefreshFromGuild(ITolvatGuild guild, IPlayerGuildHandler? playerGuildHandler)
    {
        (_guild, _playerGuildHandler) = (guild, playerGuildHandler);
        Refresh();
    }

    public void SetActiveTab(EGuildHallTab tab)
    {
        _currentTab = tab;
        ApplyTabDependentVisibility();
    }

    /// <summary>
    /// With canJoin false, the label and isWithdrawal are ignored and the button keeps its former
    /// text and style.
    /// </summary>
    public void SetJoinButtonConfig(bool canJoin, string label = "", bool isWithdrawal = false)
    {
        _canJoin = canJoin;
        if (canJoin) (_joinButton.Text, _joinButton.Style) = (label, isWithdrawal ? ButtonStyle.Danger : ButtonStyle.Primary);
        ApplyTabDependentVisibility();
    }

    /// <summary>What is earned from now on shows only with the next count.</summary>
    public void FreezeXpDisplay()
    {
        // Stops a count that is still running. The figure frozen is the present total, not the one
        // the bar had reached: a count from 100 to 300 stopped halfway freezes 300.
        World.Tweens.Kill(this);
        (_isXpDisplayFrozen, _frozenTotalXp) = (true, CurrentXp);
    }

    /// <summary>
    /// Also runs when a count completes. Without a freeze it only stops tweens, so calling it twice
    /// does no harm.
    /// </summary>
    public void UnfreezeXpDisplay()
    {
        World.Tweens.Kill(this);
        if (!_isXpDisplayFrozen) return;
        // Cleared before Refresh, which would otherwise skip the bar.
        _isXpDisplayFrozen = false;
        Refresh();
    }

    /// <summary>Counts from what was frozen to what there is now, through new levels if need be.</summary>
    public void AnimateXpGain(float startDelay, float fillDuration)
    {
        // Without a freeze there is no figure to start from, so the bar stays as it is.
        if (!_isXpDisplayFrozen) return;
        var (from, to) = (_frozenTotalXp, CurrentXp);
        // With no time to fill or nothing gained there is nothing to count, and the bar goes
        // straight to the live figure.
        if (fillDuration <= 0 || from >= to)
        {
            UnfreezeXpDisplay();
            return;
        }

        World.Tweens.Kill(this);
        // Each step turns a share into a total and draws it as if it were the real one, so levels
        // passed on the way appear in turn. From 100 to 300, a share of 0.5 draws 200. The freeze
        // holds throughout, which keeps Refresh from overwriting the count. The goal is fixed at
        // the start; experience earned meanwhile appears when UnfreezeXpDisplay runs at the end.
        World.Tweens.Over(fillDuration, share => ApplyXpDisplayFromTotalXp(from + (long)(share * (to - from))))
            .After(Math.Max(0, startDelay)).Eased(Ease.EaseOutCubic).InRealTime().BoundTo(this).OnComplete(UnfreezeXpDisplay);
    }

    void OnXpChanged(long xp) => Refresh();

    /// <summary>
    /// Redraws everything from the present guild, so it can be called after any change. A blank
    /// description gets a standard text, and a joining policy that is neither closed nor by request
    /// is shown as open.
    /// </summary>
    void Refresh()
    {
        var details = _guild.GetDetails();
        var info = details.GetGuildInfo();
        var settings = details.GetJoiningSettings();
        _guildLogo.Refresh(info, _guildService);
        _nameText.Value = info.GetName();
        // A frozen bar keeps its figure, while the weekly experience below is updated all the
        // same.
        if (!_isXpDisplayFrozen) ApplyXpDisplayFromTotalXp(CurrentXp);
        _xpWeeklyText.SetKey("guild.hall.xpWeekly", NumberFormatter.Format(_progressionService.GetWeeklyXp()));
        if (string.IsNullOrWhiteSpace(info.GetDescription())) _descriptionText.SetKey("guild.hall.noDescription");
        else _descriptionText.Value = info.GetDescription();
        _membersValueText.SetKey("guild.count", details.GetMembersCount(), info.GetCapacity());
        _totalLevelValueText.Value = NumberFormatter.Format(_guild.GetMembers().Sum(member => member.GetProgress().GetLevel()));
        _minLevelValueText.Value = NumberFormatter.Format(settings.GetRequirements().GetMinLevel());
        (_entryIcon.Sprite, _entryValueText.Key) = settings.GetJoiningPolicy() switch
        {
            BackendHttp.GuildJoiningPolicy.CLOSED => ("guild-entry-closed", "guild.entry.closed"),
            BackendHttp.GuildJoiningPolicy.JOIN_REQUEST_ONLY => ("guild-entry-request", "guild.entry.request"),
            _ => ("guild-entry-open", "guild.entry.open"),
        };
        _bannerButton.Interactable = CanEdit;
        ApplyTabDependentVisibility();
    }

    /// <summary>
    /// Both buttons and the header's height come from one computation, so they have to be applied
    /// together whenever the tab, the guild, the handler or the join offer changes.
    /// </summary>
    void ApplyTabDependentVisibility()
    {
        var visible = GuildHallButtonVisibility.Compute(_currentTab, _otherGuildMode, CanEdit, _canJoin, _playerGuildHandler != null);
        _joinButton.Object.SetActive(visible.ShowJoin);
        _editButton.Object.SetActive(visible.ShowEdit);
        _onExtendedHeightChanged(visible.ExtendedHeight);
    }

    /// <summary>
    /// Turns a total into a level and the progress within it. If a level begins at 1,000 and needs
    /// 500 more, a total of 1,200 shows 200 of 500.
    /// </summary>
    void ApplyXpDisplayFromTotalXp(long totalXp)
    {
        var level = _progressionConfig.GetLevelForXp(totalXp);
        var required = _progressionConfig.GetRequiredXpForLevel(level);
        _levelText.SetKey("guild.level", level);
        // Zero required experience means there is no further level to fill towards, so the bar is
        // shown full and no progress is worked out.
        if (required == 0)
        {
            _xpProgressBar.SetFullBar();
            _xpProgressBar.SetKey("guild.hall.max");
            return;
        }

        var gained = totalXp - _progressionConfig.GetXpForLevel(level);
        _xpProgressBar.SetProgress(gained, required);
        _xpProgressBar.SetKey("guild.count", NumberFormatter.FormatCompared(gained, truncate: true),
            NumberFormatter.FormatCompared(required));
    }

    void BUTTON_OnInfoClick() => _onInfoClicked();
    void BUTTON_OnJoinClick() => _onJoinClicked();
    void BUTTON_OnEditClick() => _onEditClicked();
    /// <summary>
    /// Leads to the same editing as the edit button; Refresh makes the banner respond only when
    /// CanEdit holds.
    /// </summary>
    void BUTTON_OnBannerClick() => _onEditClicked();
    void BUTTON_OnTotalPowerInfoClick() => Explain("guild.hall.totalLevel.info", _totalPowerInfoPivot);
    void BUTTON_OnMinPowerInfoClick() => Explain("guild.hall.minLevel.info", _minPowerInfoPivot);

    void Explain(string key, Transform pivot) =>
        _bubblePopupsService.ShowBlackTextDownBubble(_localizationService.GetTranslation(key), pivot.Position);
}

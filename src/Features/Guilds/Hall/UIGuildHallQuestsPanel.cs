/*
 * Shows the guild's quests while it is open and lets the player claim them one at a time. Events
 * from the quest service lead to RefreshQuestUi, which replaces _quests and has the list call Fill
 * for its rows. A claim freezes the hall's experience display before the request goes out. Success
 * shows the rewards, whose callback starts the flyover in the hall; failure unfreezes the display
 * and reports the error.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>The week's quests. What one pays is shown first, and then flies into the guild's bar.</summary>
public sealed class UIGuildHallQuestsPanel : UIPanel<UIGuildHallQuestsPanelData>, IUIGuildHallQuestsPanel
{
    RecycledList _list;
    Template _questItemPrefab;
    UITimerDisplay _timerDisplay;
    UIListNotice _emptyState;
    SceneObject _debugRoot;

    IInstantiator _instantiator;
    IGuildQuestService _guildQuestService;
    IGuildQuestConfig _guildQuestConfig;
    IGuildService _guildService;
    IGuildErrorsService _errorsService;
    IRewardsService _rewardsService;
    ICheatsService? _cheatsService;

    readonly UIListSpawnAnimationCoordinator _spawnCoordinator = new();
    List<GuildQuestInfo> _quests = [];
    bool _isClaiming, _playSpawnAnimationOnNextRefresh;

    UIGuildHallPanel? Hall => Object.GetComponentInParent<UIGuildHallPanel>();

    void Initialize(IInstantiator instantiator, IGuildQuestService guildQuestService, IGuildQuestConfig guildQuestConfig,
        IGuildService guildService, IGuildErrorsService errorsService, IRewardsService rewardsService, ICheatsService? cheatsService = null)
    {
        (_instantiator, _guildQuestService, _guildQuestConfig) = (instantiator, guildQuestService, guildQuestConfig);
        (_guildService, _errorsService, _rewardsService, _cheatsService) = (guildService, errorsService, rewardsService, cheatsService);
    }

    public override void OnPanelCreated() => _timerDisplay.OnExpired += () => _guildQuestService.Fetch();

    public override void OnShowStart()
    {
        // The flag outlives an empty refresh, so if no quests are known yet, the animation waits
        // for the first refresh that has some.
        _playSpawnAnimationOnNextRefresh = true;
        _guildQuestService.OnQuestsChanged += RefreshQuestUi;
        _guildService.OnGuildChanged += OnGuildChanged;
        _debugRoot.SetActive(_cheatsService is { CheatButtonsEnabled: true });
        RefreshQuestUi();
        // Replaces the empty notice that the refresh has just set, because an answer is still
        // awaited. It comes before the fetch, so that an immediate answer is not covered by the
        // loading notice.
        if (_quests.Count == 0) _emptyState.ShowLoading();
        FetchQuests();
    }

    protected override void OnHideStart()
    {
        // Undoes the subscriptions of OnShowStart; without this, showing the panel again would
        // make each event run its handler twice.
        _guildQuestService.OnQuestsChanged -= RefreshQuestUi;
        _guildService.OnGuildChanged -= OnGuildChanged;
    }

    public static bool IsBonusQuest(GuildQuestInfo quest) => quest.Requirement == GuildTriggerType.CollectBattlePassReward;

    void FetchQuests() => _guildQuestService.Fetch(onFailure: OnQuestFetchFailed);

    void OnQuestFetchFailed()
    {
        // The answer can arrive after the panel is gone, and its widgets must not be touched then.
        if (IsDestroyed) return;
        World.Log.Info("[UIGuildHallQuestsPanel] Guild quest fetch failed; showing last known UI state.");
        RefreshQuestUi();
        if (_quests.Count == 0) _emptyState.ShowCutOff();
    }

    void OnGuildChanged()
    {
        // Without a guild there is nothing to show, so the panel closes; otherwise the panel data
        // is pointed at the guild the service holds now.
        if (!_guildService.HasGuild()) Close();
        else if (_guildService.GetPlayerGuildHandler() is { } player) _panelData.Guild = player.GetGuild();
    }

    void RefreshQuestUi()
    {
        ApplyTimerDisplay();
        // A disabled event counts as having no quests, even if the service still returns some.
        _quests = _guildQuestService.GetEventStatus() == GuildQuestEventStatus.Disabled ? [] : Ordered(_guildQuestService.GetQuests());
        if (_quests.Count == 0) _emptyState.ShowEmpty("guild.quests.empty");
        else _emptyState.Hide();

        if (_playSpawnAnimationOnNextRefresh && _quests.Count > 0)
        {
            // Cleared once used, so later refreshes, such as one after a claim, do not replay the
            // animation. BeginRefresh must precede the list's Show, because Fill reads the
            // coordinator's state, token and delays.
            _playSpawnAnimationOnNextRefresh = false;
            _spawnCoordinator.BeginRefresh();
        }

        _list.Show(_quests.Count, parent => _instantiator.Instantiate<UIGuildHallQuestItem>(_questItemPrefab, parent), Fill);
        _spawnCoordinator.EndRefresh();
    }

    /// <summary>The bonus stands last.</summary>
    static List<GuildQuestInfo> Ordered(IReadOnlyList<GuildQuestInfo> quests)
    {
        // Only the first bonus quest is moved; the others keep the service's order.
        var bonus = quests.FirstOrDefault(IsBonusQuest);
        return bonus == null ? [.. quests] : [.. quests.Where(quest => quest != bonus), bonus];
    }

    void Fill(UIGuildHallQuestItem item, int index)
    {
        var quest = _quests[index];
        var display = quest.Requirement is { } trigger ? _guildQuestConfig.GetDisplayInfo(trigger) : null;
        item.Initialize(quest, display, IsBonusQuest(quest), OnClaimRequested);
        if (_spawnCoordinator.IsEnabled) item.PlaySpawnAnimation(_spawnCoordinator.Token, _spawnCoordinator.DelayFor(index));
    }

    void ApplyTimerDisplay()
    {
        // Missing timing data is treated as 0, which hides the timer. A real end time is in Unix
        // seconds.
        var end = _guildQuestService.GetTimingData()?.EndTime ?? 0;
        _timerDisplay.Object.SetActive(end > 0);
        if (end > 0) _timerDisplay.SetEndTime(DateTimeOffset.FromUnixTimeSeconds(end).UtcDateTime, isServerTime: true);
    }

    void OnClaimRequested(string questId)
    {
        // Ignores taps while a claim is running, and ids that are not in the current list. The
        // quest is held from here on because a refresh during the claim can replace _quests, and
        // its rewards are still needed afterwards.
        if (_isClaiming || _quests.Find(quest => quest.QuestId == questId) is not { } claimed) return;
        _isClaiming = true;
        // Looked up once, so that the callbacks reach the same hall that was frozen.
        var hall = Hall;
        hall?.FreezeXpDisplay();
        _guildQuestService.ClaimQuest(questId, () =>
        {
            _isClaiming = false;
            ShowClaimedRewards(claimed, hall);
        }, () =>
        {
            _isClaiming = false;
            // No flyover follows a failed claim, so the display is released here.
            hall?.UnfreezeXpDisplay();
            World.Log.Warning($"[UIGuildHallQuestsPanel] ClaimQuest failed for id {questId}.");
            _errorsService.DisplayClaimFailure();
        });
    }

    /// <summary>The tokens are the player's from now on; the experience is the guild's already, and only shown.</summary>
    void ShowClaimedRewards(GuildQuestInfo quest, UIGuildHallPanel? hall)
    {
        var shown = quest.TokenReward > 0
            ? _rewardsService.GrantRewards(
                [_rewardsService.CreateGuildTokensReward((int)quest.TokenReward)], EAnalyticsPlacementType.guild_effort)
            : new GrantedRewards();
        // Added only after granting, so it is displayed without being granted. For 50 experience
        // and 20 tokens, the service grants the 20 tokens and the player is shown both, with the
        // experience first.
        if (quest.XpReward > 0) shown.Others.Insert(0, new GuildAmountRewardInfo(ERewardType.GuildExperience, quest.XpReward));
        _rewardsService.ShowRewards(shown, Fly);

        void Fly()
        {
            // The rewards display calls this later, when the hall may have been destroyed; a null
            // hall fails the same test.
            if (hall is { IsDestroyed: false }) hall.PlayXpFlyover(quest.XpReward);
        }
    }

    void BUTTON_OpenCheatMenu() => _panelService.Open<UIDebugGuildQuestPanel>();
}

/*
 * Frames a guild hall: it runs the header, the tab bar and the join button, and opens each tab's
 * panel inside its content area. OnShowStart points the shared progression service at the guild
 * shown, and OnHideStart gives it back to the player's own guild after a visit elsewhere. Tabs
 * change through StartTabSwitchAsync, one at a time. OnGuildChanged either closes the hall, when
 * the player has gained or lost a guild, or passes the new guild data to the header. The join
 * button follows _currentJoinAction, which is worked out from the guild's terms and the player's
 * state.
 */
using BackendHttp;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Shop;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>The hall of the player's guild with its four tabs, or that of another, which has two and perhaps a way to join.</summary>
public sealed class UIGuildHallPanel : UIPanel<UIGuildHallPanelData>, IUIGuildHallPanel
{
    enum EJoinAction { None, Join, Request, Cancel }

    Box _contentArea;
    UIGuildHallTabBar _tabBar;
    UIGuildHallInfo _info;
    UIGuildHallCollapsibleHeader _collapsibleHeader;
    UIGuildHallXpFlyover _xpFlyover;
    SceneObject _debugButtonRoot;

    IGuildProgressionService _progressionService;
    IGuildPanelHandler _guildPanelHandler;
    IGuildService _guildService;
    IGuildExplorerService _guildExplorerService;
    IPlayerInfoService _playerInfoService;
    IBubblePopupsService _bubblePopupsService;
    IGuildAchievementService _achievementService;
    IGuildQuestService _questService;
    IGuildShopService _guildShopService;
    IGuildFeedService _guildFeedService;
    ICheatsService? _cheatsService;

    /// <summary>When the hall was opened.</summary>
    bool? _hadGuild;

    bool _isOpeningTab;
    /// <summary>
    /// The panel data whose first tab has already been opened. It tells a return to the same hall
    /// from an opening with new data.
    /// </summary>
    UIPanelData? _initialTabAppliedFor;
    EGuildHallTab _currentTab;
    /// <summary>
    /// What a click on the join button will do; SetJoinAction keeps it in step with the label.
    /// </summary>
    EJoinAction _currentJoinAction;

    ITolvatGuild Guild => _panelData.Guild;

    void Initialize(IGuildProgressionService progressionService, IGuildPanelHandler guildPanelHandler, IGuildService guildService,
        IGuildExplorerService guildExplorerService, IPlayerInfoService playerInfoService, IBubblePopupsService bubblePopupsService,
        IGuildAchievementService achievementService, IGuildQuestService questService, IGuildShopService guildShopService,
        IGuildFeedService guildFeedService, ICheatsService? cheatsService = null)
    {
        (_progressionService, _guildPanelHandler, _guildService) = (progressionService, guildPanelHandler, guildService);
        (_guildExplorerService, _playerInfoService, _bubblePopupsService) = (guildExplorerService, playerInfoService, bubblePopupsService);
        (_achievementService, _questService, _guildShopService) = (achievementService, questService, guildShopService);
        (_guildFeedService, _cheatsService) = (guildFeedService, cheatsService);
    }

    public override void OnShowStart()
    {
        // Comes before the header and the tabs are set up, since they read level and experience
        // from this service.
        _progressionService.SetGuildID(Guild.GetID());
        // Only the first show sets this. Later shows keep it, so a guild gained or lost while the
        // hall was covered still counts as a change.
        _hadGuild ??= _guildService.HasGuild();
        _guildService.OnGuildChanged += OnGuildChanged;
        _tabBar.Initialize(OnTabBarTabSelected, _panelData.OtherGuildMode);
        _achievementService.OnAchievementsChanged += RefreshTabNotifications;
        _questService.OnQuestsChanged += RefreshTabNotifications;
        _guildShopService.OnShopStateChanged += RefreshTabNotifications;
        _cheatsService?.OnCheatsEnabledChanged += RefreshDebugButtonVisibility;
        RefreshTabNotifications();
        RefreshDebugButtonVisibility();
        // Has to come before RefreshJoinButton, because Setup withdraws any offer to join.
        _info.Setup(Guild, _panelData.OtherGuildMode, _panelData.PlayerGuildHandler, OnInfoButtonClicked, OnJoinButtonClicked,
            OnEditButtonClicked, _collapsibleHeader.SetExtendedHeight);
        if (_panelData.OtherGuildMode)
        {
            // Another guild's progress is fetched without being kept in the cache; OnHideStart
            // fetches the player's own with caching on.
            _progressionService.Fetch(persistCache: false);
            RefreshJoinButton();
        }

        // Back from a screen that covered the hall, the player finds the tab as they left it.
        if (_initialTabAppliedFor == _panelData) return;
        _initialTabAppliedFor = _panelData;
        // Goes past OnTabBarTabSelected, which would drop the first opening if the tab happened to
        // equal _currentTab.
        StartTabSwitchAsync(ResolveInitialTab()).LogFailure();
    }

    protected override void OnHideStart()
    {
        _bubblePopupsService.HideAllBubbles();
        _achievementService.OnAchievementsChanged -= RefreshTabNotifications;
        _questService.OnQuestsChanged -= RefreshTabNotifications;
        _guildShopService.OnShopStateChanged -= RefreshTabNotifications;
        _cheatsService?.OnCheatsEnabledChanged -= RefreshDebugButtonVisibility;
        _info.Cleanup();
        _guildService.OnGuildChanged -= OnGuildChanged;
        // The player's own hall never pointed the progression service elsewhere, so there is
        // nothing to give back.
        if (!_panelData.OtherGuildMode) return;

        _currentJoinAction = EJoinAction.None;
        _progressionService.SetGuildID(_guildService.GetUserGuildInfo().GetID());
        // Loads the player's own progress again after the visit. Without a guild there is none to
        // fetch.
        if (_guildService.HasGuild()) _progressionService.Fetch(persistCache: true);
    }

    public void FreezeXpDisplay() => _info.FreezeXpDisplay();
    public void UnfreezeXpDisplay() => _info.UnfreezeXpDisplay();

    /// <summary>Lets experience fly into the bar, which then counts it.</summary>
    public void PlayXpFlyover(long amount)
    {
        // The flyover's timing sets when the bar starts and how long it fills. The count needs
        // FreezeXpDisplay to have been called before the experience was added; otherwise the
        // flyover plays but AnimateXpGain returns at once.
        var timing = _xpFlyover.Play(amount, _info.XpProgressBarTransform);
        _info.AnimateXpGain(timing.StartDelay, timing.FillDuration);
    }

    /// <summary>
    /// Another guild's hall has no quests or shop, so a request for either opens the Hall tab
    /// instead.
    /// </summary>
    EGuildHallTab ResolveInitialTab() =>
        _panelData is { OtherGuildMode: true, InitialTab: EGuildHallTab.Quests or EGuildHallTab.Shop }
            ? EGuildHallTab.Hall
            : _panelData.InitialTab;

    void OnTabBarTabSelected(EGuildHallTab tab)
    {
        // Pressing the tab that is already current does nothing.
        if (tab != _currentTab) StartTabSwitchAsync(tab).LogFailure();
    }

    /// <summary>A press while another tab is still opening is dropped.</summary>
    async Task StartTabSwitchAsync(EGuildHallTab tab)
    {
        // Returns before _currentTab changes, so a dropped tab can simply be pressed again.
        if (_isOpeningTab) return;
        _isOpeningTab = true;
        try
        {
            // The tab, header and tab bar change before the wait, so the hall responds at once
            // while the content is still opening.
            _currentTab = tab;
            _info.SetActiveTab(tab);
            SetCollapsibleHeaderForNewTab(tab);
            _tabBar.SelectTab(tab);

            // Whoever has been removed meanwhile hears of it by this, and is shown out.
            if (!_panelData.OtherGuildMode) _guildFeedService.FetchFeed(displayError: false);
            await OpenTabContentAsync(tab);
        }
        finally
        {
            // Released even if opening fails; otherwise every later press would be dropped.
            _isOpeningTab = false;
        }
    }

    void SetCollapsibleHeaderForNewTab(EGuildHallTab tab)
    {
        // Lets go of the former tab's scroll area, so that it no longer drives the header. The
        // Hall tab's panel hands in its own when it shows.
        _collapsibleHeader.SetActiveScrollRect(null);
        // The Hall tab starts with the full header. Quests, and the members of another guild,
        // start collapsed; the shop and the player's own members do not.
        if (tab == EGuildHallTab.Hall) _collapsibleHeader.ResetToFull();
        else _collapsibleHeader.SetCollapsed(tab == EGuildHallTab.Quests || (tab == EGuildHallTab.Members && _panelData.OtherGuildMode));
    }

    /// <summary>
    /// Each panel gets the guild as it stands when its tab is opened. The Hall tab is the fallback,
    /// and its panel also receives the header so that its scrolling can fold it.
    /// </summary>
    Task OpenTabContentAsync(EGuildHallTab tab) => tab switch
    {
        EGuildHallTab.Quests => Open<IUIGuildHallQuestsPanel>(new UIGuildHallQuestsPanelData(Guild)),
        EGuildHallTab.Members => Open<IUIGuildHallMembersPanel>(new UIGuildHallMembersPanelData(Guild, _panelData.PlayerGuildHandler)),
        EGuildHallTab.Shop => Open<IShopPanel>(new ShopPanelData(EShopSectionType.Guild, IsOpenedFromGuildHall: true)),
        _ => Open<IUIGuildHallHomePanel>(
            new UIGuildHallHomePanelData(Guild, _panelData.PlayerGuildHandler, _panelData.OtherGuildMode, _collapsibleHeader)),
    };

    Task Open<T>(UIPanelData data) => _panelService.OpenAsync<T>(container: _contentArea.Object, panelData: data);

    /// <summary>
    /// Any of the three services' events recomputes all three marks, so the handler needn't know
    /// which one changed.
    /// </summary>
    void RefreshTabNotifications()
    {
        _tabBar.SetTabNotification(EGuildHallTab.Hall, _achievementService.HasClaimableRewards());
        _tabBar.SetTabNotification(EGuildHallTab.Quests, _questService.HasClaimableRewards());
        _tabBar.SetTabNotification(EGuildHallTab.Shop, _guildShopService.HasFreeItemAvailable());
    }

    /// <summary>
    /// The cheats service is optional; without it the button stays hidden.
    /// </summary>
    void RefreshDebugButtonVisibility() => _debugButtonRoot.SetActive(_cheatsService is { CheatButtonsEnabled: true });

    // Whoever looks for a guild is done once they have one; a member only looks around.
    void OnGuildChanged()
    {
        // Compares with the state at the first show. Opened without a guild, the hall closes once
        // the player has one; opened by a member, it closes when they no longer have one. A visit
        // to another guild by a member goes on, and its data is left alone.
        if (_guildService.HasGuild() != _hadGuild) Close();
        else if (!_panelData.OtherGuildMode && _guildService.GetPlayerGuildHandler() is { } player)
        {
            (_panelData.PlayerGuildHandler, _panelData.Guild) = (player, player.GetGuild());
            // Runs after the panel data is replaced, since Guild reads from there, and tabs opened
            // later take the new data too.
            _info.RefreshFromGuild(Guild, player);
        }
    }

    void RefreshJoinButton()
    {
        var details = Guild.GetDetails();
        var banned = details.GetPlayerBanData();
        // Either kind of ban rules the player out; a level equal to the minimum is enough.
        var isWelcome = !banned.GetTempBan() && !banned.GetUserBanned()
            && _playerInfoService.GetPlayerLevel() >= details.GetJoiningSettings().GetRequirements().GetMinLevel();
        // These conditions come before a pending request, so a player who fails one of them sees
        // no button, not even to withdraw.
        SetJoinAction(_panelData.ShowJoinButton && !_guildService.HasGuild() && isWelcome
            ? ResolveJoinAction(details, details.GetPlayerPendingJoinData().GetJoinReqSent())
            : EJoinAction.None);
    }

    /// <summary>
    /// The order matters: a request already sent can be withdrawn even if the guild has filled up
    /// since. Without one, a guild with 50 of 50 members offers nothing. One that takes requests
    /// also offers nothing once the player has reached their own limit, and neither does a closed
    /// guild.
    /// </summary>
    EJoinAction ResolveJoinAction(IGuildDetails details, bool hasAsked)
    {
        if (hasAsked) return EJoinAction.Cancel;
        if (details.GetMembersCount() >= details.GetGuildInfo().GetCapacity()) return EJoinAction.None;
        return details.GetJoiningSettings().GetJoiningPolicy() switch
        {
            GuildJoiningPolicy.JOIN_REQUEST_ONLY when MayAskOneMore() => EJoinAction.Request,
            GuildJoiningPolicy.OPEN => EJoinAction.Join,
            _ => EJoinAction.None,
        };
    }

    /// <summary>
    /// The limit itself is not allowed: with a maximum of 5, 4 open requests permit another and 5
    /// don't.
    /// </summary>
    bool MayAskOneMore() =>
        _guildExplorerService.GetJoinedRequests().Count < _guildService.GetConstants().GetMaxPlayerJoinRequests();

    void SetJoinAction(EJoinAction action)
    {
        _currentJoinAction = action;
        // None also falls to the last label, which does no harm, as SetJoinButtonConfig ignores
        // the label when there is nothing to offer.
        var label = action switch
        {
            EJoinAction.Join => "guild.hall.join",
            EJoinAction.Request => "guild.hall.request",
            _ => "guild.hall.cancelRequest",
        };
        _info.SetJoinButtonConfig(action != EJoinAction.None, label, isWithdrawal: action == EJoinAction.Cancel);
    }

    // The button changes with the answer, and is as it was when there is none.
    void OnJoinButtonClicked()
    {
        // Joining and requesting make the same call. With None, a click does nothing.
        if (_currentJoinAction is EJoinAction.Join or EJoinAction.Request)
            _guildPanelHandler.AskJoinGuild(Guild.GetID(), autoJoin: false, () => ShowAnswer(hasAsked: true));
        else if (_currentJoinAction == EJoinAction.Cancel)
            _guildExplorerService.CancelJoinRequest(Guild.GetID(), ShowWithdrawal);
    }

    // The guild may have said yes before.
    void ShowWithdrawal()
    {
        // The button is updated first. If the fetch then shows that the player was let in,
        // OnGuildChanged closes the hall.
        ShowAnswer(hasAsked: false);
        _guildService.FetchGuildData(null, null, displayError: false);
    }

    /// <summary>
    /// Takes hasAsked from the caller, because the guild's details here may date from before the
    /// request. An answer can arrive after the panel is destroyed, and a player who has joined by
    /// then needs no button; both cases are skipped.
    /// </summary>
    void ShowAnswer(bool hasAsked)
    {
        if (!IsDestroyed && !_guildService.HasGuild()) SetJoinAction(ResolveJoinAction(Guild.GetDetails(), hasAsked));
    }

    void OnInfoButtonClicked() => _guildPanelHandler.OpenGuildHallPerksPopup().LogFailure();

    void OnEditButtonClicked()
    {
        // Only a hall with a handler, that is with the player's own guild data, can open the
        // editor.
        if (_panelData.PlayerGuildHandler is { } player) _guildPanelHandler.OpenEditPopup(player).LogFailure();
    }

    void BUTTON_OnBackClick() => Close();
    void BUTTON_OpenDebugPanel() => _panelService.Open<UIDebugGuildHallPanel>();
}

/*
 * Shows one guild's details and members and lets the viewer act on them through injected services.
 * Initialize stores the services, OnPanelCreated builds the member list from them, and OnShowStart
 * fills the card and listens for guild changes until OnHideStart. The panel data is the shared
 * state: a non-null PlayerGuildHandler in it stands for the viewer's own guild, and decides the
 * title, the buttons and whether edit, leave and applications do anything. Service answers and
 * guild changes come back through callbacks, which set the buttons again or close the card.
 */
using BackendHttp;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>A guild's card. Its buttons depend on who looks: a member, a leader, or somebody who may join.</summary>
public sealed class UIGuildInfoPopup : UIPanel<UIGuildInfoPopupData>, IUIGuildInfoPopup
{
    UIGuildPolicyView _guildPolicyView;
    UIGuildHeader _guildHeader;
    RecycledList _list;
    Template _uiGuildMemberItem;
    Text _guildIDText;
    SceneObject _joinButton, _joinRequestButton, _cancelRequestButton, _leaveButton, _editButton, _applicationsButton, _applicationsNotif;
    UIGuildInfoAdminPanel _adminPanel;
    UIWindow _title;
    StringWithTranslation _otherGuildTitleTranslation = "guild.card.other";
    StringWithTranslation _myGuildTitleTranslation = "guild.card.own";
    StringWithTranslation _infoText = "guild.card.levelInfo";
    Transform _infoPopupPivot;

    UIGuildMemberScroller _guildMembersScroller;
    IInstantiator _instantiator;
    IGuildService _guildService;
    IGuildExplorerService _guildExplorerService;
    IGuildPanelHandler _guildPanelHandler;
    IGuildFeedService _guildFeedService;
    ILocalizationService _localizationService;
    IBubblePopupsService _bubblePopupsService;
    IPlayerInfoService _playerInfoService;

    /// <summary>When the card was opened.</summary>
    bool? _hadGuild;

    IGuildDetails Details => _panelData.Guild.GetDetails();
    string GuildID => _panelData.Guild.GetID();

    void Initialize(IInstantiator instantiator, IGuildService guildService, IGuildExplorerService guildExplorerService,
        IGuildPanelHandler guildPanelHandler, IGuildFeedService guildFeedService, ILocalizationService localizationService,
        IBubblePopupsService bubblePopupsService, IPlayerInfoService playerInfoService)
    {
        (_instantiator, _guildService, _guildExplorerService) = (instantiator, guildService, guildExplorerService);
        (_guildPanelHandler, _guildFeedService, _localizationService) = (guildPanelHandler, guildFeedService, localizationService);
        (_bubblePopupsService, _playerInfoService) = (bubblePopupsService, playerInfoService);
    }

    public override void OnPanelCreated()
    {
        _guildMembersScroller = new UIGuildMemberScroller(_list, _uiGuildMemberItem, _instantiator, OnItemClicked);
        // The actions panel is shown at the height of the clicked row, so it would stand beside
        // the wrong member once the list moves.
        _list.Scrolled += () => _adminPanel.Hide();
    }

    public override void OnShowStart()
    {
        RefreshGuildInfos();
        DisplayCorrectButtons(Details.GetPlayerPendingJoinData().GetJoinReqSent());
        _adminPanel.Hide();
        // Set before subscribing, because OnGuildChanged compares against it. Only the first
        // showing fills it; a later one keeps that value.
        _hadGuild ??= _guildService.HasGuild();
        _guildService.OnGuildChanged += OnGuildChanged;
    }

    protected override void OnHideStart() => _guildService.OnGuildChanged -= OnGuildChanged;

    /// <summary>Escape puts a member's actions away first.</summary>
    public override bool OnBackPressed() => _adminPanel.Hide() || base.OnBackPressed();

    // Whoever looks for a guild is done once they have one; a member only looks around.
    void OnGuildChanged()
    {
        _adminPanel.Hide();
        var isManaging = _panelData.PlayerGuildHandler != null;
        // Gaining or losing a guild closes the card, whichever guild it shows. With membership
        // unchanged, a card of the viewer's own guild takes the fresh handler and guild before
        // redrawing, while a card of another guild stays as it is.
        if (_hadGuild != _guildService.HasGuild()) Close();
        else if (isManaging && _guildService.GetPlayerGuildHandler() is { } player)
        {
            (_panelData.PlayerGuildHandler, _panelData.Guild) = (player, player.GetGuild());
            RefreshGuildInfos();
            // The value has no effect here: with a handler present isLooking is false, and
            // hasAsked matters only to somebody looking.
            DisplayCorrectButtons(hasAsked: false);
        }
    }

    void RefreshGuildInfos()
    {
        _guildPolicyView.Refresh(Details);
        _guildHeader.Refresh(Details);
        _guildMembersScroller.KeepPlaceAndUpdateItems(_panelData.Guild.GetMembers());
        _guildIDText.Value = GuildID;
        _title.Title = (_panelData.PlayerGuildHandler != null ? _myGuildTitleTranslation : _otherGuildTitleTranslation).Key;
    }

    /// <summary>
    /// A handler brings the member's buttons; having neither a handler nor a guild brings those for
    /// joining. A member looking at another guild gets neither group. For example, a guildless
    /// viewer who has asked sees only the cancel button, and one who has not sees join or request
    /// according to the policy, provided IsWelcome agrees.
    /// </summary>
    void DisplayCorrectButtons(bool hasAsked)
    {
        var player = _panelData.PlayerGuildHandler;
        var isLeading = player != null && (player.PlayerIsLeader() || player.PlayerIsCoLeader());
        var policy = Details.GetJoiningSettings().GetJoiningPolicy();
        _leaveButton.SetActive(player != null);
        _editButton.SetActive(isLeading);
        _applicationsButton.SetActive(isLeading && policy == GuildJoiningPolicy.JOIN_REQUEST_ONLY);
        _applicationsNotif.SetActive(isLeading && _guildFeedService.GetGuildJoinRequests().Count > 0);

        var isLooking = player == null && !_guildService.HasGuild();
        var mayJoin = isLooking && !hasAsked && IsWelcome();
        _cancelRequestButton.SetActive(isLooking && hasAsked);
        _joinButton.SetActive(mayJoin && policy == GuildJoiningPolicy.OPEN);
        _joinRequestButton.SetActive(mayJoin && policy == GuildJoiningPolicy.JOIN_REQUEST_ONLY && !ReachesMaximumJoinRequests());
    }

    /// <summary>
    /// Capacity is a strict limit and the level an inclusive one: with a capacity of 50, 49 members
    /// leave room and 50 do not, while a minimum level of 10 admits level 10. Either kind of ban
    /// refuses the viewer before the rest is looked at.
    /// </summary>
    bool IsWelcome()
    {
        var banned = Details.GetPlayerBanData();
        return !banned.GetTempBan() && !banned.GetUserBanned()
            && _panelData.Guild.GetMembers().Count < Details.GetGuildInfo().GetCapacity()
            && _playerInfoService.GetPlayerLevel() >= Details.GetJoiningSettings().GetRequirements().GetMinLevel();
    }

    /// <summary>
    /// Holds back only the request button, so an open guild can still be joined at the limit.
    /// </summary>
    bool ReachesMaximumJoinRequests() =>
        _guildExplorerService.GetJoinedRequests().Count >= _guildService.GetConstants().GetMaxPlayerJoinRequests();

    void OnItemClicked(IGuildMember member, float posY) => _adminPanel.Show(member, _panelData.PlayerGuildHandler, posY);

    // The buttons change with the answer, and are as they were when there is none.
    void BUTTON_Join() => _guildPanelHandler.AskJoinGuild(GuildID, autoJoin: false, () => ShowAnswer(hasAsked: true));
    void BUTTON_RequestJoin() => BUTTON_Join();
    void BUTTON_CancelRequest() => _guildExplorerService.CancelJoinRequest(GuildID, ShowWithdrawal);

    // The guild may have said yes before.
    void ShowWithdrawal()
    {
        ShowAnswer(hasAsked: false);
        _guildService.FetchGuildData(null, null, displayError: false);
    }

    void ShowAnswer(bool hasAsked)
    {
        // The answer may come after the card is destroyed. Once the player has a guild the buttons
        // are left alone, since OnGuildChanged deals with that.
        if (!IsDestroyed && !_guildService.HasGuild()) DisplayCorrectButtons(hasAsked);
    }

    void BUTTON_Edit()
    {
        if (_panelData.PlayerGuildHandler is { } player) _guildPanelHandler.OpenEditPopup(player).LogFailure();
    }

    void BUTTON_Leave()
    {
        if (_panelData.PlayerGuildHandler is { } player) _guildPanelHandler.OpenLeavePopup(player).LogFailure();
    }

    void BUTTON_Applications()
    {
        if (_panelData.PlayerGuildHandler is not { } player) return;
        // Put out as soon as the applications are opened; the next DisplayCorrectButtons lights it
        // again while requests remain.
        _applicationsNotif.SetActive(false);
        _guildPanelHandler.OpenGuildApplicationsPopup(_guildFeedService.GetGuildJoinRequests(), player).LogFailure();
    }

    void BUTTON_CopyID()
    {
        World.Device.Clipboard = GuildID;
        _bubblePopupsService.ShowBlackTextBubble(
            _localizationService.GetTranslation("guild.members.copied"), _guildIDText.Transform.Position);
    }

    void BUTTON_GuildLevel() =>
        _bubblePopupsService.ShowBlackTextDownBubble(_localizationService.GetTranslation(_infoText), _infoPopupPivot.Position);
}

/*
 * Lists the join requests from the panel data and sends a leader's yes or no to the server. Both
 * answers go through Answer, which only handles the spinner; no row is removed there. The list
 * changes when the feed service raises OnJoinRequestReceived, upon which the requests are read
 * anew and drawn. The popup closes itself when the player no longer has a guild.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

/// <summary>Everybody who wants to join, for leaders to answer. Who has been answered, also by another leader, leaves the list.</summary>
public sealed class UIGuildApplicationsPopup : UIPanel<UIGuildApplicationsPopupData>, IUIGuildApplicationsPopup
{
    RecycledList _list;
    Template _applicationItem;
    UIListNotice _notice;

    IGuildPanelHandler _guildPanelHandler;
    IGuildService _guildService;
    IGuildFeedService _guildFeedService;
    UIGuildApplicationsScroller _scroller;

    void Initialize(IInstantiator instantiator, IGuildPanelHandler guildPanelHandler, IGuildService guildService,
        IGuildFeedService guildFeedService)
    {
        (_guildPanelHandler, _guildService, _guildFeedService) = (guildPanelHandler, guildService, guildFeedService);
        // The callbacks are bound once here, and the scroller passes them to each row.
        _scroller = new UIGuildApplicationsScroller(
            _list, _applicationItem, instantiator, OnItemClicked, OnJoinRequestYesClicked, OnJoinRequestNoClicked);
    }

    public override void OnShowStart()
    {
        _guildService.OnGuildChanged += OnGuildChanged;
        _guildFeedService.OnJoinRequestReceived += OnJoinRequestReceived;
        RefreshList();
    }

    protected override void OnHideStart()
    {
        _guildService.OnGuildChanged -= OnGuildChanged;
        _guildFeedService.OnJoinRequestReceived -= OnJoinRequestReceived;
    }

    void OnGuildChanged()
    {
        if (!_guildService.HasGuild()) Close();
    }

    void OnJoinRequestReceived()
    {
        // The event carries no requests, so the whole list is taken from the feed and replaces the
        // one the popup was opened with.
        _panelData.Requests = _guildFeedService.GetGuildJoinRequests();
        RefreshList();
    }

    void RefreshList()
    {
        // Keeps the place, so that a leader working down a long list is not thrown back to the top
        // after each answer.
        _scroller.KeepPlaceAndUpdateItems(_panelData.Requests);
        if (_panelData.Requests.Count > 0) _notice.Hide();
        else _notice.ShowEmpty("guild.applications.empty");
    }

    void OnItemClicked(IUserInfo user) => _guildPanelHandler.OpenUserInfoView(user).LogFailure();

    void OnJoinRequestYesClicked(string userID) =>
        Answer((management, onSuccess, onFailure) => management.AcceptJoinRequest(userID, onSuccess, onFailure));

    void OnJoinRequestNoClicked(string userID) =>
        Answer((management, onSuccess, onFailure) => management.RejectJoinRequest(userID, onSuccess, onFailure));

    // The server's answer brings the applications that are left, also when it refuses.
    void Answer(Action<IGuildManagementHandler, Action, Action> answer)
    {
        var spinner = WaitingSpinner.Open(_panelService);
        // Prefers the present handler and falls back on the one the popup was opened with, so
        // there is one to ask even if the service has none at the moment.
        var guild = _guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler;
        answer(guild.GetManagementHandler(), spinner.Close, spinner.Close);
    }
}

using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

/// <summary>Everybody who wants to join, for leaders to answer. Who has been answered leaves the list.</summary>
public sealed class UIGuildApplicationsPopup : UIPanel<UIGuildApplicationsPopupData>, IUIGuildApplicationsPopup
{
    RecycledList _list;
    Template _applicationItem;
    UIListNotice _notice;

    IGuildPanelHandler _guildPanelHandler;
    IGuildService _guildService;
    UIGuildApplicationsScroller _scroller;

    void Initialize(IInstantiator instantiator, IGuildPanelHandler guildPanelHandler, IGuildService guildService)
    {
        (_guildPanelHandler, _guildService) = (guildPanelHandler, guildService);
        _scroller = new UIGuildApplicationsScroller(
            _list, _applicationItem, instantiator, OnItemClicked, OnJoinRequestYesClicked, OnJoinRequestNoClicked);
    }

    public override void OnShowStart()
    {
        _guildService.OnGuildChanged += OnGuildChanged;
        _scroller.UpdateItems(_panelData.Requests);
        RefreshList();
    }

    protected override void OnHideStart() => _guildService.OnGuildChanged -= OnGuildChanged;

    void OnGuildChanged()
    {
        if (!_guildService.HasGuild()) Close();
    }

    void RefreshList()
    {
        _scroller.KeepPlaceAndUpdateItems(_panelData.Requests);
        if (_panelData.Requests.Count > 0) _notice.Hide();
        else _notice.ShowEmpty("guild.applications.empty");
    }

    void OnItemClicked(IUserInfo user) => _guildPanelHandler.OpenUserInfoView(user).LogFailure();

    void OnJoinRequestYesClicked(string userID) =>
        Answer(userID, (management, onSuccess, onFailure) => management.AcceptJoinRequest(userID, onSuccess, onFailure));

    void OnJoinRequestNoClicked(string userID) =>
        Answer(userID, (management, onSuccess, onFailure) => management.RejectJoinRequest(userID, onSuccess, onFailure));

    void Answer(string userID, Action<IGuildManagementHandler, Action, Action> answer)
    {
        var spinner = WaitingSpinner.Open(_panelService);
        var guild = _guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler;
        answer(guild.GetManagementHandler(), () =>
        {
            spinner.Close();
            _panelData.Requests.RemoveAll(request => request.GetProfile().GetUserInfo().UserID == userID);
            if (!IsDestroyed) RefreshList();
        }, spinner.Close);
    }
}

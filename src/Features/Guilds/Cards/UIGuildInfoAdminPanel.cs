using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>What the player may do with a member, beside that member's row. The next press elsewhere closes it.</summary>
public sealed class UIGuildInfoAdminPanel : Component
{
    SceneObject _kickOutButton, _promoteButton, _unpromoteButton, _giveLeadButton;
    Box _window;

    /// <summary>Kept free above and below the window.</summary>
    float _edge = 24;

    IGuildPanelHandler _guildPanelHandler;

    IGuildMember _member;
    IPlayerGuildHandler? _playerGuildHandler;

    /// <summary>Whose actions the press that is under way has closed, so that its end doesn't open them again.</summary>
    IGuildMember? _dismissed;

    bool _isNew;

    bool IsShown => _window.Object.ActiveSelf;

    void Initialize(IGuildPanelHandler guildPanelHandler) => _guildPanelHandler = guildPanelHandler;

    /// <param name="playerGuildHandler">None in a guild that isn't the player's; there is nothing but the profile then.</param>
    /// <param name="posY">How far down the window the member's row stands.</param>
    public void Show(IGuildMember member, IPlayerGuildHandler? playerGuildHandler, float posY)
    {
        if (member == _dismissed) return;
        if (IsShown && member == _member)
        {
            Hide();
            return;
        }

        (_member, _playerGuildHandler) = (member, playerGuildHandler);
        DisplayCorrectButtons();
        _window.Object.SetActive(true);
        _isNew = true;

        var room = GetComponent<Box>()!;
        var reach = Math.Max(0, (room.Rect.Height - _window.Rect.Height) / 2 - _edge);
        var middle = room.Rect.Center.Y;
        var wanted = room.FromScreen(new Vector2(0, posY)).Y - middle;
        _window.At = _window.At with { Y = Math.Clamp(wanted, -reach, reach) };
        _window.Object.JShowScalePop();
    }

    /// <summary>Goes on with the guild as it is now, unless the member has left it.</summary>
    public void Refresh(IPlayerGuildHandler playerGuildHandler)
    {
        if (!IsShown) return;
        var id = _member.GetProfile().GetUserInfo().UserID;
        if (playerGuildHandler.GetGuild().GetMembers().Find(member => member.GetProfile().GetUserInfo().UserID == id) is { } present)
        {
            (_member, _playerGuildHandler) = (present, playerGuildHandler);
            DisplayCorrectButtons();
        }
        else Hide();
    }

    /// <summary>False if there was nothing to hide.</summary>
    public bool Hide()
    {
        if (!IsShown) return false;
        _window.Object.SetActive(false);
        return true;
    }

    protected override void OnUpdate()
    {
        if (!World.Input.WasPressed) return;
        _dismissed = null;
        if (!IsShown || _isNew || _window.ScreenRect.Contains(World.Input.PointerPosition)) return;
        _dismissed = _member;
        Hide();
    }

    protected override void OnLateUpdate() => _isNew = false;

    void DisplayCorrectButtons()
    {
        var role = _member.GetRole();
        var isLeader = _playerGuildHandler?.PlayerIsLeader() == true;
        var isCoLeader = !isLeader && _playerGuildHandler?.PlayerIsCoLeader() == true;
        _kickOutButton.SetActive((isLeader && role != GuildRoleEnum.Leader) || (isCoLeader && role == GuildRoleEnum.Member));
        _promoteButton.SetActive(isLeader && role == GuildRoleEnum.Member);
        _unpromoteButton.SetActive(isLeader && role == GuildRoleEnum.CoLeader);
        _giveLeadButton.SetActive(isLeader && role == GuildRoleEnum.CoLeader);
    }

    void BUTTON_KickOut() => Open(_guildPanelHandler.OpenKickOutPopup(_playerGuildHandler!, _member));
    void BUTTON_GiveLead() => ChangeRole(GuildRoleEnum.Leader);
    void BUTTON_Promote() => ChangeRole(GuildRoleEnum.CoLeader);
    void BUTTON_Unpromote() => ChangeRole(GuildRoleEnum.Member);
    void BUTTON_View() => Open(_guildPanelHandler.OpenUserInfoView(_member.GetProfile().GetUserInfo()));

    void ChangeRole(GuildRoleEnum role) =>
        Open(_guildPanelHandler.OpenRoleChangeConfirmationPopup(_playerGuildHandler!, _member, role));

    void Open(Task opening)
    {
        opening.LogFailure();
        Hide();
    }
}

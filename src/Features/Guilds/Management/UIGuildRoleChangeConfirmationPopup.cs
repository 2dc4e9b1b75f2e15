/*
 * Shows the member, the badge of the new role and a text that fits the change, then sends the
 * matching request once the player confirms. The NewRole in the panel data drives both halves:
 * OnShowStart picks the texts by it and BUTTON_Confirm picks the server call by it, so the two
 * must agree on what a role means. Leader hands over the lead, CoLeader is a promotion, and any
 * other value is a demotion.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Asks before a member gets another role, and tells what that role may do.</summary>
public sealed class UIGuildRoleChangeConfirmationPopup : AGuildConfirmationPopup<UIGuildRoleChangeConfirmationPopupData>,
    IUIGuildRoleChangeConfirmationPopup
{
    UIWindow _window;
    Image _newRole;
    Text _explanation;
    StringWithTranslation _giveUpLeadTitle = "guild.change.giveLead";
    StringWithTranslation _promoteTitle = "guild.change.promote";
    StringWithTranslation _unPromoteTitle = "guild.change.unpromote";
    StringWithTranslation _coLeaderTranslation = "guild.change.coLeader";
    StringWithTranslation _leaderTranslation = "guild.change.leader";

    ILocalizationService _localizationService;
    IUserInfoService _userInfoService;

    void Initialize(ILocalizationService localizationService, IUserInfoService userInfoService) =>
        (_localizationService, _userInfoService) = (localizationService, userInfoService);

    public override void OnShowStart()
    {
        ShowPortrait(_panelData.GuildMember);
        _newRole.Sprite = UIGuildRole.BadgeOf(_panelData.NewRole);
        var (leader, coLeader, member) = (NameOf(GuildRoleEnum.Leader), NameOf(GuildRoleEnum.CoLeader), NameOf(GuildRoleEnum.Member));
        if (_panelData.NewRole == GuildRoleEnum.Leader)
        {
            _window.Ribbon.SetKey(_giveUpLeadTitle.Key, leader);
            _explanation.SetKey(_leaderTranslation.Key, leader, coLeader);
            return;
        }

        // Both titles name the co-leader's role, because a promotion gives it and a demotion takes
        // it away.
        _window.Ribbon.SetKey((_panelData.NewRole == GuildRoleEnum.CoLeader ? _promoteTitle : _unPromoteTitle).Key, coLeader);
        _explanation.SetKey(_coLeaderTranslation.Key, leader, coLeader, member);
    }

    string NameOf(GuildRoleEnum role) => _localizationService.GetTranslation(GuildRoles.TextKey(role));

    void BUTTON_Confirm()
    {
        var member = UserIDOf(_panelData.GuildMember);
        Ask((management, onSuccess, onFailure) =>
        {
            switch (_panelData.NewRole)
            {
                case GuildRoleEnum.Leader:
                    // Handing over the lead changes two members, so this call also takes the
                    // player's own ID.
                    management.GiveUpLeadTo(member, _userInfoService.GetPlayerUserInfo().UserID, onSuccess, onFailure);
                    break;
                case GuildRoleEnum.CoLeader:
                    management.PromoteUser(member, onSuccess, onFailure);
                    break;
                // A role added to the enum would be sent as a demotion until it gets a case of its
                // own here and a text in OnShowStart.
                default:
                    management.UnPromoteUser(member, onSuccess, onFailure);
                    break;
            }
        });
    }
}

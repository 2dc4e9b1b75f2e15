/*
 * Holds what the popups that act on a guild member share: the portrait and the way a call is made.
 * A subclass shows the member in OnShowStart and hands its call to Ask, which adds the spinner and
 * the two callbacks that end it.
 */
using Brimvale.Common.Guild;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

/// <summary>Asks before something is done to a member. It closes when that is done, and stays when it was refused.</summary>
public abstract class AGuildConfirmationPopup<T> : UIPanel<T> where T : UIPanelData
{
    protected UIPlayerAvatarWithFrame _avatar;
    protected Text _nameText;

    protected IGuildService _guildService;

    void Construct(IGuildService guildService) => _guildService = guildService;

    protected void ShowPortrait(IGuildMember member)
    {
        var user = member.GetProfile().GetUserInfo();
        _avatar.ShowPlayer(user);
        _nameText.ShowPlayerName(user);
    }

    /// <summary>Makes the call under the spinner.</summary>
    protected void Ask(Action<IGuildManagementHandler, Action, Action> call)
    {
        // Looked up at the moment of the click, since the player may have lost the guild while the
        // popup was open. No spinner has been opened yet at this point.
        if (_guildService.GetPlayerGuildHandler() is not { } guild)
        {
            Close();
            return;
        }

        var spinner = WaitingSpinner.Open(_panelService);
        // Both outcomes must close the spinner, or it would stay on the screen. The popup itself
        // may be gone when the answer comes, hence the check before Close.
        call(guild.GetManagementHandler(), () =>
        {
            spinner.Close();
            if (!IsDestroyed) Close();
        }, spinner.Close);
    }

    protected static string UserIDOf(IGuildMember member) => member.GetProfile().GetUserInfo().UserID;
}

/// <summary>Asks before a member is removed.</summary>
public sealed class UIGuildKickOutPopup : AGuildConfirmationPopup<UIGuildKickOutPopupData>, IUIGuildKickOutPopup
{
    public override void OnShowStart() => ShowPortrait(_panelData.GuildMember);

    /// <summary>
    /// Pass on the callbacks given by Ask: without them the spinner would not close.
    /// </summary>
    void BUTTON_Confirm() => Ask((management, onSuccess, onFailure) =>
        management.KickUser(UserIDOf(_panelData.GuildMember), onSuccess, onFailure));
}

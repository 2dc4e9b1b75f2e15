using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Asks before the player leaves. A leader sees who will lead next, and the last member that the guild will close.</summary>
public sealed class UIGuildLeavePopup : AGuildConfirmationPopup<UIGuildLeavePopupData>, IUIGuildLeavePopup
{
    SceneObject _nextLeaderRoot, _noLeaderRoot;
    Text _newLeaderText, _sentence;
    StringWithTranslation _newLeaderTranslation = "guild.leave.heir";

    IGuildPanelHandler _guildPanelHandler;
    ILocalizationService _localizationService;

    void Initialize(IGuildPanelHandler guildPanelHandler, ILocalizationService localizationService) =>
        (_guildPanelHandler, _localizationService) = (guildPanelHandler, localizationService);

    public override void OnShowStart()
    {
        var guild = _panelData.PlayerGuildHandler;
        _newLeaderText.SetKey(_newLeaderTranslation.Key, _localizationService.GetTranslation(GuildRoles.TextKey(GuildRoleEnum.Leader)));
        _sentence.Key = guild.GetGuild().GetMembers().Count <= 1 ? "guild.leave.last" : "guild.leave.text";

        var heir = guild.PlayerIsLeader() ? guild.FindNextLeader() : null;
        _nextLeaderRoot.SetActive(heir != null);
        _noLeaderRoot.SetActive(heir == null);
        if (heir != null) ShowPortrait(heir);
    }

    // The screens of the guild close by themselves once the player has none.
    void BUTTON_Leave() => _guildPanelHandler.AskLeaveGuild(onSuccess: () =>
    {
        if (!IsDestroyed) Close();
    });
}

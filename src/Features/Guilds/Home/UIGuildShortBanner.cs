/*
 * Fills the banner from the guild handler passed to Refresh and keeps that handler for the edit
 * button. The owner calls Refresh again whenever the guild or its level changes, as nothing here
 * listens for changes.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The guild's name, level and emblem on cloth of its colour. Leaders press it to edit the guild.</summary>
public sealed class UIGuildShortBanner : Component
{
    Text _nameText, _levelValueText;
    UIGuildAvatar _avatar;
    StringWithTranslation _levelTemplate = "guild.level";
    Image _cloth;
    Button _editButton;
    SceneObject _editMark;

    IGuildService _guildService;
    IGuildProgressionService _progressionService;
    IGuildPanelHandler _panelHandler;
    IPlayerGuildHandler _guildHandler;

    /// <summary>
    /// Reads the handler kept by Refresh, so it can't be asked before the first Refresh.
    /// </summary>
    bool CanEdit => _guildHandler.PlayerIsLeader() || _guildHandler.PlayerIsCoLeader();

    void Construct(IGuildService guildService, IGuildProgressionService progressionService, IGuildPanelHandler panelHandler) =>
        (_guildService, _progressionService, _panelHandler) = (guildService, progressionService, panelHandler);

    public void Refresh(IPlayerGuildHandler guildHandler)
    {
        _guildHandler = guildHandler;
        var info = guildHandler.GetGuildDetails().GetGuildInfo();
        _nameText.Value = info.GetName();
        // The level is that of the player's own guild, whichever handler was passed in.
        _levelValueText.SetKey(_levelTemplate.Key, _progressionService.GetOwnLevel());
        _avatar.Refresh(info, _guildService);
        // The avatar must be refreshed first, because the cloth takes its colour from the
        // definition the avatar then holds.
        _cloth.Sprite = $"guild-banner:{_avatar.GetGuildAvatarDefinition()!.GetBackground().ColorRamp}";
        _editMark.SetActive(CanEdit);
        _editButton.Interactable = CanEdit;
    }

    /// <summary>
    /// Asks for the rank again, which may have changed since the button was last drawn.
    /// </summary>
    Task BUTTON_OpenEdit() => CanEdit ? _panelHandler.OpenEditPopup(_guildHandler) : Task.CompletedTask;
}

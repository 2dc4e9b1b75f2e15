/*
 * Lets a player edit a guild's name, description, emblem, joining policy and minimum level, and
 * sends them together in one EditGuild call. Showing the screen fills the selector from the guild
 * details in the panel data; confirming reads the selector back, checks both text lengths and only
 * then saves. The screen closes when the save succeeds or when a guild change leaves the player
 * without a guild.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.PopupTextMessage;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Guilds;

/// <summary>Changes what a guild is called, looks like and asks for. It stays open until the server has agreed.</summary>
public sealed class UIGuildEditScreen : UIPanel<UIGuildEditScreenData>, IUIGuildEditScreen
{
    GuildInfosSelector _guildInfosSelector;
    StringWithTranslation _tooShortErrorText = "guild.create.tooShort";
    StringWithTranslation _descriptionTooLongErrorText = "guild.edit.tooLong";

    IPlayerInfoService _playerInfoService;
    IGuildService _guildService;
    ILocalizationService _localizationService;
    IPopupTextMessageService _messages;

    void Construct(IPlayerInfoService playerInfoService, IGuildService guildService, ILocalizationService localizationService,
        IPopupTextMessageService messages) =>
        (_playerInfoService, _guildService, _localizationService, _messages) =
            (playerInfoService, guildService, localizationService, messages);

    public override void OnShowStart()
    {
        _guildService.OnGuildChanged += OnGuildChanged;
        _guildInfosSelector.InitializeFromExisting(
            _playerInfoService.GetPlayerLevel(), _panelData.PlayerGuildHandler.GetGuildDetails());
    }

    protected override void OnHideStart() => _guildService.OnGuildChanged -= OnGuildChanged;

    void OnGuildChanged()
    {
        if (!_guildService.HasGuild()) Close();
    }

    void BUTTON_Confirm()
    {
        var (name, description, constants) =
            (_guildInfosSelector.GetName(), _guildInfosSelector.GetDescription(), _guildService.GetConstants());
        // At least one character is needed even if the configured minimum is 0. A name of exactly
        // the minimum length passes, as does a description of exactly the maximum.
        if (name.Length < Math.Max(1, constants.GetMinNameLength())) Say(_tooShortErrorText);
        else if (description.Length > constants.GetMaxDescriptionLength()) Say(_descriptionTooLongErrorText);
        else Save(name, description);
    }

    void Save(string name, string description)
    {
        var emblem = _guildInfosSelector.GetGuildAvatarDefinition();
        // The handler in the panel data dates from the opening of the screen, so it serves only if
        // the service has none now.
        var guild = _guildService.GetPlayerGuildHandler() ?? _panelData.PlayerGuildHandler;
        var spinner = WaitingSpinner.Open(_panelService);
        guild.GetManagementHandler().EditGuild(name, description, emblem.GetBackground().GetDefinitionId(),
            emblem.GetIcon().GetDefinitionId(), _guildInfosSelector.GetJoiningPolicy(), _guildInfosSelector.GetMinLevel(), () =>
            {
                spinner.Close();
                // The answer may come after the screen is gone. On failure just the spinner
                // closes, so the input stays for another try.
                if (!IsDestroyed) Close();
            }, spinner.Close);
    }

    void Say(StringWithTranslation text) => _messages.ShowMessage(_localizationService.GetTranslation(text));
}

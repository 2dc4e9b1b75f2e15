/*
 * Lets players change their name and leads to the customization panel. The field opens with the
 * stored name and a disabled save button, which typing enables. Submitting the field and pressing
 * the button both go through TrySavePlayerName, which stores the cleaned name or puts the old one
 * back with a message. The profile goes to the server when the panel has hidden, so several
 * renames in one visit are sent together.
 */
using BackendHttp;
using Brimvale.Common.Audio;
using Brimvale.Common.Customization;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.ProfanityFilter;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.PlayerInfo;

/// <summary>Where players name themselves, and the way to their faces. Others see both once it has closed.</summary>
public sealed class PlayerProfilePanelRevamp : UIPanel<UIPlayerProfilePanelData>, IPlayerProfilePanel
{
    TextField _playerNameText;
    Button _saveButton;
    int _playerNameLengthRangeMin = PublicNames.ShortestOfPlayer;
    int _playerNameLengthRangeMax = PublicNames.LongestOfPlayer;
    StringWithTranslation _tooShortNameTextTemlate, _tooLongNameTextTemlate, _cantUseThisNameTextTemlate, _unchosenNameText;

    IPlayerInfoService _playerInfo;
    ILocalizationService _texts;
    IProfanityFilterService _filter;
    IPopupTextMessageService _messages;
    IUserInfoService _users;
    IAudioService _audio;

    void Initialize(IPlayerInfoService playerInfo, ILocalizationService texts, IProfanityFilterService filter,
        IPopupTextMessageService messages, IUserInfoService users, IAudioService audio) =>
        (_playerInfo, _texts, _filter, _messages, _users, _audio) = (playerInfo, texts, filter, messages, users, audio);

    public override void OnShowStart()
    {
        ShowStoredName();
        _saveButton.Interactable = false;
    }

    protected override void OnHideEnd()
    {
        // The opener's callback runs before the update, which is sent whether or not anything was
        // changed.
        _panelData?.OnHideEnd?.Invoke();
        _users.UpdateServerPlayerProfile();
    }

    void INPUT_OnTyped(string typed) => _saveButton.Interactable = true;

    /// <summary>
    /// Submitting keeps the panel open, while the button closes it. The name is read from the field
    /// in both cases, not from the argument.
    /// </summary>
    void INPUT_SavePlayerName(string typed)
    {
        if (TrySavePlayerName()) _audio.PlaySfx("confirm");
    }

    void BUTTON_Save()
    {
        if (TrySavePlayerName()) Close();
    }

    void BUTTON_OpenCustomization() => _panelService.Open<ICustomizationPanel>(new CustomizationPanelData(CustomizationPanelTab.Avatars));

    // Who has no name yet is asked for one, and need not rub out "Player" first.
    void ShowStoredName() => _playerNameText.Value = _playerInfo.PlayerCustomNameIsSet() ? _playerInfo.GetPlayerName() : "";

    bool TrySavePlayerName()
    {
        var name = ShownWords.Clean(_playerNameText.Value);
        // Length and wording are judged on the cleaned name, the same one that is stored.
        var fault = PublicNames.FaultOfPlayer(name, _filter.ContainsBadWord, _playerNameLengthRangeMin, _playerNameLengthRangeMax);
        // A fault without a case here ends as null and is accepted, so a new kind of refusal needs
        // its own line.
        var refusal = fault switch
        {
            NameFault.TooShort => _tooShortNameTextTemlate,
            NameFault.TooLong => _tooLongNameTextTemlate,
            NameFault.Rude => _cantUseThisNameTextTemlate,
            NameFault.Unchosen => _unchosenNameText,
            _ => null,
        };
        // After a refusal the field holds the stored name again, so there is nothing to save until
        // the player types.
        _saveButton.Interactable = refusal == null;
        if (refusal == null)
        {
            // The cleaned name is written back to the field too, so players see exactly what was
            // stored.
            _playerInfo.SetPlayerName(_playerNameText.Value = name);
            return true;
        }

        ShowStoredName();
        _messages.ShowMessage(_texts.GetTranslation(refusal));
        _audio.PlaySfx("error");
        _playerNameText.Focus();
        return false;
    }
}

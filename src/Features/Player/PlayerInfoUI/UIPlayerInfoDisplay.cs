/*
 * Redraws the player's small card when the level, profile icon, avatar or frame changes. One
 * handler serves the four events and reads everything afresh, so it doesn't matter which comes
 * first. OnEnabled and OnDisabled must list the same events: one left subscribed would redraw a
 * disabled card, and would run twice per change after the next enabling.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.PlayerInfo;

/// <summary>Keeps the level and the face on the player's small card.</summary>
public sealed class UIPlayerInfoDisplay : Component
{
    Text _playerLevelText;
    UIPlayerAvatarWithFrame _newAvatarWithFrame;

    IPlayerInfoService _playerInfo;
    ICustomizationService _customization;

    void Initialize(IPlayerInfoService playerInfo, ICustomizationService customization) =>
        (_playerInfo, _customization) = (playerInfo, customization);

    protected override void OnEnabled()
    {
        _playerInfo.OnPlayerLevelChanged += UpdateUI;
        _playerInfo.OnPlayerAvatarIconChanged += UpdateUI;
        _customization.OnEquippedAvatarChanged += UpdateUI;
        _customization.OnEquippedFrameChanged += UpdateUI;
        // Catches up with what changed while the card was disabled.
        UpdateUI();
    }

    protected override void OnDisabled()
    {
        _playerInfo.OnPlayerLevelChanged -= UpdateUI;
        _playerInfo.OnPlayerAvatarIconChanged -= UpdateUI;
        _customization.OnEquippedAvatarChanged -= UpdateUI;
        _customization.OnEquippedFrameChanged -= UpdateUI;
    }

    void UpdateUI()
    {
        // This level already counts from 1, so nothing is added.
        _playerLevelText.Value = $"{_playerInfo.GetPlayerLevel()}";
        _newAvatarWithFrame.ShowPlayer(_customization.GetPlayerCustomizationInfo());
    }
}

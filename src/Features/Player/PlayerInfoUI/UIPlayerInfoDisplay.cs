using Brimvale.Common.Customization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.PlayerInfo;

/// <summary>The player's small card: name, level and face. It opens the profile.</summary>
public sealed class UIPlayerInfoDisplay : Component
{
    Text _playerLevelText;
    UIPlayerAvatarWithFrame _newAvatarWithFrame;

    IPlayerInfoService _playerInfo;
    IPanelService _panels;
    ICustomizationService _customization;

    void Initialize(IPlayerInfoService playerInfo, IPanelService panels, ICustomizationService customization) =>
        (_playerInfo, _panels, _customization) = (playerInfo, panels, customization);

    protected override void OnEnabled()
    {
        _playerInfo.OnPlayerLevelChanged += UpdateUI;
        _playerInfo.OnPlayerAvatarIconChanged += UpdateUI;
        _customization.OnEquippedAvatarChanged += UpdateUI;
        _customization.OnEquippedFrameChanged += UpdateUI;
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
        _playerLevelText.Value = $"{_playerInfo.GetPlayerLevel()}";
        _newAvatarWithFrame.ShowPlayer(_customization.GetPlayerCustomizationInfo());
    }

    void BUTTON_OpenPlayerProfilePanel() => _panels.Open<IPlayerProfilePanel>();
}

/*
 * Draws the equipped avatar and frame, and redraws them when one of them changes. Three events
 * from two services lead to the same `UpdatePlayerAvatar`, which reads the whole customization
 * afresh, so their order doesn't matter.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.UI.Customization;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The face and the frame that the player wears.</summary>
public sealed class PlayerAvatarDisplay : Component
{
    UIPlayerAvatarWithFrame _newAvatarWithFrame;
    IPlayerInfoService _playerInfo;
    ICustomizationService _customization;

    void Construct(IPlayerInfoService playerInfo, ICustomizationService customization) =>
        (_playerInfo, _customization) = (playerInfo, customization);

    public void UpdatePlayerAvatar() => _newAvatarWithFrame.ShowPlayer(_customization.GetPlayerCustomizationInfo());

    protected override void OnEnabled()
    {
        // Each subscription here has its counterpart in `OnDisabled`; add or remove them in pairs.
        _playerInfo.OnPlayerAvatarIconChanged += UpdatePlayerAvatar;
        _customization.OnEquippedAvatarChanged += UpdatePlayerAvatar;
        _customization.OnEquippedFrameChanged += UpdatePlayerAvatar;
        // Changes made while the component was disabled raised no call here, so it catches up now.
        UpdatePlayerAvatar();
    }

    protected override void OnDisabled()
    {
        _playerInfo.OnPlayerAvatarIconChanged -= UpdatePlayerAvatar;
        _customization.OnEquippedAvatarChanged -= UpdatePlayerAvatar;
        _customization.OnEquippedFrameChanged -= UpdatePlayerAvatar;
    }
}

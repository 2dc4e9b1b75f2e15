/*
 * Shows an avatar by its id: the picture comes from `IPlayerInfoService`, the name from
 * `ICustomizationService`.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Common.RewardsDisplay;

public sealed class UIAvatarRewardDisplay : UIRewardDisplayItemBase
{
    UIPlayerOldAvatar _avatar;
    Text? _avatarNameText;
    IPlayerInfoService _playerInfo;
    ICustomizationService _customization;

    void Construct(IPlayerInfoService playerInfo, ICustomizationService customization) =>
        (_playerInfo, _customization) = (playerInfo, customization);

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Another kind of reward, or an id without an icon, leaves picture and name untouched.
        if (rewardInfo is not IAvatarRewardInfo info || _playerInfo.GetAvatarIconDefinition(info.GetAvatarID()) is not { } icon) return;
        _avatar.ShowPlayer(icon);
        // The name is looked up only when the template has a text for it.
        _avatarNameText?.Key = _customization.GetAvatarDefinitionById(info.GetAvatarID()).Name.Key;
    }
}

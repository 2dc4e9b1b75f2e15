/*
 * Previews a frame on the avatar that the player has equipped when `Display` is called; a later
 * change of avatar isn't followed.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A frame, around the player's own face.</summary>
public sealed class UIFrameRewardDisplay : UIRewardDisplayItemBase
{
    UIPlayerAvatarWithFrame _avatar;
    Text? _frameNameText;
    ICustomizationService _customization;

    void Initialize(ICustomizationService customization) => _customization = customization;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // For another kind of reward only the base class's part is shown.
        if (rewardInfo is not IFrameRewardInfo info) return;
        // Looked up outside the optional name text, since the picture needs it too.
        var frame = _customization.GetFrameDefinitionById(info.GetFrameId());
        _avatar.ShowAvatar(_customization.EquippedAvatar.Definition);
        _avatar.ShowFrame(frame);
        _frameNameText?.Key = frame.Name.Key;
    }
}

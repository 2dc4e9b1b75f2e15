using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

/// <summary>Any player's face in its frame, as large as its box. What it isn't given stays as it was.</summary>
public sealed class UIPlayerAvatarWithFrame : Component
{
    Image avatarImage;
    Image frameImage;
    Image frameBGImage;

    public void ShowPlayer(IPlayerCustomizationInfo? player)
    {
        ShowAvatar(player?.GetAvatarDefinition());
        ShowFrame(player?.GetFrameDefinition());
    }

    public void ShowAvatar(IPlayerAvatarDefinition? avatarDefinition)
    {
        if (avatarDefinition != null) avatarImage.Sprite = avatarDefinition.Icon;
    }

    public void ShowFrame(IPlayerFrameDefinition? frameDefinition)
    {
        if (frameDefinition != null) (frameImage.Sprite, frameBGImage.Sprite) = (frameDefinition.Frame, frameDefinition.Background);
    }
}

using System.Numerics;
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

/// <summary>Any player's face in its frame, as large as its box. What it isn't given stays as it was.</summary>
public sealed class UIPlayerAvatarWithFrame : Component
{
    const float FaceShare = 176f / 256;
    const float CornerShare = 40f / 256;

    Portrait avatarImage;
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

    // A box that stretches, as in a reward's tile, knows its size only once it has been laid out.
    protected override void OnEnabled() => FitFace();

    protected override void OnLateUpdate() => FitFace();

    void FitFace()
    {
        var side = frameImage.Bounds.Width > 0 ? frameImage.Bounds.Width : GetComponent<Box>()!.Size.X;
        (avatarImage.Size, avatarImage.Radius) = (new Vector2(side * FaceShare), side * CornerShare);
    }
}

using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Customization;

/// <summary>An icon of the profile on its colour, without a frame.</summary>
public sealed class UIPlayerOldAvatar : Component
{
    Image _avatarImage;
    Graphic _bgImage;

    public void ShowPlayer(IPlayerAvatarIconDefinition avatarIconDefinition) =>
        (_avatarImage.Sprite, _bgImage.Color) = (avatarIconDefinition.GetIcon(), avatarIconDefinition.GetIconBackgroundColor());
}

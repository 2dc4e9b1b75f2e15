using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Places;

/// <summary>A face under its owner's name.</summary>
public sealed class UIPlayerPodiumAvatar : Component
{
    UIPlayerAvatarWithFrame _playerAvatar;
    Text _playerName;

    /// <summary>Hides itself for nobody.</summary>
    public void Display(Place? place)
    {
        Object.SetActive(place != null);
        if (place == null) return;
        _playerAvatar.ShowPlayer(place.Face);
        place.WriteNameInto(_playerName);
    }
}

using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Places;

/// <summary>A face under its owner's name.</summary>
public sealed class UIPlayerPodiumAvatar : Component
{
    UIPlayerAvatarWithFrame _playerAvatar;
    Text _playerName;

    /// <summary>Shown for nobody; without it, the whole step hides.</summary>
    SceneObject? _vacant;

    public void Display(Place? place)
    {
        _vacant?.SetActive(place == null);
        _playerAvatar.Object.SetActive(place != null);
        _playerName.Object.SetActive(place != null);
        Object.SetActive(place != null || _vacant != null);
        if (place == null) return;
        _playerAvatar.ShowPlayer(place.Face);
        place.WriteNameInto(_playerName);
    }
}

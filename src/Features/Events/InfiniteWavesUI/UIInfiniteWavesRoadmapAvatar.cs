using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Places;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>A face on the road: under its name, or under a bubble if it is the player's.</summary>
public sealed class UIInfiniteWavesRoadmapAvatar : Component
{
    UIPlayerAvatarWithFrame _playerAvatar;
    Text _playerName;
    SceneObject _you;

    public void Show(Place? player)
    {
        Object.SetActive(player != null);
        if (player == null) return;
        _playerAvatar.ShowPlayer(player.Face);
        _you.SetActive(player.IsOwn);
        _playerName.Object.SetActive(!player.IsOwn);
        player.WriteNameInto(_playerName);
    }
}

using Brimvale.Common.Players;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerInfo;

/// <summary>Keeps a text at the player's name.</summary>
public sealed class PlayerNameDisplay : Component
{
    Text _playerNameText;
    IPlayerInfoService _playerInfo;

    void Construct(IPlayerInfoService playerInfo) => _playerInfo = playerInfo;

    protected override void OnEnabled()
    {
        _playerInfo.OnPlayerNameChanged += UpdatePlayerName;
        UpdatePlayerName();
    }

    protected override void OnDisabled() => _playerInfo.OnPlayerNameChanged -= UpdatePlayerName;

    void UpdatePlayerName() => _playerNameText.Value = _playerInfo.GetPlayerName();
}

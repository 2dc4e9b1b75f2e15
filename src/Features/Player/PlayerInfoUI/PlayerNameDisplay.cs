/*
 * Follows the player's name while enabled. It draws once after subscribing, to catch a change made
 * while it was off, and unsubscribes when disabled so that the service no longer calls it.
 */
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.PlayerInfo;

/// <summary>Keeps a text at the player's name, or at "You" until there is one.</summary>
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

    /// <summary>
    /// Null means no chosen name, so the default name itself is not passed on.
    /// </summary>
    void UpdatePlayerName() =>
        _playerNameText.ShowPlayerName(_playerInfo.PlayerCustomNameIsSet() ? _playerInfo.GetPlayerName() : null, isOwn: true);
}

/*
 * Lists the profile icons and the default one. Loading fails without a default, so
 * PlayerInfoService can equip it without a null check.
 */
using Brimvale.Common.Players;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoConfig : Definition
{
    List<PlayerAvatarIconDefinition> _playerAvatarIconDefinitions = [];
    PlayerAvatarIconDefinition _defaultAvatarIconDefinition;

    public IReadOnlyList<IPlayerAvatarIconDefinition> GetPlayerAvatarIconDefinitions() => _playerAvatarIconDefinitions;
    public IPlayerAvatarIconDefinition GetDefaultAvatarIconDefinition() => _defaultAvatarIconDefinition;
    /// <summary>
    /// Null for an unknown id; if two icons share an id, the first is found.
    /// </summary>
    public IPlayerAvatarIconDefinition? GetAvatarIconDefinitionById(string id) => _playerAvatarIconDefinitions.Find(icon => icon.Id == id);

    protected override void OnLoaded()
    {
        if (_defaultAvatarIconDefinition == null) throw new InvalidDataException("there is no default icon");
    }
}

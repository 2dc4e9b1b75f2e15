/*
 * Holds one profile icon: its picture, its background colour and how it is unlocked. The unlock
 * condition is validated as soon as the definition has loaded, not when a player first comes upon
 * the icon.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerAvatarIconDefinition : ScriptableObjectWithId, IPlayerAvatarIconDefinition
{
    string _icon = "";
    Color _backgroundColor = Color.White;
    bool _isUnlockedByDefault;
    PlayerAvatarIconUnlockCondition _unlockCondition = new();

    public string GetIcon() => _icon;
    public Color GetIconBackgroundColor() => _backgroundColor;
    public bool IsUnlockedByDefault() => _isUnlockedByDefault;
    public PlayerAvatarIconUnlockCondition GetUnlockCondition() => _unlockCondition;

    protected override void OnLoaded() => _unlockCondition.Validate();
}

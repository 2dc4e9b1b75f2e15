/*
 * Describes a guild's emblem as an icon upon a background. GuildAvatarDefinition pairs the two,
 * which GuildConfig picks from its lists, and both parts get their identity from
 * ScriptableObjectWithId. The parts can only be read from outside, so one definition can serve
 * many emblems.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed record GuildAvatarDefinition(IGuildAvatarIconDefinition Icon, IGuildAvatarBackgroundDefinition Background)
    : IGuildAvatarDefinition
{
    public IGuildAvatarIconDefinition GetIcon() => Icon;
    public IGuildAvatarBackgroundDefinition GetBackground() => Background;
}

public sealed class GuildAvatarIconDefinition : ScriptableObjectWithId, IGuildAvatarIconDefinition
{
    string _sprite = "";

    public string GetSprite() => _sprite;
}

public sealed class GuildAvatarBackgroundDefinition : ScriptableObjectWithId, IGuildAvatarBackgroundDefinition
{
    string _sprite = "";
    Template? _shortcutPrefab;
    string _colorRamp = "";

    public string Sprite => _sprite;
    public Template? ShortcutPrefab => _shortcutPrefab;
    public string ColorRamp => _colorRamp;
}

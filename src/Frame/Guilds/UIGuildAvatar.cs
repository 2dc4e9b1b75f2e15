/*
 * Shows an emblem by taking both sprites from one definition, which it keeps for callers to ask
 * for. The overload for a guild finds the definition by the guild's two icon ids and passes it on.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A guild's emblem on its field.</summary>
public sealed class UIGuildAvatar : Component
{
    Image _background;
    Image _icon;

    /// <summary>
    /// Null until the first Refresh.
    /// </summary>
    IGuildAvatarDefinition? _definition;

    public IGuildAvatarDefinition? GetGuildAvatarDefinition() => _definition;

    public void Refresh(IGuildAvatarDefinition definition)
    {
        _definition = definition;
        _icon.Sprite = definition.GetIcon().GetSprite();
        _background.Sprite = definition.GetBackground().Sprite;
    }

    public void Refresh(IGuildInfo info, IGuildService guildService) =>
        Refresh(guildService.GetConfig().FindAvatarDefinition(info.GetMainIconID(), info.GetBackgroundIconID()));
}

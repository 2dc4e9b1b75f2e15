using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>A guild's emblem on its field.</summary>
public sealed class UIGuildAvatar : Component
{
    Image _background;
    Image _icon;

    public void Refresh(IGuildInfo info)
    {
        _background.Sprite = Drawing("guild-field-", info.GetBackgroundIconID(), "wood");
        _icon.Sprite = Drawing("guild-emblem-", info.GetMainIconID(), "oak");
    }

    // The ids are another player's words, and may be those of a later version.
    string Drawing(string kind, string id, string fallback) => kind + (World.Art.Names.Contains(kind + id) ? id : fallback);
}

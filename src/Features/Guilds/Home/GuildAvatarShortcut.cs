using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The emblem, name and level of the player's guild on its button at home.</summary>
public sealed class GuildAvatarShortcut : Component
{
    Text _guildName, _guildLv;
    string _lvTemplate = "{0}";
    Image _guildIcon;

    IGuildService _guildService;
    IGuildProgressionService _guildProgressionService;

    void Construct(IGuildService guildService, IGuildProgressionService guildProgressionService) =>
        (_guildService, _guildProgressionService) = (guildService, guildProgressionService);

    protected override void OnEnabled()
    {
        _guildService.OnGuildChanged += RefreshFromGuildService;
        RefreshFromGuildService();
    }

    protected override void OnDisabled() => _guildService.OnGuildChanged -= RefreshFromGuildService;

    void RefreshFromGuildService()
    {
        if (_guildService.GetPlayerGuildHandler() is not { } guild) return;
        _guildName.Value = guild.GetGuildDetails().GetGuildInfo().GetName();
        _guildLv.Value = string.Format(_lvTemplate, _guildProgressionService.GetOwnLevel());
        _guildIcon.Sprite = guild.GetGuildAvatarIconDefinition().GetIcon().GetSprite();
    }
}

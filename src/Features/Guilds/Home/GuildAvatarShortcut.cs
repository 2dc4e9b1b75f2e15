/*
 * Keeps the guild's name, level and emblem current on a button while the component is enabled.
 * Guild changes and experience changes both lead to the same full refresh, which reads everything
 * anew from the two services.
 */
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
        _guildProgressionService.OnGuildXpChanged += OnGuildXpChanged;
        // Events raised while the component was disabled were missed, so enabling must catch up at
        // once.
        RefreshFromGuildService();
    }

    protected override void OnDisabled()
    {
        _guildService.OnGuildChanged -= RefreshFromGuildService;
        _guildProgressionService.OnGuildXpChanged -= OnGuildXpChanged;
    }

    /// <summary>
    /// The amount is ignored: the refresh asks the progression service for the level instead of
    /// working it out.
    /// </summary>
    void OnGuildXpChanged(long xp) => RefreshFromGuildService();

    void RefreshFromGuildService()
    {
        var known = _guildService.GetUserGuildInfo();
        _guildName.Value = known.GetName();
        _guildLv.Value = string.Format(_lvTemplate, _guildProgressionService.GetOwnLevel());
        _guildIcon.Sprite = _guildService.GetConfig().FindAvatarDefinition(known.GetMainIconID(), known.GetBackgroundIconID()).GetIcon()
            .GetSprite();
    }
}

/*
 * Carries the guild that the info popup shows, and for the player's own guild also its handler,
 * from which the second constructor takes the guild.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Guild;

public interface IUIGuildInfoPopup : IUIPanel;

public sealed record UIGuildInfoPopupData(ITolvatGuild Guild) : UIPanelData
{
    public UIGuildInfoPopupData(IPlayerGuildHandler handler) : this(handler.GetGuild()) => PlayerGuildHandler = handler;

    /// <summary>None when the guild is not the player's own.</summary>
    public IPlayerGuildHandler? PlayerGuildHandler { get; set; }

    public ITolvatGuild Guild { get; set; } = Guild;
}

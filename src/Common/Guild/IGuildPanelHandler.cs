namespace Brimvale.Common.Guild;

/// <summary>Opens the guilds' screens from anywhere in the hub.</summary>
public interface IGuildPanelHandler
{
    Task OpenHUBScreen(IPlayerGuildHandler playerGuildHandler);
    Task OpenGuildBossRaidPanel(IPlayerGuildHandler playerGuildHandler);
}

using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.MainMenu;

namespace Brimvale.UI.Guilds;

/// <summary>The hub's tab of the guilds: leads into the player's own, or to the search for one.</summary>
public sealed class GuildsTab(IGuildService guildService, IGuildPanelHandler guildPanelHandler) : IMainMenuTab
{
    public EMainMenuPanels Tab => EMainMenuPanels.Guilds;
    public bool IsScreen => true;

    public Task OpenAsync(SceneObject content)
    {
        guildService.TriggerMainButtonClicked(locked: false);
        guildPanelHandler.FetchGuildData(
            onSuccessWithGuild: guild => guildPanelHandler.OpenHUBScreen(guild).LogFailure(),
            onSuccessWithoutGuild: () => guildPanelHandler.OpenGuildsSuggestionScreen().LogFailure(),
            onFailure: OpenWhatIsKnown);
        return Task.CompletedTask;
    }

    // The failure has been told. A guild that was loaded before can still be looked at.
    void OpenWhatIsKnown()
    {
        if (guildService.GetPlayerGuildHandler() is { } guild) guildPanelHandler.OpenHUBScreen(guild).LogFailure();
    }
}

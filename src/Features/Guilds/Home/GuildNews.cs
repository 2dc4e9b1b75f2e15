using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Guilds;

/// <summary>Asks every so often what others have done, while the player looks at their guild or waits to be let into one.</summary>
public sealed class GuildNews(IPanelService panels, IGuildPanelHandler screens, IGuildService guilds, IGuildEffortService effort,
    IGuildExplorerService explorer, IGuildFeedService feed, GameClock clock) : ITickable
{
    double _next;

    public void Tick()
    {
        if (clock.RealTime < _next) return;
        _next = clock.RealTime + feed.GetConfig().GetChatRefreshDelaySeconds();
        if (guilds.HasGuild() && panels.IsOpen<IUIGuildHUBScreen>())
        {
            guilds.FetchGuildData(null, null, displayError: false);
            effort.Fetch();
        }
        else if (!guilds.HasGuild() && explorer.GetJoinedRequests().Count > 0 && panels.IsOpen<IUIGuildExplorerScreen>())
        {
            screens.AskWhetherAccepted();
            explorer.FetchJoinedRequests();
        }
    }
}

/*
 * Binds the guild services to their implementations. Configs, repositories and analytics that
 * serve a single service are bound in that service's sub-container, while the backend and error
 * services are bound outside, where several services need them.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The player's guild: membership, chat, the search for one, and the tables that its other services read.</summary>
public sealed class GuildInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGuildErrorsConfig>().FromDefinition();
        Container.Bind<IGuildErrorsService>().To<GuildErrorsServiceCore>().IfNotBound();
        // GuildService and GuildFeedService have to share one instance, since each hears through
        // its events what the other's calls bring back.
        Container.Bind<IGuildBackendService>().To<GuildBackendService>();

        Container.Bind<IGuildService>().To<GuildService>().Eager().IfNotBound().FromSubContainer(sub =>
        {
            sub.Bind<IGuildRepository>().To<GuildRepository>();
            sub.Bind<IGuildConfig>().FromDefinition();
            sub.Bind<TolvatGuildData>();
            sub.Bind<IGuildCachedDataHandler>().To<GuildCachedDataHandler>();
            sub.Bind<IGuildAnalyticsService>().To<GuildAnalyticsService>();
        });
        // It works only through the events it subscribes to in its constructor, so it must be
        // created without anyone asking for it.
        Container.Bind<FormerGuild>().Eager();
        Container.Bind<IGuildExplorerService>().To<GuildExplorerService>().IfNotBound().FromSubContainer(sub =>
        {
            sub.Bind<IGuildExplorerBackendService>().To<GuildExplorerBackendService>();
            sub.Bind<IGuildExplorerConfig>().FromDefinition();
        });
        Container.Bind<IGuildFeedService>().To<GuildFeedService>().FromSubContainer(sub =>
        {
            sub.Bind<IGuildFeedConfig>().FromDefinition();
            sub.Bind<IGuildFeedAnalyticsService>().To<GuildFeedAnalyticsService>();
        });
    }
}

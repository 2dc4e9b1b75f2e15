/*
 * Binds IGuildTokensService to an eagerly created GuildTokensService, with its data and repository
 * bound inside its own sub-container.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IGuildTokensService>().To<GuildTokensService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<GuildTokensData>();
        sub.Bind<GuildTokensRepository>();
    });
}

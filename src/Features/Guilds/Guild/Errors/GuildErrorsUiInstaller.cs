using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>Shows guild errors on the screen. It comes before <see cref="GuildInstaller"/>, which otherwise has them logged.</summary>
public sealed class GuildErrorsUiInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IGuildErrorsService>().To<GuildErrorsService>();
}

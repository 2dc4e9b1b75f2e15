using Brimvale.Common.Guild;
using Brimvale.Common.MainMenu;

namespace Brimvale.UI.Guilds;

/// <summary>The guilds' screens, for a scene that has panels.</summary>
public sealed class UIGuildInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGuildPanelHandler>().To<GuildPanelHandler>().IfNotBound();
        Container.BindAll<GuildNews>();
        Container.Bind<IMainMenuTab>().To<GuildsTab>();
    }
}

using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Pantheon;

/// <summary>What the league's screens share beyond one visit to the hub.</summary>
public sealed class LeagueScreensInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PantheonMainPanelHeroAnimationFlags>();
        Container.Bind<ICheatPage>().To<PantheonMainCheats>();
    }
}

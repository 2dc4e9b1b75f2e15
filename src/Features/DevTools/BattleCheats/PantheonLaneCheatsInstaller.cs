using Brimvale.Engine.Platform;

namespace Brimvale.Features.Cheats;

/// <summary>Gives each lane of the league cheats of its own, in a development build.</summary>
public sealed class PantheonLaneCheatsInstaller : ComponentInstaller
{
    Application _application;

    void Construct(Application application) => _application = application;

    public override void InstallBindings()
    {
        if (!_application.IsDevelopmentBuild) return;
        Container.Bind<IPantheonBattleLaneCheatsService>().To<PantheonBattleLaneCheatsService>();
        Container.Bind<IHeroRuntimeStatsAccessor>().To<HeroRuntimeStatsAccessor>();
    }
}

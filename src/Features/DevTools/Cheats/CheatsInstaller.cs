/*
 * Registers the cheat services and the pages of the cheat menu, depending on the kind of build.
 * The accessor for hero stats is bound ahead of the check and so exists in a release as well;
 * everything else is bound only in a development build. Code that also runs in a release must
 * therefore manage without those services.
 */
using Brimvale.Engine.Platform;
using Brimvale.Features.AutoBattler;
using Brimvale.UI.MainMenuCheats;

namespace Brimvale.Features.Cheats;

/// <summary>A release binds no cheat, whatever its stored settings say.</summary>
public sealed class CheatsInstaller : Installer
{
    Application _application;

    void Construct(Application application) => _application = application;

    public override void InstallBindings()
    {
        Container.Bind<IHeroRuntimeStatsAccessor>().To<HeroRuntimeStatsAccessor>();
        // A new cheat belongs below this line; bound above it, it would end up in a release.
        if (!_application.IsDevelopmentBuild) return;

        Container.Bind<ICheatsService>().To<CheatsService>();
        Container.Bind<SaveFileSlots>();
        Container.Bind<IBattleCheatsService>().To<BattleCheatsService>();
        Container.Bind<IChapterStatsCheatsService>().To<ChapterStatsCheatsService>();
        Container.Bind<IAutoBattlerService>().To<AutoBattlerService>();
        Container.Bind<RecentLog>().Eager();

        Container.Bind<IDebugLeaderboardPopulatorService>().To<DebugLeaderboardPopulatorService>();

        Container.Bind<ICheatPage>().To<HeroCheats>();
        Container.Bind<ICheatPage>().To<ServerCheats>();
        Container.Bind<ICheatPage>().To<CampaignCheats>();
        Container.BindAll<PlannedGrowth>();
        Container.Bind<ICheatPage>().To<WalletCheats>();
        Container.Bind<ICheatPage>().To<SaveCheats>();
        Container.Bind<ICheatPage>().To<FakeStatsCheatsDisplay>();
    }
}

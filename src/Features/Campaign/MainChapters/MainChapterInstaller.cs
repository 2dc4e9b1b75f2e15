/*
 * Wires up the main chapters: battle statistics, analytics, saved progress, stages, stats and
 * rewards. The chapter service and the battle service each get their data and repository from a
 * sub-container of their own, and the stages come from reading the chapter sheets.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Stages;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IBattleStatisticsContainer>().To<BattleStatisticsContainer>();
        Container.Bind<IHeroWaveDamageTracker>().To<HeroWaveDamageTracker>();
        Container.Bind<IMainChapterAnalytics>().To<MainChapterAnalytics>().FromSubContainer(sub => sub.Bind<PlayerSnapshot>());
        Container.Bind<ChaptersConfig>().FromDefinition();
        // The container creates the sheet reader, so its content folder, definitions and configs
        // are injected before Load runs.
        Container.Bind<StagesContainer>().FromMethod(container => container.Create<WaveSheet>().Load());
        // Eager because the constructor itself does work: it registers with the analytics and
        // subscribes to loading and version changes.
        Container.BindAll<MainChapterService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<MainChapterData>();
            sub.Bind<MainChapterRepository>();
        });
        Container.BindAll<MainChaptersBattleService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<ChapterLevelData>();
            sub.Bind<MainChapterLevelRepository>();
        });
        Container.Bind<IMainChapterMetaStatsProvider>().To<MainChapterMetaStatsProvider>();
        Container.Bind<IScenarioHeroLevelProvider>().To<ScenarioHeroLevelProvider>();
        Container.BindAll<MainChapterRewardsService>();
    }
}

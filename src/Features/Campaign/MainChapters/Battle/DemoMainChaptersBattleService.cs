/*
 * Runs a try-out battle on one fixed chapter with the demo hero's own stats. InitializeBattle
 * makes sure that a demo hero is chosen and puts this battle in front of the campaign's for
 * analytics, and Dispose takes it away again. When the level is set up, the hero's stats are
 * worked out from a temporary container and stored in the level data. The installer binds this
 * service as the scene's battle service.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>A battle in which a hero is tried out with all his perks. Nothing of it is saved, nor of the player's in it.</summary>
public sealed class DemoMainChaptersBattleService(IMainChapterService chapters, IHeroesService heroes, IMainChapterAnalytics analytics)
    : ABattleService, IDisposable
{
    /// <summary>
    /// Counted from 1, as the chapter service expects. The level data counts from 0 and so gets 1.
    /// </summary>
    const int Chapter = 2;

    public override StageInfo GetStageInfo() => chapters.GetStageInfoForChapter(Chapter)!;

    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(Chapter);

    public override void InitializeBattle(bool isChapterLevelInProgress)
    {
        // InitializeNewLevelData reads the demo hero's id without a fallback, so one must be
        // equipped by then.
        if (string.IsNullOrEmpty(chapters.GetEquippedDemoHeroId())) chapters.EquipDemoHero(chapters.GetEquippedHeroId());
        analytics.SetDemoBattle(this);
        // A try-out is started afresh whatever the caller passes.
        base.InitializeBattle(isChapterLevelInProgress: false);
    }

    public void Dispose() => analytics.SetDemoBattle(null);

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        var heroId = chapters.GetEquippedDemoHeroId()!;
        using var metaStats = new MetaStatsContainer();
        var own = heroes.GetHeroServiceItem(heroId)!.GetHeroDemoMetaStatsProvider();
        // Not every provider needs disposing; for one that doesn't, this is null and the using
        // does nothing.
        using var following = own as IDisposable;
        metaStats.RegisterProvider(own);
        var stats = metaStats.CreateRuntimeStatsContainer();
        // The stats are folded into base values while the provider and its container are still
        // alive, as both are disposed when this method ends.
        stats.CollapseStatsIntoBaseValues();
        level.ChapterIndex = Chapter - 1;
        level.PlayerUnitWithStats = new UnitWithStats(heroId, stats);
    }
}

/// <summary>Gives everything in the scene a service that ends with it.</summary>
public sealed class DemoBattleInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>().To<DemoMainChaptersBattleService>();
}

/*
 * Runs the battle of one stage. InitializeNewLevelData begins the stage, stores its chapter and
 * stage data and builds the units; WinStage or LoseStage then ends it. The two getters return what
 * was stored there, so they are of use only after it.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushBattleService(IBattleRushService rush, IBattleRushAnalyticsService analytics, IMainChapterService chapters,
    IMainChapterMetaStatsProvider metaStats, IMainChaptersBattleService chapterBattle, IGameFlowService gameFlow)
    : ABattleService, IBattleRushBattleService
{
    IChapterDefinition _chapterDefinition;
    StageInfo _stageInfo;
    bool _isUndecided;

    public override StageInfo GetStageInfo() => _stageInfo;
    public override IChapterDefinition GetChapterDefinition() => _chapterDefinition;

    public void WinStage()
    {
        if (!TryDecide()) return;

        rush.SetAttemptsCount(0);
        rush.EndStage(win: true);
    }

    public void LoseStage()
    {
        if (!TryDecide()) return;

        // Reported before the stage ends, while the service still describes the lost battle.
        // Indexes count from 0, so wave index 4 is reported as wave 5.
        analytics.TrackBattleRushBattleFinished(
            GetWaveIndex() + 1, rush.GetSelectionIndex() + 1, rush.GetAttemptsCount(), IsCurrentWaveIsBoss(), hasWon: false);
        rush.EndStage(win: false);
    }

    public void GoToMainMenu() => gameFlow.GoToBattleRushMainMenuScenePreloader();

    // A stage keeps no count of its own: its presses are reported with the chapter's.
    public override int GetNbRefreshButtonClicked() => chapterBattle.GetNbRefreshButtonClicked();
    public override void IncrementNbRefreshButtonClicked() => chapterBattle.IncrementNbRefreshButtonClicked();

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        // Comes before the definitions are read, so that they are those of the stage just begun.
        rush.BeginStage();
        (_chapterDefinition, _stageInfo) = (rush.GetCurrentDifficultyChapterDefinition(), rush.GetCurrentDifficultyStageInfo());
        _isUndecided = true;

        var stats = metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer();
        stats.CollapseStatsIntoBaseValues();
        level.PlayerUnitWithStats = new UnitWithStats(chapters.GetEquippedHeroId(), stats);
        level.PetUnitsWithStats = CreateEquippedPetUnits();
    }

    /// <summary>
    /// True for the first call after a level is set up and false from then on, so a stage ends
    /// once: a loss that comes after a win changes nothing and is not reported.
    /// </summary>
    bool TryDecide()
    {
        var wasUndecided = _isUndecided;
        _isUndecided = false;
        return wasUndecided;
    }
}

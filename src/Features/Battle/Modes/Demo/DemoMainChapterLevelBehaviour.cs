/*
 * Builds a trial battle from the shared wave level by overriding its hooks and the methods that
 * create its states. Some states are demo versions of their own, while others are the usual ones
 * with a flag changed right after creation. Leaving goes through the game flow's own exit for demo
 * battles.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a battle in which a hero is tried out. It pays nothing, costs nothing and offers no revive.</summary>
public sealed class DemoMainChapterLevelBehaviour : AWaveLevelBehaviour
{
    public override string LeaveWarningKey => "demo.leave";

    protected override bool IsExtraPick => true;
    protected override bool CountsDeeds => false;

    /// <summary>
    /// Does nothing, so a request to skip ahead leaves the trial at the wave it is in.
    /// </summary>
    public override void GoToBossWave() { }

    protected override void InitializeLevelComponents()
    {
        base.InitializeLevelComponents();
        Services.Resolve<ExperienceDropBehaviour>().DropsRaceBalls = false;
    }

    protected override void GotoMainMenu() => Services.Resolve<IGameFlowService>().GoToMainMenuFromDemoBattle();
    protected override BattleStartState CreateBattleStartState() => Services.Create<DemoBattleStartState>();
    protected override SelectSkillState CreateSelectSkillState() => Services.Create<DemoSelectSkillState>();
    protected override ResultState CreateWinState() => Services.Create<DemoWinState>();
    protected override ResultState CreateLoseState() => Services.Create<DemoLoseState>();

    protected override FightState CreateFightState()
    {
        // The fight is that of a chapter and only the flag tells it apart, so it has to be set
        // before the state is handed over.
        var fight = Services.Create<ChapterFightState>();
        fight.IsTryMode = true;
        return fight;
    }

    protected override RunningState CreateRunningState()
    {
        var running = base.CreateRunningState();
        running.HoldsBossBack = true;
        return running;
    }

    protected override ReviveState CreateReviveState()
    {
        // The revive state keeps its place in the flow, and only its offer is switched off.
        var revive = base.CreateReviveState();
        revive.OffersRevive = false;
        return revive;
    }
}

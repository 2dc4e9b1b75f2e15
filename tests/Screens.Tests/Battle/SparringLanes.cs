/*
 * Provides a small battle scene in which two lanes run the game's shared start, running and fight
 * states side by side. SparringInstaller holds the scene text and binds what both lanes share, and
 * SparringLaneInstaller gives each lane a battle service of its own. That service picks one wave
 * and a chapter depending on whether the lane is the rival's. SparringLaneBehaviour links the
 * states in StartBattle, and either outcome leads to an end state that shows nothing.
 */
using System.Collections;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Lanes;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

// Two lanes in one scene, each of which runs the shared states through one wave.

public sealed class SparringInstaller : ComponentInstaller
{
    /// <summary>
    /// The lanes meet at one line: the near lane ends at 4.54, and the far one, raised by 5.74,
    /// begins 1.2 below its origin, which is 4.54 again. Position and both edges must therefore
    /// change together. LaneTests also relies on the 5.74 and on the order of the lanes.
    /// </summary>
    public const string Scene = """
        <Scene parent="Bootstrap">
          <Installers><GameplaySceneInstaller /></Installers>
          <Object id="rig">
            <SparringInstaller />
            <LevelCameraEffects />
            <SceneCamera position="0 3.06" zoom="0.8" />
          </Object>
          <DamageNumbers />
          <Object basedOn="battle-lane">
            <SparringLaneBehaviour />
            <SparringLaneInstaller />
            <Lane upperEdge="4.54" />
          </Object>
          <Object basedOn="battle-lane" position="0 5.74">
            <SparringLaneBehaviour />
            <SparringLaneInstaller />
            <Lane isRival="true" lowerEdge="-1.2" />
          </Object>
        </Scene>
        """;

    public override void InstallBindings()
    {
        Container.BindAll<GameSpeedHandler>();
        Container.BindInstance(GetComponent<LevelCameraEffects>()!);
        Container.Bind<IEnvironmentScrollAnimationConfig>().To<InPlace>();
    }

    /// <summary>
    /// With speeds and offsets of 0 nothing travels while the background would scroll, so units
    /// stay inside their lane. The duration stays at 1, so the running state still takes time.
    /// </summary>
    sealed class InPlace : IEnvironmentScrollAnimationConfig
    {
        public float GetPlayerMoveSpeed() => 0;
        public float GetEnemyMoveSpeed() => 0;
        public Ease GetScrollEase() => Ease.Linear;
        public float GetEnemyOffset() => 0;
        public float GetPlayerOffset() => 0;
        public float GetScrollDuration() => 1;
        public void SetChangingScrollBg(bool isChanging) { }
    }
}

public sealed class SparringLaneInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>().To<SparringBattleService>();
}

public sealed class SparringBattleService(IMainChapterService chapters, IMainChapterMetaStatsProvider metaStats, Lane lane) : ABattleService
{
    /// <summary>
    /// The stage keeps a single wave of chapter 1: its last one for the rival and its second, index
    /// 1, for the own lane. The chapter must have at least two waves. It is built once, so each
    /// call to GetStageInfo returns the same object.
    /// </summary>
    readonly StageInfo _stage = new() { Waves = [chapters.GetStageInfoForChapter(1)!.Waves[lane.IsRival ? ^1 : 1]] };

    public override StageInfo GetStageInfo() => _stage;

    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(lane.IsRival ? 3 : 1);

    /// <summary>
    /// Both lanes field the equipped hero, but each call creates a fresh stats container, so
    /// changes in one fight stay out of the other.
    /// </summary>
    protected override void InitializeNewLevelData(ABattleLevelData level) => level.PlayerUnitWithStats =
        new UnitWithStats(chapters.GetEquippedHeroId(), metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer());
}

public sealed class SparringLaneBehaviour : ALevelBehaviour
{
    public T Get<T>() where T : notnull => Services.Resolve<T>();

    /// <summary>
    /// The order matters: the battle is initialised before its chapter is asked for the
    /// environment, and the states get their transitions before the first is entered. The path is
    /// start, running, fight, and then the end.
    /// </summary>
    public void StartBattle()
    {
        Battle.InitializeBattle(false);
        SpawnEnvironment(Battle.GetChapterDefinition());
        var (start, running, fight) = (Services.Create<StartState>(), Services.Create<RunningState>(), Services.Create<FightState>());
        start.SetExitTransition(() => Enter(running));
        running.SetSubwaveTransition(() => Enter(fight));
        fight.SetWinTransition(GotoWinStateImmediate);
        // Where a hero could be offered a revival, the lane ends as lost instead, so a fight
        // finishes without input.
        fight.SetReviveTransition(GotoLoseStateImmediate);
        Enter(start);
    }

    public override void GotoWinStateImmediate() => Enter(Services.Create<EndState>());

    public override void GotoLoseStateImmediate() => Enter(Services.Create<EndState>());

    public override void GoToBossWave() { }

    public override void LeaveBattle() { }

    /// <summary>
    /// The shared start state runs with its panel and card steps left empty, as nobody here would
    /// answer them.
    /// </summary>
    sealed class StartState : BattleStartState
    {
        protected override void OpenBattlePanel() { }

        protected override void PrepareCards(UnitBehaviour hero) { }
    }

    sealed class EndState : ResultState
    {
        protected override IEnumerator Play()
        {
            // This makes the method an iterator that finishes at once, so the end state is entered
            // without any result sequence.
            yield break;
        }
    }
}

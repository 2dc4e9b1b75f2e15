/*
 * Plays a wave battle that needs no one at the controls and reports how it went. Scene puts the
 * behaviour on the wave-battle object; from there the battle flow asks the overridden factory
 * methods for its states and gets the nested ones, which leave the battle panel closed, set
 * enemies down at their spawn points and pick a skill by themselves. Results come back through two
 * properties: each pick adds its flag to Choices by way of OnChosen, and reaching the win or
 * revive step sets IsWon.
 */
using System.Collections;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

// A mode without a player, which changes the steps that the practice leaves alone: no display, no run, no panel, no result.

public sealed class UnattendedLevelBehaviour : AWaveLevelBehaviour
{
    public const string Scene = """
        <Scene parent="Bootstrap">
          <Installers><GameplaySceneInstaller /><PracticeInstaller /></Installers>
          <Object basedOn="wave-battle"><UnattendedLevelBehaviour /></Object>
        </Scene>
        """;

    /// <summary>For each choice so far, whether it was an extra one.</summary>
    public List<bool> Choices { get; } = [];

    /// <summary>
    /// Null until the battle is decided, then true from GotoWinState or false from GotoReviveState,
    /// so a caller can wait for it to have a value.
    /// </summary>
    public bool? IsWon { get; private set; }

    protected override bool IsExtraPick => true;

    protected override void InitializeBattle()
    {
        base.InitializeBattle();
        var stats = Battle.GetPlayerUnitWithStats().StatsContainer;
        stats.SetAttribute(SA.SkillPickOnStart, 1);
        stats.SetAttribute(SA.ExtraSkillSelectChance, 100);
        Services.Resolve<BallsGameplayBehaviour>().SetFastMode(true);
    }

    protected override void GotoWinState() => IsWon = true;

    protected override void GotoReviveState() => IsWon = false;

    protected override void GotoMainMenu() { }

    protected override ResultState CreateWinState() => Services.Create<PracticeWinState>();

    protected override ResultState CreateLoseState() => Services.Create<PracticeLoseState>();

    protected override BattleStartState CreateBattleStartState() => Services.Create<StartState>();

    protected override RunningState CreateRunningState() => Services.Create<InstantRunState>();

    protected override SelectSkillState CreateSelectSkillState()
    {
        var choice = Services.Create<InstantChoiceState>();
        // Subscribes before the state is handed to the flow, so that the first choice is recorded
        // too.
        choice.OnChosen += Choices.Add;
        return choice;
    }

    sealed class StartState : BattleStartState
    {
        protected override void OpenBattlePanel() { }
    }

    sealed class InstantRunState : RunningState
    {
        /// <summary>
        /// Repeats the first subwave of the first wave whatever the index is, so the stage needs at
        /// least one wave with one subwave.
        /// </summary>
        protected override SubWaveInfo NextSubwave => Battle.GetStageInfo().Waves[0].Subwaves[0];

        protected override bool LeadsToNewWave => Battle.GetSubwaveIndex() == 0;

        protected override IEnumerator RunTowardsSubWave(SubWaveInfo subwave)
        {
            var spawning = SpawnEnemies(subwave, enemy => enemy.Transform.Position = enemy.SpawnPointPosition);
            // Waits for the spawning to end, because its Result is read on the next line.
            yield return spawning;
            ScaleEnemies(spawning.Result);
        }

        protected override void ScaleEnemies(List<UnitBehaviour> enemies) =>
            Scaler.ScaleUnitsWithPower(enemies, power: 10, lerpedWithWaveIndex: true);
    }

    sealed class InstantChoiceState : SelectSkillState
    {
        public event Action<bool>? OnChosen;

        protected override bool HasLuck => false;

        protected override bool ForcesTakeAll => false;

        protected override IEnumerator Select(SkillSelectionData offer, bool isExtra)
        {
            // Takes whichever card comes first, so the offer must hold at least one.
            Skills.BuySkills(new BuySkillsData([offer.Skills[0]], 0, false, isExtra));
            OnChosen?.Invoke(isExtra);
            yield break;
        }
    }
}

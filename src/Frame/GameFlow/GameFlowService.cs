/*
 * Moves the game between the main menu, the battle modes, migration and the start-up selection
 * through one state machine. The constructor creates the states and gives each scene transition
 * its scenes and a callback that sets the state to enter. A battle mode is a record of its state,
 * way in and way back, so Enter and Leave serve all modes through Travel. Migration leads to the
 * selection state, whose default action then enters either the battle or the main menu.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.FSM;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.States;
using static Brimvale.Core.Constants.ScenesNames;

namespace Brimvale.Launcher.GameFlow;

public sealed class GameFlowService : IGameFlowService, IDisposable
{
    readonly IInstantiator _instantiator;
    readonly IMainChapterService _mainChapterService;
    readonly ISceneTransitionService _sceneTransitionService;
    readonly IGuildBossRaidTransitionService _raidTransitionService;
    readonly FiniteStateMachine _finiteStateMachine;
    readonly MigrationState _migrationState;
    readonly GameModeSelectionState _gameModeSelectionState;
    readonly MainMenuState _mainMenuState;
    readonly ReloadMainMenuTransitionState _reloadTransition, _reloadFromBattleTransition;
    readonly RebootGameTransitionState _rebootTransition;
    readonly Mode _battle, _demoBattle, _autoBattle, _guildBossRaid, _pantheon, _battleRush, _infiniteWaves;

    public GameFlowService(
        IInstantiator instantiator, IMainChapterService mainChapterService, ISceneTransitionService sceneTransitionService,
        IGuildBossRaidTransitionService raidTransitionService)
    {
        _instantiator = instantiator;
        _mainChapterService = mainChapterService;
        _sceneTransitionService = sceneTransitionService;
        _raidTransitionService = raidTransitionService;
        // The machine must exist before the modes, because CreateMode binds its
        // CancelPendingTransition at once. The lambdas below read their fields only when they run.
        _finiteStateMachine = instantiator.Create<FiniteStateMachine>();
        _mainMenuState = instantiator.Create<MainMenuState>();
        _rebootTransition = instantiator.Create<RebootGameTransitionState>();
        _reloadTransition = instantiator.Create<ReloadMainMenuTransitionState>();
        // The main menu may reload itself, so the callback asks for a restart of a state that can
        // already be current. The reload from battle arrives from another state and does without.
        _reloadTransition.SetSceneLoadTransition(MAIN_MENU, MAIN_MENU, () => GoToMainMenu(EMainMenuPanels.Fight, restart: true));

        _reloadFromBattleTransition = instantiator.Create<ReloadMainMenuTransitionState>();
        _reloadFromBattleTransition.SetSceneLoadTransition(MAIN_MENU, BATTLE, () => GoToMainMenu(EMainMenuPanels.Fight));

        _gameModeSelectionState = instantiator.Create<GameModeSelectionState>();
        _gameModeSelectionState.SetTransition(OnGameModeSelectionComplete);
        _migrationState = instantiator.Create<MigrationState>();
        _migrationState.SetTransition(() => _finiteStateMachine.SetCurrentState(_gameModeSelectionState));

        _battle = CreateMode<BattleState>(BATTLE, () => GoToMainMenu(EMainMenuPanels.Fight));
        _demoBattle = CreateMode<DemoBattleState>(DEMO_BATTLE, () => GoToMainMenu(EMainMenuPanels.Heroes));
        _autoBattle = CreateMode<AutoPlayState>(AUTO_BATTLE, () => GoToMainMenu(EMainMenuPanels.Fight));
        _guildBossRaid = CreateMode<GuildBossRaidState>(
            GUILD_BOSS_RAID, GoToMainMenuAndGuildBossRaidPanel, SceneTransitionType.GuildBossRaid);
        _pantheon = CreateMode<PantheonState>(PANTHEON, () => GoToMainMenu(EMainMenuPanels.EndGame), SceneTransitionType.Pantheon);
        // The only way back that chooses no panel before it enters the menu state.
        _battleRush = CreateMode<BattleRushState>(BATTLE_RUSH, () => _finiteStateMachine.SetCurrentState(_mainMenuState));
        _infiniteWaves = CreateMode<InfiniteWavesState>(INFINITE_WAVES, () => GoToMainMenu(EMainMenuPanels.Fight));
    }

    public IState? CurrentState => _finiteStateMachine.CurrentState;
    /// <summary>
    /// ReloadMainMenu doesn't check this itself, so callers have to ask first. The two states match
    /// its two transitions.
    /// </summary>
    public bool CanReloadMainMenu => CurrentState == _mainMenuState || CurrentState == _battle.State;

    /// <summary>
    /// Hands the selection state another action than OnGameModeSelectionComplete, so that action
    /// must itself lead on to the next state.
    /// </summary>
    public void SetTransitionAfterLoadingData(Action action) => _gameModeSelectionState.SetTransition(action);
    public void GoToMigration() => _finiteStateMachine.SetCurrentState(_migrationState);
    public void GoToBattleSceneLoader() => Enter(_battle, restart: true);
    public void GoToMainMenuFromBattle() => Leave(_battle);
    public void GoToDemoBattleSceneLoader() => Enter(_demoBattle);
    public void GoToMainMenuFromDemoBattle() => Leave(_demoBattle);
    public void GoToAutoBattleSceneLoader() => Enter(_autoBattle, restart: true);
    public void GoToMainMenuFromAutoBattle() => Leave(_autoBattle);
    public void GoToGuildBossRaidBattleSceneLoader() => Enter(_guildBossRaid);
    public void GoToMainMenuFromGuildBossRaidBattle() => Leave(_guildBossRaid);
    public void GoToPantheonBattleSceneLoader() => Enter(_pantheon);
    public void GoToMainMenuFromPantheonBattle() => Leave(_pantheon);
    public void GoToBattleRushScenePreloader() => Enter(_battleRush);
    public void GoToBattleRushMainMenuScenePreloader() => Leave(_battleRush);
    public void GoToInfiniteWavesScenePreloader() => Enter(_infiniteWaves);
    public void GoToInfiniteWavesMainMenuScenePreloader() => Leave(_infiniteWaves);

    /// <summary>
    /// The state at the time of the call picks the scene to come from: BATTLE in the battle state,
    /// MAIN_MENU in any other.
    /// </summary>
    public void ReloadMainMenu() =>
        Travel(_mainMenuState, CurrentState == _battle.State ? _reloadFromBattleTransition : _reloadTransition, restart: true);

    public void RebootGame() => Travel(_mainMenuState, _rebootTransition, restart: true);
    public void Dispose() => _finiteStateMachine.Dispose();

    /// <summary>
    /// Battle and auto battle pass restart as true; the other modes leave it false.
    /// </summary>
    void Enter(Mode mode, bool restart = false) => Travel(mode.State, mode.WayIn, restart);
    /// <summary>
    /// Uses the way back of the given mode without looking at CurrentState, so a caller must name
    /// the mode that is running. Leaving the pantheon, for example, names PANTHEON as the scene to
    /// come from.
    /// </summary>
    void Leave(Mode mode) => Travel(_mainMenuState, mode.WayBack);

    void Travel(IState target, ISceneTransitionState way, bool restart = false) =>
        _finiteStateMachine.SetCurrentStateWithTransition(target, way, restart);

    /// <summary>
    /// Builds a mode's state and both transitions. For BATTLE, the way in runs from MAIN_MENU to
    /// BATTLE and the way back from BATTLE to MAIN_MENU, where onReturned decides what is entered.
    /// The overlay applies to the way in only.
    /// </summary>
    Mode CreateMode<TState>(string scene, Action onReturned, SceneTransitionType overlay = SceneTransitionType.Default)
        where TState : IState
    {
        var state = _instantiator.Create<TState>();
        var wayIn = _instantiator.Create<SceneTransitionState>();
        // The callback forces a restart whatever Enter was given, so the state starts anew even if
        // it is current.
        wayIn.SetSceneLoadTransition(scene, MAIN_MENU, () => _finiteStateMachine.SetCurrentState(state, forceRestart: true), overlay);
        // Ties a cancelled way in to the machine, which would otherwise keep the transition
        // pending.
        wayIn.OnTransitionCancelled += _finiteStateMachine.CancelPendingTransition;

        var wayBack = _instantiator.Create<SceneTransitionState>();
        wayBack.SetSceneLoadTransition(MAIN_MENU, scene, onReturned);
        return new Mode(state, wayIn, wayBack);
    }

    // The start-up has already loaded the scene that the same rule chose.
    void OnGameModeSelectionComplete()
    {
        if (!_mainChapterService.ShouldEnterBattleAtStart)
        {
            GoToMainMenu(EMainMenuPanels.Fight);
            return;
        }
        // Cleared before the battle state is entered, so that state already finds the new value.
        // The state is set without WayIn, which would load the scene again.
        _mainChapterService.SetIsChapterLevelInProgress(false);
        _finiteStateMachine.SetCurrentState(_battle.State);
    }

    void GoToMainMenu(EMainMenuPanels tab, bool restart = false)
    {
        // The panel must be chosen before the state is entered, or the menu would start without
        // knowing it.
        _mainMenuState.SetPanelToOpen(tab);
        _finiteStateMachine.SetCurrentState(_mainMenuState, restart);
    }

    void GoToMainMenuAndGuildBossRaidPanel()
    {
        if (_raidTransitionService.ShouldOpenOnMainMenu())
        {
            // The raid service gets the source and the transition service its task, both before
            // the menu state is entered. Nothing in this class completes the source, so whoever
            // opens the raid panel has to, or the gate's task never ends.
            var raidPanelOpened = new TaskCompletionSource<bool>();
            _raidTransitionService.SetRaidOpenCompletionSource(raidPanelOpened);
            _sceneTransitionService.AddPostLoadHoldGate(raidPanelOpened.Task);
        }
        GoToMainMenu(EMainMenuPanels.Fight);
    }

    /// <summary>A battle mode with its ways from and to the main menu.</summary>
    sealed record Mode(IState State, SceneTransitionState WayIn, SceneTransitionState WayBack);
}

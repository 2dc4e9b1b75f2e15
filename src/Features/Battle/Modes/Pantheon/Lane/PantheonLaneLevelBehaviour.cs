/*
 * Ties one lane's services, units and states together and answers the match's orders with events.
 * OnCreated resolves what lives in the lane; StartBattle then sets up battle data, scenery and
 * components and enters the first state. Once the heroes are there, InitializeOpponent joins the
 * two lanes, which the opponent properties and bonus mode need. A failed start or a failed state
 * routine ends in OnBroken, and OnUpdate watches for the latter as well as for a loss asked for by
 * cheat.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.HexCards;
using Brimvale.Features.Battle.Lanes;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The root of one lane of a league match.</summary>
public sealed partial class PantheonLaneLevelBehaviour : ALevelBehaviour, IPantheonLaneLevelBehaviour
{
    HexCardVfxOriginType _energyCounterOriginType;

    Lane _lane;
    IPantheonService _league;
    IPantheonBattleConfig _config;
    IPantheonVictoryWavesGloryUiBridge _glory;
    IPantheonBattleLaneCheatsService? _cheats;
    ICheatsService? _gameCheats;
    PantheonVictoryWavesGloryDropBehaviour? _gloryDrops;
    AttackablesContainer _attackables;
    PantheonPurpleStarDropBehaviour _purpleStars;
    bool _isBroken;
    /// <summary>
    /// A loss asked for by cheat, kept until the lane is in a fight.
    /// </summary>
    bool _shallLose;

    public event Action? OnBattleStarted;
    public event Action? OnSkillSelectionFinished;
    public event Action? OnSkillSelectionRequired;
    public event Action? OnSkillSelectionTimerWarningStart;
    public event Action? OnSkillSelectionSkipped;
    public event Action? OnSubWaveFightRequired;
    public event Action? OnFightFinished;
    public event Action? OnFightLost;
    public event Action? OnHidingLane;

    /// <summary>It could not start or go on, which is logged. Nothing more is to be expected of it.</summary>
    public event Action? OnBroken;

    /// <summary>
    /// An unranked match warns the same way whatever the other lane's state, so that test comes
    /// first. The second one needs the opponent lane from InitializeOpponent.
    /// </summary>
    public override string LeaveWarningKey => !Services.Resolve<IPantheonBattleLevelBehaviour>().IsRanked ? "lane.pause.leave.friendly"
        : OpponentLaneLevelBehaviour.IsInLoseState() ? "lane.pause.leave.won"
        : "lane.pause.leave.text";

    public bool IsBot => _lane.IsRival;
    public bool IsWaveActive { get; private set; }
    public PantheonLaneId LaneId => IsBot ? PantheonLaneId.Bot : PantheonLaneId.Player;
    /// <summary>
    /// Null while no hero is there, although the type says otherwise.
    /// </summary>
    public UnitBehaviour PlayerBehavior => UnitsContainer.PlayerUnits.FirstOrDefault()!;
    public UnitBehaviour OpponentBehavior => OpponentLaneLevelBehaviour.PlayerBehavior;
    public IPantheonLaneLevelBehaviour OpponentLaneLevelBehaviour { get; private set; }
    public PantheonPlayerSkills PantheonPlayerSkills { get; private set; }
    public IPantheonLaneBattleService PantheonLaneBattleService { get; private set; }
    public SkillCardBehaviourHandler SkillCardBehaviourHandler { get; private set; }
    public UnitsContainer UnitsContainer { get; private set; }
    public HexCardVfxOriginType EnergyCounterOriginType => _energyCounterOriginType;

    /// <summary>A developer lets the match go on without cards.</summary>
    public bool CheatShouldSkipSkillSelection => _gameCheats is { CheatsAllowed: true } && _cheats is { SkipSkillsSelection: true };

    /// <summary>Whether anybody is left to fight.</summary>
    public bool HasLivingEnemies => UnitsContainer.EnemyUnits.Exists(unit => !unit.GetAttackable().isDead);

    void Construct(Lane lane, IPantheonService league, IPantheonBattleConfig config, IPantheonVictoryWavesGloryUiBridge glory,
        IPantheonBattleLaneCheatsService? cheats = null, ICheatsService? gameCheats = null) =>
        (_lane, _league, _config, _glory, _cheats, _gameCheats) = (lane, league, config, glory, cheats, gameCheats);

    // What needs this lane itself is there only now.
    protected override void OnCreated()
    {
        PantheonPlayerSkills = Services.Resolve<PantheonPlayerSkills>();
        PantheonLaneBattleService = Services.Resolve<IPantheonLaneBattleService>();
        SkillCardBehaviourHandler = Services.Resolve<SkillCardBehaviourHandler>();
        UnitsContainer = Services.Resolve<UnitsContainer>();
        _attackables = Services.Resolve<AttackablesContainer>();
        _purpleStars = Services.Resolve<PantheonPurpleStarDropBehaviour>();
        // Optional: without it a loss is published at once.
        _gloryDrops = Services.TryResolve<PantheonVictoryWavesGloryDropBehaviour>();
        _cheats?.OnLoseChapterRequested += LoseInFight;
        _cheats?.OnKillAllEnemiesRequested += KillAllEnemies;
    }

    protected override void OnUpdate()
    {
        if (!_isBroken && CurrentState is RoutineState { HasFailed: true }) Break();
        // After the loss CurrentState is the lose state, so the flag, which stays set, has no
        // further effect.
        if (_shallLose && CurrentState is LaneFightState) GotoLoseState();
    }

    protected override void OnDestroyed()
    {
        // The lane may go while a loss is still waiting for its glory.
        _glory.OnWaveCollectionCompleted -= FinishLosing;
        _cheats?.OnLoseChapterRequested -= LoseInFight;
        _cheats?.OnKillAllEnemiesRequested -= KillAllEnemies;
        base.OnDestroyed();
    }

    public void StartBattle(IHeroDefinition heroDefinition, float xEnvironmentPositionForInPlaceMode)
    {
        try
        {
            // Comes first, because it creates the lane's build, from which the start state takes
            // the rival's cards and gear.
            PantheonLaneBattleService.InitializeBattle(heroDefinition, IsBot);
            var scenery = IsBot ? _league.BotEnvironmentPrefabReference : _league.PlayerEnvironmentPrefabReference;
            // Missing scenery throws inside the try, so it is logged and ends in OnBroken like
            // other failed starts.
            var environment = SpawnEnvironment(scenery ?? throw new InvalidOperationException("The league names no scenery."),
                _league.GetUnitSkinContainer(IsBot));
            if (_config.PantheonBattleSetupType == EPantheonBattleSetupType.InPlace)
                environment.Transform.Position = environment.Transform.Position with { X = xEnvironmentPositionForInPlaceMode };

            var events = Services.Resolve<InGameEventsContainer>();
            PantheonPlayerSkills.InitializeLevelComponent(events, PantheonLaneBattleService, SkillCardBehaviourHandler);
            _gloryDrops?.InitializeLevelComponent(events, IsBot, _glory);
            if (!IsBot) _purpleStars.InitializeLevelComponent();
            // The states are created before the first is entered, and after the components, since
            // the card choice is handed PantheonPlayerSkills.
            InitializeStateMachine();
            GotoBattleStartState();
        }
        catch (Exception failure)
        {
            Log.Error($"An exception occured while starting battle: {failure}");
            Break();
        }
    }

    public void InitializeEnemiesPower(BigFloat averagePlayersPower) =>
        Services.Resolve<PantheonUnitScaler>().Initialize(averagePlayersPower);

    public void InitializeOpponent(UnitBehaviour opponentUnitBehaviour, IPantheonLaneLevelBehaviour opponentLaneLevelBehaviour)
    {
        OpponentLaneLevelBehaviour = opponentLaneLevelBehaviour;
        // The lane's own hero must be in UnitsContainer by now, or null is passed on.
        SkillCardBehaviourHandler.InitializeForPantheon(PlayerBehavior, opponentUnitBehaviour);
    }

    public void RaiseSkillSelectionTimerWarningStart() => OnSkillSelectionTimerWarningStart?.Invoke();

    public void RaiseSkillSelectionSkipped() => OnSkillSelectionSkipped?.Invoke();

    public void NotifyWaveStarted() => IsWaveActive = true;

    public void NotifyWaveEnded()
    {
        // The end of a fight and a loss both call this; whichever comes second finds the wave
        // closed.
        if (!IsWaveActive) return;

        IsWaveActive = false;
        // Those who outlive the wave no longer count as kills when they die later.
        foreach (var enemy in _attackables.AliveEnemyAttackables) enemy.CountsAsEnemyKill = false;
    }

    public void KillAllEnemies()
    {
        // Copied first, because a death may change the container while it is being walked. Of
        // three enemies, the third falls first.
        foreach (var enemy in _attackables.AliveEnemyAttackables.ToArray().Reverse())
        {
            // Cleared before Die, so that the death is already uncounted when its handlers run.
            enemy.CountsAsEnemyKill = false;
            enemy.Die(shouldApplyDeathEffects: false);
        }
    }

    public void AddExperienceBalls(int amount) => PantheonPlayerSkills.ExperienceBalls += amount;

    /// <summary>The match is decided: the lane's display makes room.</summary>
    public void ShowEmptyPanel() => Services.Resolve<IPanelService>().Open<UIPantheonLaneEmptyPanel>();

    /// <summary>
    /// Hides the fallen lane, not this one. The delegate is bound to the opponent when the call is
    /// scheduled, so InitializeOpponent must have run before.
    /// </summary>
    public void ActivateBonusMode() => World.Tweens.Call(_config.DelayBeforeBonusModeCameraTurnsOn,
        OpponentLaneLevelBehaviour.HideEnvironmentWhenOpponentInBonusMode).InRealTime().BoundTo(this);

    public void HideEnvironmentWhenOpponentInBonusMode()
    {
        // Raised while the units are still active, so listeners can act on them before they
        // vanish.
        OnHidingLane?.Invoke();
        UnitsContainer.Object.SetActive(false);
    }

    public override void LeaveBattle()
    {
        // The match is ranked before the menu is called for, as ForfeitBattle does not leave the
        // battle itself.
        Services.Resolve<IPantheonBattleLevelBehaviour>().ForfeitBattle();
        Services.Resolve<IGameFlowService>().GoToMainMenuFromPantheonBattle();
    }

    /// <summary>A lane wins nothing: the match does.</summary>
    public override void GotoWinStateImmediate() { }

    /// <summary>
    /// Goes through the guard in GotoLoseState, so outside a fight or a revive it does nothing.
    /// </summary>
    public override void GotoLoseStateImmediate() => GotoLoseState();

    public override void GoToBossWave() => throw new NotSupportedException("A lane has no boss wave.");

    /// <summary>A cheat may be asked for between two fights, where nobody falls.</summary>
    void LoseInFight() => _shallLose = true;

    void Break()
    {
        // Set on both ways here, from StartBattle and from OnUpdate, so that OnUpdate adds no
        // second report after a failed start.
        _isBroken = true;
        OnBroken?.Invoke();
    }
}

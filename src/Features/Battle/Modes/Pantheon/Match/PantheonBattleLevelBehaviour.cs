/*
 * Starts the match on BattleStartedSignal, and offers the lanes, states and panels one place to
 * ask for its wave, deck and outcome. StartBattle fixes whether the match is ranked, builds the
 * card deck and the state machine, and enters the first state; from there the transitions drive
 * the waves until a win or lose state is reached. A lane that breaks leads to Abandon instead,
 * which leaves for the main menu without a result. The state machine is null until the start and
 * so also tells whether the match has begun.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.FSM;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The root of a league match: it holds both lanes in step, wave after wave, and decides who has won.</summary>
public sealed partial class PantheonBattleLevelBehaviour : Component, IPantheonBattleLevelBehaviour
{
    PantheonLaneLevelBehaviour _playerLaneLevelBehaviour;
    PantheonLaneLevelBehaviour _botLaneLevelBehaviour;

    SignalBus _signals;
    Container _services;
    IPantheonService _league;
    IPantheonSeasonService _season;
    IPantheonBattleConfig _config;
    IPantheonAnalyticsService _analytics;
    IPanelService _panels;
    IGameFlowService _flow;
    ITutorialService _tutorial;
    /// <summary>
    /// Null until StartBattle, which uses that to ignore a second start; ForfeitBattle uses it to
    /// refuse an early forfeit.
    /// </summary>
    FiniteStateMachine? _stateMachine;
    /// <summary>
    /// Created in StartBattle, so the card methods below may be called only after the match has
    /// started.
    /// </summary>
    PantheonHexDeck _deck;

    /// <summary>The first match, with its lessons, is not ranked.</summary>
    bool _skipPantheonRankingForCurrentBattle;

    /// <summary>
    /// The visibility last announced. A request for medium as the very first one therefore raises
    /// no event.
    /// </summary>
    EBattleAreaVisibility _currentAreaVisibility = EBattleAreaVisibility.MediumVisibility;

    public event Action? OnWaveNumberChanged;
    public event Action? OnWaveEnemiesPowerMultiplierChanged;
    public event Action? OnPlayerLost;
    public event Action? OnOpponentLost;
    public event Action? OnPlayerWon;
    public event Action<EBattleAreaVisibility>? OnBattleAreaVisibilityChanged;
    public event Action? OnSkillsSelectionStarted;
    public event Action? OnSkillsSelectionFinished;

    /// <summary>None before the match has started.</summary>
    public IState? CurrentState => _stateMachine?.CurrentState;

    /// <summary>
    /// False before the start as well, since a null state matches neither type.
    /// </summary>
    public bool IsOver => CurrentState is PantheonWinState or PantheonLoseState;
    public IPantheonLaneLevelBehaviour PlayerLaneLevelBehaviour => _playerLaneLevelBehaviour;
    public IPantheonLaneLevelBehaviour OpponentLaneLevelBehaviour => _botLaneLevelBehaviour;

    /// <summary>
    /// Guards each write of the match's progress and score to the season. It keeps its value
    /// through the match even when EndMatch marks the tutorial as completed, because the skip flag
    /// is set once at the start.
    /// </summary>
    public bool IsRanked => !IsFriendly && !_skipPantheonRankingForCurrentBattle;

    /// <summary>
    /// An interval of 3 selects waves 3, 6 and 9. Zero or less turns the selection off, and testing
    /// that first avoids a division by zero. The number restarts with the victory waves.
    /// </summary>
    public bool IsHeroCardsSelection =>
        _config.WaveIntervalToShowHeroCardsAt > 0 && WaveNumber % _config.WaveIntervalToShowHeroCardsAt == 0;

    bool IsFriendly => _league.CurrentGameMode == EPantheonGameModeType.Friendly;

    /// <summary>
    /// Takes the services and registers with the config and the signal bus. Nothing of the match
    /// itself is set up until the signal arrives.
    /// </summary>
    void Construct(SignalBus signals, Container services, IPantheonService league, IPantheonSeasonService season,
        IPantheonBattleConfig config, IPantheonAnalyticsService analytics, IPanelService panels, IGameFlowService flow,
        ITutorialService tutorial)
    {
        (_signals, _services, _league, _season, _config) = (signals, services, league, season, config);
        (_analytics, _panels, _flow, _tutorial) = (analytics, panels, flow, tutorial);
        config.RegisterPantheonBattleLevelBehaviour(this);
        signals.Subscribe<BattleStartedSignal>(StartBattle);
    }

    protected override void OnDestroyed()
    {
        _signals.Unsubscribe<BattleStartedSignal>(StartBattle);
        _stateMachine?.Dispose();
        StopTrackingDamage();
    }

    /// <summary>
    /// The card methods from here on pass straight to the deck, so that both lanes draw on the same
    /// one and see what the other was dealt.
    /// </summary>
    public List<ISkillCardDefinition> GetCurrentHexCards() => _deck.GetCurrentHexCards();
    public IReadOnlyList<ISkillCardDefinition> GetAllHexCards() => _deck.GetAllHexCards();
    public IReadOnlyList<ISkillCardDefinition> GetPantheonHealCards() => _deck.GetPantheonHealCards();
    public HashSet<string> GetBlockedHexCardDefinitionIds(bool isBotLane) => _deck.GetBlockedHexCardDefinitionIds(isBotLane);
    public void MoveDealtHexCardsOneWaveBehind(bool isBotLane) => _deck.MoveDealtHexCardsOneWaveBehind(isBotLane);
    public HashSet<string> GetPlayerOneWaveShownCardDefinitionIds() => _deck.GetPlayerOneWaveShownCardDefinitionIds();
    public HashSet<string> GetPlayerOneWaveShownNotPickedCardDefinitionIds() => _deck.GetPlayerOneWaveShownNotPickedCardDefinitionIds();
    public void ClearWaveLaneSharingData() => _deck.ClearWaveLaneSharingData();
    public void RemoveHexCardsFromDeck(IReadOnlyList<ISkillCardDefinition>? skillsToRemove) => _deck.RemoveHexCardsFromDeck(skillsToRemove);
    public void ResetCurrentHexCards() => _deck.ResetCurrentHexCards();

    public void RegisterDealtHexCards(IReadOnlyList<ISkillCardDefinition>? dealtCards, bool isBotLane) =>
        _deck.RegisterDealtHexCards(dealtCards, isBotLane);

    public void SetPlayerOneWaveShownCards(
        IReadOnlyList<ISkillCardDefinition>? shownCards, IReadOnlyList<ISkillCardDefinition>? pickedCards) =>
        _deck.SetPlayerOneWaveShownCards(shownCards, pickedCards);

    public void UpdateBattleAreaVisibility(EBattleAreaVisibility visibility)
    {
        // A repeated value is swallowed, or BattleAreaAdjuster would kill its running tween and
        // begin a new one towards the same place.
        if (visibility == _currentAreaVisibility) return;

        _currentAreaVisibility = visibility;
        OnBattleAreaVisibilityChanged?.Invoke(visibility);
    }

    public void RaiseSkillsSelectionStarted() => OnSkillsSelectionStarted?.Invoke();

    public void RaiseSkillsSelectionFinished() => OnSkillsSelectionFinished?.Invoke();

    /// <summary>
    /// The order matters: the skip flag must be set before IsRanked is read, and the deck and state
    /// machine must exist before the first state is entered.
    /// </summary>
    void StartBattle()
    {
        if (_stateMachine != null) return;

        // Counts wave 1 into the cumulated power; UpdateWaveData does so only for the waves that
        // follow.
        SetPowerMultiplier(_league.GetEnemyPowerMultiplierForNormalWave(WaveNumber));
        if (!IsFriendly)
        {
            // Read once, here: a player who has not completed the tutorial match plays this one
            // unranked to its end.
            _skipPantheonRankingForCurrentBattle = !_tutorial.GetPantheonGameplayCompleted();
            _analytics.StartGame();
        }

        if (IsRanked) _season.MarkBattleStarted();
        // The deck is given a function rather than a number, so it reads the current wave each
        // time it asks.
        _deck = new PantheonHexDeck(_services.Resolve<IHeroDecksService>(), () => WaveNumber);
        _deck.InitializePantheonCards();
        _playerLaneLevelBehaviour.OnBroken += Abandon;
        _botLaneLevelBehaviour.OnBroken += Abandon;
        InitializeStateMachine();
        GotoBattleStartState();
    }

    // A match that cannot go on is nobody's loss.
    void Abandon()
    {
        if (IsOver) return;

        // The progress mark is removed without ProcessMatchResult, so no win or loss is ranked.
        if (IsRanked) _season.ClearBattleInProgress();

        // Its report ends all the same, or the next match would go on with it.
        if (!IsFriendly) _analytics.FinishGame(isWon: false, isForfeit: true);
        _services.Resolve<IPopupTextMessageService>().ShowMessage(_services.Resolve<ILocalizationService>().GetTranslation("lane.broken"));
        GotoMainMenu();
    }

    /// <summary>
    /// Also handed to the result panels as the action that leaves the match.
    /// </summary>
    void GotoMainMenu() => _flow.GoToMainMenuFromPantheonBattle();
}

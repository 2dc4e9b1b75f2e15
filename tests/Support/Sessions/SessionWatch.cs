/*
 * Checks a running game at each call of Look and keeps the first broken rule in Fault, for the
 * session to fail with. Time is measured on every call, but winnings and belongings are compared
 * only when a new battle state is entered. Those comparisons rest on what earlier states left in
 * the fields, so the same watch must live on through restarts of the game: only then is a replayed
 * phase held to its first start.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.FSM;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

/// <summary>What must hold in every frame of a session, whatever the player does and however often he restarts the game.</summary>
sealed class SessionWatch(Action<string> note)
{
    /// <summary>No phase of a battle and no stay at home lasts so long.</summary>
    const float LongestStaySeconds = 240;

    const float LongestUnexplainedStopSeconds = 1;

    readonly Dictionary<string, string> _phaseStarts = [];
    IState? _state;
    /// <summary>
    /// Null lets the next comparison pass, as at the first state and after card levels have risen.
    /// </summary>
    string? _winnings;
    int _cardLevels;
    /// <summary>
    /// Tells the next state entered that a ResultState came just before it, even with a stay at
    /// home between them.
    /// </summary>
    bool _isPaid;
    float _staySeconds;
    float _stoppedSeconds;

    /// <summary>Battles that were won or lost.</summary>
    public int Results { get; private set; }

    /// <summary>How often the battle's state has changed; home counts as one.</summary>
    public int Changes { get; private set; }

    /// <summary>The first rule that was broken.</summary>
    public string? Fault { get; private set; }

    public void Look(TestGame game, IState? state)
    {
        var clock = game.World.Clock;
        _staySeconds += clock.RealDeltaTime;
        if (_staySeconds > LongestStaySeconds) Fault ??= "nothing leads on";

        // At home in the main menu any scale but 1 counts, 0.5 for example; elsewhere only a full
        // stop does.
        var isOffPace = clock.TimeScale == 0 || (state == null && clock.TimeScale != 1 && game.Scene == ScenesNames.MAIN_MENU);
        _stoppedSeconds = isOffPace && game.World.Find<PausePanel>() == null ? _stoppedSeconds + World.FrameSeconds : 0;
        if (_stoppedSeconds > LongestUnexplainedStopSeconds) Fault ??= $"time runs at {clock.TimeScale} without a pause";

        if (state == _state) return;

        // Must be read before the next line overwrites the old state.
        var followsRevive = _state is ReviveState;
        (_state, _staySeconds) = (state, 0);
        Changes++;
        if (state != null) OnEntered(game, state, followsRevive);
    }

    void OnEntered(TestGame game, IState state, bool followsRevive)
    {
        var battle = game.Get<IMainChaptersBattleService>();
        // The indexes count from 0, so chapter index 2 and wave index 1 give 3.2.
        var phase = $"{state.GetType().Name} {battle.GetChapterIndex() + 1}.{battle.GetWaveIndex() + 1}";
        note($"[{phase}]");
        if (state is ResultState) Results++;
        // A battle that resumes keeps its records, to be compared with those from before the
        // restart. A new one must clear them before CheckWinnings runs, or it would be taken for
        // the paid battle going on.
        if (state is BattleStartState { IsChapterLevelInProgress: false })
        {
            _phaseStarts.Clear();
            _isPaid = false;
        }

        CheckWinnings(game, state);
        // A fight after a revive would have the same phase name as the one before it, and be
        // compared with that one's start.
        var isPhaseStart = state is ThrowBallsState || (state is FightState && !followsRevive && battle.GetReviveUsedCount() == 0);
        if (isPhaseStart && battle.GetSubwaveIndex() == 0) CheckPhaseStart(game, state, phase);
    }

    void CheckWinnings(TestGame game, IState state)
    {
        // Card levels bought at home bring blue stars too.
        var cardLevels = game.Get<ICardUpgradeService>().GetUnlockedItems().Sum(card => card.Level);
        if (cardLevels > _cardLevels) _winnings = null;
        _cardLevels = cardLevels;

        var winnings = $"{game.Get<IBlueStarsService>().GetAmount()} blue stars, "
            + $"chapter {game.Get<IMainChapterService>().GetTopCompletedChapter()}";
        if (_isPaid) Fault ??= "a battle that has been paid goes on";
        if (state is not ResultState && winnings != (_winnings ?? winnings))
            Fault ??= $"{_winnings} became {winnings} without a result";
        (_winnings, _isPaid) = (winnings, state is ResultState);
    }

    // A phase that begins again, after a restart, must find the player neither richer nor poorer.
    void CheckPhaseStart(TestGame game, IState state, string phase)
    {
        var battle = game.Get<IMainChaptersBattleService>();
        var hero = battle.GetPlayerUnitWithStats().StatsContainer;
        var belongings = $"{battle.GetExperienceBalls()} balls, {game.Get<PurpleStarDropBehaviour>().StarsDropped} stars, "
            + $"{(state is ThrowBallsState ? game.Get<BallsGameplayBehaviour>().GetBallsSpawner().RemainingBalls : 0)} in the hand, "
            + $"{string.Join(' ', battle.GetAcquiredSkillCardIds())}, health {hero[SA.CurrentHealth]}/{hero[SA.Health]}, "
            + $"attack {hero[SA.Attack]}, defence {hero[SA.Defense]}";
        // The first start stays on record; later ones are only compared with it.
        if (!_phaseStarts.TryAdd(phase, belongings) && _phaseStarts[phase] != belongings)
            Fault ??= $"{phase} began with {_phaseStarts[phase]}, and again with {belongings}";
    }
}

/*
 * Runs one fight for the lanes that still play, and leaves when they are done. OnEnter counts
 * those lanes, subscribes to both sides and gives the order to fight; after that the lanes' events
 * drive it. _finished is measured against _playing, which shrinks when a lane falls, so either a
 * finish or a fall can end the state. OnExit drops the subscriptions and a pending exit, so that
 * the state can be entered again.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Both lanes fight. When one falls the other one's wave is over, too.</summary>
public sealed class PantheonFightState(IPantheonBattleLevelBehaviour battle, IGameSpeedHandler speed, IPantheonBattleConfig config,
    IMusicService music, AudioHolder sounds, ITutorialService tutorial, World world,
    IPantheonBattleTutorialService? lessons = null)
    : PantheonMatchState(battle)
{
    /// <summary>The survivor goes on only when the other lane has made room.</summary>
    const float RoomMakingShare = 1.2f;

    /// <summary>So many turns of the two heroes let the player see what goes on.</summary>
    const int HeroTurnsBeforeRules = 3;

    int _playing;
    int _finished;
    int _heroTurns;
    bool _hasLaneFallen;
    Tween? _delayedExit;
    Action? _playerLostTheFight;
    Action? _botLostTheFight;

    public void SetPlayerLostTheFight(Action callback) => _playerLostTheFight = callback;

    public void SetBotLostTheFight(Action callback) => _botLostTheFight = callback;

    public override void OnEnter()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        music.PlayMusicAsync(Battle.IsBonusWave ? sounds.BossMusic : sounds.FightMusic).LogFailure();

        // Counters and handlers must be ready before GotoFightState, as a lane could answer within
        // that call. A lane that fell in an earlier wave is not counted: the survivor starts with
        // _playing at 1 and leaves without the delay.
        var lanes = LanesInPlay;
        (_playing, _finished, _hasLaneFallen) = (lanes.Count, 0, false);
        Player.OnFightFinished += OnFightFinished;
        Opponent.OnFightFinished += OnFightFinished;
        Player.OnFightLost += OnPlayerLost;
        Opponent.OnFightLost += OnOpponentLost;
        if (!tutorial.GetPantheonGameplayCompleted()) ShowLessons();
        foreach (var lane in lanes) lane.GotoFightState();
    }

    public override void OnExit()
    {
        // A tween still waiting would otherwise call Exit after another state has taken over.
        _delayedExit?.Kill();
        Player.OnFightFinished -= OnFightFinished;
        Opponent.OnFightFinished -= OnFightFinished;
        Player.OnFightLost -= OnPlayerLost;
        Opponent.OnFightLost -= OnOpponentLost;
        StopCountingTurns();
    }

    void OnFightFinished()
    {
        _finished++;
        // The mode stays the same, but setting it anew makes the handler read the match's current
        // fight speed again.
        if (_finished < _playing) speed.SetSpeedMode(SpeedMode.Fight);
        else if (_hasLaneFallen) ExitWithDelay();
        else Exit();
    }

    void OnPlayerLost() => OnLaneLost(Opponent, _playerLostTheFight);

    void OnOpponentLost() => OnLaneLost(Player, _botLostTheFight);

    void OnLaneLost(IPantheonLaneLevelBehaviour other, Action? callback)
    {
        // With two lanes _playing goes from 2 to 1. If the other lane had finished before,
        // _finished is already 1 and no further finish may come, so the check at the end has to
        // start the exit.
        _playing--;
        _hasLaneFallen = true;
        if (!other.IsInLoseState()) other.KillAllEnemies();
        callback?.Invoke();
        if (_playing > 0 && _finished >= _playing) ExitWithDelay();
    }

    void ExitWithDelay()
    {
        // One fall can get here twice, through the finish that the killed enemies bring about and
        // through OnLaneLost. Dropping the earlier tween leaves a single exit.
        _delayedExit?.Kill();
        _delayedExit = world.Tweens.Call(config.DelayBeforeBonusModeCameraTurnsOn * RoomMakingShare, Exit).InRealTime();
    }

    void ShowLessons()
    {
        if (Battle is { WaveNumber: 1, IsBonusWave: false })
        {
            _heroTurns = 0;
            Player.PlayerBehavior.OnTurnStarted += OnHeroTurnStarted;
            Opponent.PlayerBehavior.OnTurnStarted += OnHeroTurnStarted;
        }

        Show(EPantheonBattleTutorialStep.YouRivalLabels);
        // Each of these steps opens when the one before it is closed, while the other steps are
        // requested at once.
        Show(EPantheonBattleTutorialStep.Allies, () => Show(EPantheonBattleTutorialStep.Foes,
            () => Show(EPantheonBattleTutorialStep.PowerMultiplier, () => Show(EPantheonBattleTutorialStep.AlliesFoesLabels))));
        Show(EPantheonBattleTutorialStep.EnergyInfo);
        Show(EPantheonBattleTutorialStep.VictoryWaves);
    }

    void Show(EPantheonBattleTutorialStep step, Action? onClosed = null) => lessons?.TryShowTutorialStep(step, onClosed);

    void OnHeroTurnStarted()
    {
        // Both heroes share the counter, so the third turn in total shows the rules, whoever takes
        // it.
        if (++_heroTurns < HeroTurnsBeforeRules) return;

        StopCountingTurns();
        Show(EPantheonBattleTutorialStep.BattleRules);
    }

    void StopCountingTurns()
    {
        Player.PlayerBehavior.OnTurnStarted -= OnHeroTurnStarted;
        Opponent.PlayerBehavior.OnTurnStarted -= OnHeroTurnStarted;
    }
}

using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Common.MetaStats;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

/// <summary>How a chapter went.</summary>
/// <param name="Wave">The last wave that was fought, counted from 1.</param>
/// <param name="Seconds">As a player would have spent them, without any time to think.</param>
/// <param name="Health">The share of his health that the hero has left.</param>
/// <param name="HealthBeforeBoss">The same as the last wave's fight began, if he came so far.</param>
/// <param name="Cards">The cards that were taken, each once.</param>
public sealed record ChapterResult(bool IsWon, int Wave, double Seconds, float Health, float? HealthBeforeBoss, string Cards);

/// <summary>Plays the battle of a game through its screens: aims on the boards, picks cards, and never watches a video.</summary>
public sealed class AutoPlayer(TestGame game, int seed = 1) : IDisposable
{
    const float LongestChapterSeconds = 3600;
    const int FramesBetweenLooks = 12;

    static readonly string[] WaysOn = ["stay", "resume", "continue", "close", "back", "skip", "next", "cancel", "claim", "giveUp"];

    readonly BoardPlayer _board = new(game.World, seed);
    readonly CardPlayer _cards = new(game, seed);
    AWaveLevelBehaviour? _level;
    float? _healthBeforeBoss;

    /// <summary>Takes any card that it can pay, instead of the best.</summary>
    public bool PicksAtRandom { init => _cards.PicksAtRandom = value; }

    public IState? State => Level?.CurrentState;

    /// <summary>Won, or the hero has fallen without an extra life.</summary>
    public bool IsOver => State is ResultState || (State is ReviveState && Battle.GetResumePoint().Phase == EBattlePhase.Revive);

    bool IsTimeToLook => game.World.Clock.Frame % FramesBetweenLooks == 0;

    IMainChaptersBattleService Battle => Level?.Battle ?? game.Get<IMainChaptersBattleService>();

    RuntimeStatsContainer Hero => Battle.GetPlayerUnitWithStats().StatsContainer;

    float Health => (float)(Hero[SA.CurrentHealth] / Hero[SA.Health]);

    AWaveLevelBehaviour? Level => _level is { IsDestroyed: false } ? _level
        : _level = game.Get<Container>().TryResolve<ILevelBehaviour>() as AWaveLevelBehaviour;

    /// <summary>Plays until the chapter is won or the hero has fallen without an extra life.</summary>
    public ChapterResult PlayChapter()
    {
        var start = game.World.Clock.RealTime;
        PlayUntil(() => IsOver);
        return new ChapterResult(State is WinState or InfiniteWavesWinState or BattleRushWinState, Battle.GetWaveIndex() + 1,
            game.World.Clock.RealTime - start,
            Health, _healthBeforeBoss,
            string.Join(' ', Battle.GetAcquiredSkillCardIds()));
    }

    /// <summary>Plays until the battle is in that state, in the wave with that index or a later one.</summary>
    public void PlayUntil<TState>(int wave = 0) where TState : IState => PlayUntil(() => State is TState && Battle.GetWaveIndex() >= wave);

    public void PlayUntil(Func<bool> condition) => game.RunUntil(() => condition() || (Act() && condition()), LongestChapterSeconds);

    /// <summary>Presses on through the results and whatever the hub shows, until the next battle could be started.</summary>
    /// <param name="withinSeconds">Long enough for a battle, if the hub may offer to resume one.</param>
    public void GoHome(float withinSeconds = 60) =>
        game.RunUntil(() => IsTimeToLook && !Act() && !TryCloseScreen() && game.Player.CanPress("play"), withinSeconds);

    /// <summary>Makes the next move, if one is due, wherever the game is; at home it starts the selected chapter.</summary>
    public void MoveOn()
    {
        if (IsTimeToLook && !Act() && !TryCloseScreen()) TryPress("play");
    }

    public void Dispose() => _board.Dispose();

    /// <returns>Whether it has pressed something, which takes a few frames.</returns>
    bool Act()
    {
        if (!IsTimeToLook) return false;

        if (State is FightState && Battle.IsCurrentWaveIsBoss()) _healthBeforeBoss ??= Health;
        return State switch
        {
            SelectSkillState => _cards.TryChoose(Health),
            ThrowBallsState => TryPress("closeRecord"),
            GameMovieState => TryPress("skip"),
            _ => false,
        };
    }

    // The league's tab, "home", starts matches of its own.
    bool TryCloseScreen() =>
        WaysOn.Any(TryPress) || ((!game.Player.Sees("play") || game.Player.Sees("home/play")) && TryPress("fightTab"));

    bool TryPress(string button)
    {
        if (!game.Player.CanPress(button)) return false;

        game.Player.Press(button);
        return true;
    }
}

using System.Collections;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Lessons;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The board at the start of a wave, with the hero's bonuses for it.</summary>
public sealed class ThrowBallsState(BallsGameplayBehaviour board, IRandom random, ThrowBallsTutorialBehaviour? tutorial = null)
    : RoutineState
{
    bool _highscorePlaying;

    /// <summary>The last ball has been counted. A record is cheered only after this.</summary>
    public event Action? OnBoardPlayed;

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Balls);
        Battle.TriggerBattleUIVisibilityChange(false);
        Music?.PlayBoardAndCards();

        var stats = Battle.GetPlayerUnitWithStats().StatsContainer;
        var hasUnlockedBonus = stats[SA.XPBonusMultiplierUnlocked] > 0;
        yield return PlayBoard(stats, hasUnlockedBonus);
        board.HideCamera();
        board.DestroyCurrentLevels();
        Exit();
    }

    IEnumerator PlayBoard(RuntimeStatsContainer stats, bool hasUnlockedBonus)
    {
        var spawnBonusMultiplier = hasUnlockedBonus || random.RollPercent(stats[SA.BonusMultiplierChance]);
        Battle.OnHigscorePlaying += OnHighscorePlaying;
        try
        {
            // A level that can't be placed has been logged. The battle does without that board, and would be stuck if this failed, too.
            var placing = board.SpawnBallLevel();
            while (!placing.IsCompleted) yield return null;
            Battle.BallsCollectStarted();
            tutorial?.TryShowThrowBallsTutorialCoroutine(Battle.GetChapterIndex(), Battle.GetWaveIndex());
            yield return board.PlayCoroutine(board.GetBallsSpawner().RemainingBalls, spawnBonusMultiplier,
                (int)stats[SA.XPNumberOfMultipliersToUpgrade], (int)stats[SA.XPUpgradeAllMultipliersByAmount],
                (int)stats[SA.XPBonusMultiplierValue], (int)stats[SA.XPNumberMultipliersUpgradeStrength]);

            // An unlocked bonus gate serves one board.
            if (hasUnlockedBonus) stats.SetAttribute(SA.XPBonusMultiplierUnlocked, stats.GetStat(SA.XPBonusMultiplierUnlocked).BaseValue);
            Battle.BallsCollectEnded();
            OnBoardPlayed?.Invoke();
            while (_highscorePlaying) yield return null;
        }
        finally
        {
            tutorial?.Stop();
            Battle.OnHigscorePlaying -= OnHighscorePlaying;
        }
    }

    void OnHighscorePlaying(bool playing) => _highscorePlaying = playing;
}

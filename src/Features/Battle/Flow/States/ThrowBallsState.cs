using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The board at the start of a wave, with the hero's bonuses for it.</summary>
public sealed class ThrowBallsState(
    ILevelBehaviour level, IGameSpeedHandler speed, BattleMusic music, IMainChaptersBattleService battle, BallsGameplayBehaviour board,
    IRandom random) : RoutineState(level)
{
    bool _highscorePlaying;

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Balls);
        battle.TriggerBattleUIVisibilityChange(false);
        music.PlayBoardAndCards();

        var stats = battle.GetPlayerUnitWithStats().StatsContainer;
        var hasUnlockedBonus = stats[SA.XPBonusMultiplierUnlocked] > 0;
        yield return PlayBoard(stats, spawnBonusMultiplier: hasUnlockedBonus || random.RollPercent(stats[SA.BonusMultiplierChance]));

        // An unlocked bonus gate serves one board.
        if (hasUnlockedBonus) stats.SetAttribute(SA.XPBonusMultiplierUnlocked, stats.GetStat(SA.XPBonusMultiplierUnlocked).BaseValue);
        board.HideCamera();
        board.DestroyCurrentLevels();
        Exit();
    }

    IEnumerator PlayBoard(RuntimeStatsContainer stats, bool spawnBonusMultiplier)
    {
        battle.OnHigscorePlaying += OnHighscorePlaying;
        try
        {
            yield return board.SpawnBallLevel();
            battle.BallsCollectStarted();
            yield return board.PlayCoroutine(board.GetBallsSpawner().RemainingBalls, spawnBonusMultiplier,
                (int)stats[SA.XPNumberOfMultipliersToUpgrade], (int)stats[SA.XPUpgradeAllMultipliersByAmount],
                (int)stats[SA.XPBonusMultiplierValue], (int)stats[SA.XPNumberMultipliersUpgradeStrength]);
            battle.BallsCollectEnded();
            while (_highscorePlaying) yield return null;
        }
        finally
        {
            battle.OnHigscorePlaying -= OnHighscorePlaying;
        }
    }

    void OnHighscorePlaying(bool playing) => _highscorePlaying = playing;
}

using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Saves the battle together with what only its scene knows: the phase, the balls in the hand, the stars, the dice.</summary>
public sealed class BattleCheckpoints(
    IMainChaptersBattleService battle, BallsGameplayBehaviour board, World world, TolvatRaceBallsCollector race,
    IBattleStatisticsContainer statistics, PurpleStarDropBehaviour? stars = null) : IDisposable
{
    ulong? _savedLuck;

    /// <param name="phase">What comes next, and so what a resumed battle does first.</param>
    /// <param name="offer">The cards on the table, if that is a choice.</param>
    public void Save(EBattlePhase phase, OpenOffer? offer = null)
    {
        var (balls, raceBalls) = phase == EBattlePhase.Board ? board.BallsToCome : (0, 0);
        var (dropped, toDrop) = (stars?.StarsDropped ?? 0, stars?.StarsToDrop ?? 0);
        // A resumed battle may be saved, and closed again, before its dice are back.
        var luck = _savedLuck ?? world.RandomState;
        battle.SetResumePoint(new BattleResumePoint(phase, balls, dropped, toDrop, offer, luck, raceBalls,
            statistics.EnemiesKilled, statistics.BallsCollected, statistics.CritCount));
        race.HandOver();
        battle.Save();
    }

    /// <summary>
    /// Fills the hand, goes on counting and lifts old debuffs; the stars see to themselves when the battle is announced as resumed.
    /// </summary>
    public void Restore()
    {
        var saved = battle.GetResumePoint();
        board.GetBallsSpawner().RemainingBalls = saved.BallsInHand;
        board.GetBallsSpawner().TolvatRaceBalls = saved.RaceBallsInHand;
        statistics.AddEnemiesKilled(saved.EnemiesKilled);
        statistics.AddBallsCollected(saved.BallsCollected);
        statistics.AddCritCount(saved.CritCount);
        EnemyTraces.RemoveFrom(battle.GetPlayerUnitWithStats().StatsContainer);
        _savedLuck = saved.Luck;
    }

    /// <summary>Puts the saved dice back, once, when the hero of a resumed battle has run up to where he was.</summary>
    public void RestoreLuck()
    {
        if (_savedLuck is { } luck) world.RandomState = luck;
        _savedLuck = null;
    }

    /// <summary>Comes after the scene's objects have gone.</summary>
    public void Dispose() => battle.CloseBattle();
}

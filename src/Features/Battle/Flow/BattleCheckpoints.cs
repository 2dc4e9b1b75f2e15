using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Saves the battle together with what only its scene knows: the phase, the balls in the hand, the stars.</summary>
public sealed class BattleCheckpoints(IMainChaptersBattleService battle, BallsGameplayBehaviour board, PurpleStarDropBehaviour stars)
{
    /// <param name="phase">What comes next, and so what a resumed battle does first.</param>
    public void Save(EBattlePhase phase)
    {
        var balls = board.GetBallsSpawner().RemainingBalls + board.GetExperienceBalls().Count;
        battle.SetResumePoint(new BattleResumePoint(phase, phase == EBattlePhase.Board ? balls : 0, stars.StarsDropped, stars.StarsToDrop));
        battle.Save();
    }

    /// <summary>Fills the hand and lifts old debuffs; the stars see to themselves when the battle is announced as resumed.</summary>
    public void Restore()
    {
        board.GetBallsSpawner().RemainingBalls = battle.GetResumePoint().BallsInHand;
        EnemyTraces.RemoveFrom(battle.GetPlayerUnitWithStats().StatsContainer);
    }
}

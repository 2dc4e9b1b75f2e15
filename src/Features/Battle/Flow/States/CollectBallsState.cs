using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Gathers the balls that a fight has left on the floor into the hand.</summary>
public sealed class CollectBallsState(
    ILevelBehaviour level, IGameSpeedHandler speed, IMainChaptersBattleService battle, BallsGameplayBehaviour board) : RoutineState(level)
{
    public override void OnExit()
    {
        base.OnExit();
        battle.TriggerIsCollectingBallsChanged(false);
    }

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        yield return board.PrepareCollectInUIAndWait(battle);
        Exit();
    }
}

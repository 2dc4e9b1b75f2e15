using System.Collections;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Gathers the balls that a fight has left on the floor into the hand.</summary>
public sealed class CollectBallsState(BallsGameplayBehaviour board) : RoutineState
{
    public override void OnExit()
    {
        base.OnExit();
        Battle.TriggerIsCollectingBallsChanged(false);
    }

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Fight);
        yield return board.PrepareCollectInUIAndWait(Battle);
        Exit();
    }
}

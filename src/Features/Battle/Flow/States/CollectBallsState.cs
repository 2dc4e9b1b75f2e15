/*
 * Gives the lesson first if there is one and it is due, then waits for the board to collect the
 * balls and exits.
 */
using System.Collections;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Lessons;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Gathers the balls that a fight has left on the floor into the hand.</summary>
public sealed class CollectBallsState(BallsGameplayBehaviour board, CollectBallsTutorialBehaviour? tutorial = null) : RoutineState
{
    public override void OnExit()
    {
        base.OnExit();
        // Sent from here and not from the end of Play, so that it goes out however the state is
        // left.
        Battle.TriggerIsCollectingBallsChanged(false);
    }

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Fight);
        if (tutorial?.ShouldShowCollectBallsTutorial(Battle.GetChapterIndex(), Battle.GetWaveIndex()) == true)
            yield return Teach(tutorial);
        yield return board.PrepareCollectInUIAndWait(Battle);
        Exit();
    }

    IEnumerator Teach(CollectBallsTutorialBehaviour lesson)
    {
        yield return Wait.While(() => board.AreBallsDropping);
        // Counted only after the balls have stopped dropping; with none to point at, the lesson is
        // put off and Play still goes on to collect.
        if (board.GetExperienceBalls().Count == 0)
        {
            lesson.PutOff();
            yield break;
        }
        Battle.TriggerBattleUIVisibilityChange(false);
        yield return lesson.ShowCollectBallsTutorial(board.GetExperienceBalls().Select(ball => ball.Transform));
        Battle.TriggerBattleUIVisibilityChange(true);
    }
}

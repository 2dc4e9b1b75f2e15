/*
 * Turns an actor of the stage to a given side after the delay, then holds the movie for the
 * duration.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An actor turns to one side.</summary>
public sealed class TurnActData : ScenarioActData
{
    public bool FacingRight = true;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new TurnActInProgress(this);
}

sealed class TurnActInProgress(TurnActData data) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
        yield return Pause(data.Duration);
    }

    protected override void Finish(MovieStage stage)
    {
        // The side is absolute, not a flip: with FacingRight true, an actor already facing right
        // stays so.
        if (stage.GetActor(data.ActorId) is { } actor) actor.FaceUnit(data.FacingRight);
        else ReportMissing(stage, data.ActorId);
    }
}

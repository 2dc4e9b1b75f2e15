/*
 * Takes the named actor off the stage after the delay.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An actor vanishes, unless he is a fighter of the battle.</summary>
public sealed class RemoveActorActData : ScenarioActData
{
    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new RemoveActorActInProgress(this);
}

sealed class RemoveActorActInProgress(RemoveActorActData data) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
    }

    /// <summary>
    /// Play and a skip both end here, so the actor is removed even if the movie is skipped while
    /// the act still waits.
    /// </summary>
    protected override void Finish(MovieStage stage) => stage.RemoveActor(data.ActorId);
}

/*
 * Removes a named prop from the stage after the delay.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Takes a prop away, also one that an earlier movie has left.</summary>
public sealed class DestroyPropActData : BaseScenarioActData
{
    public string PropName = "";

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new DestroyPropActInProgress(this);
}

sealed class DestroyPropActInProgress(DestroyPropActData data) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
    }

    /// <summary>
    /// Shared by Play and by a skip, so a skip during the delay still takes the prop away, without
    /// waiting for the rest.
    /// </summary>
    protected override void Finish(MovieStage stage) => stage.DestroyProp(data.PropName);
}

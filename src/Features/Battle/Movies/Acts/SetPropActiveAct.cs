/*
 * Switches a prop found by name on or off when the delay has passed, then holds the movie for the
 * duration.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Shows or hides a prop.</summary>
public sealed class SetPropActiveActData : BaseScenarioActData
{
    public string PropName = "";
    public bool Active = true;
    public float Duration;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new SetPropActiveActInProgress(this);
}

sealed class SetPropActiveActInProgress(SetPropActiveActData data) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
        yield return Pause(data.Duration);
    }

    /// <summary>
    /// Sets a stated condition and doesn't toggle, so a second call leaves the prop as it is.
    /// </summary>
    protected override void Finish(MovieStage stage)
    {
        if (stage.GetProp(data.PropName) is { } prop) prop.SetActive(data.Active);
        else ReportMissing(stage, data.PropName);
    }
}

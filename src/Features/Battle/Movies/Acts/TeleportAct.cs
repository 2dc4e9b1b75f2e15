using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Puts an actor or a prop somewhere else at once.</summary>
public sealed class TeleportActData : ScenarioActData
{
    /// <summary>A prop or an actor, in place of <c>Actor</c>.</summary>
    public string? TargetName;

    /// <summary>The actor or prop from which the position counts; without one, from the middle of the picture.</summary>
    public string? DestinationActorName;

    public Vector2 LocalPosition;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new TeleportActInProgress(this);
}

sealed class TeleportActInProgress(TeleportActData data) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
    }

    protected override void Finish(MovieStage stage)
    {
        var origin = stage.GetActorOrPropTransform(data.DestinationActorName);
        if (origin == null && data.DestinationActorName != null) ReportMissing(stage, data.DestinationActorName);

        var name = data.TargetName ?? data.ActorId;
        if (stage.GetActorOrPropTransform(name) is not { } target) ReportMissing(stage, name);
        else target.Position = origin == null ? stage.ToWorld(data.LocalPosition) : origin.Position + data.LocalPosition;
    }
}

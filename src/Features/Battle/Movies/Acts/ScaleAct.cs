using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An actor or a prop grows or shrinks in <c>ActionDuration</c>, while the movie waits <c>Duration</c>.</summary>
public sealed class ScaleActData : ScenarioActData
{
    /// <summary>A prop or an actor, in place of <c>Actor</c>.</summary>
    public string? TargetName;

    public Vector2 TargetScale = Vector2.One;
    public Ease ScaleEase = Ease.EaseOutQuad;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new ScaleActInProgress(this);
}

sealed class ScaleActInProgress(ScaleActData data) : ActInProgress
{
    Transform? _target;
    Tween? _scaling;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        var name = data.TargetName ?? data.ActorId;
        _target = player.Stage.GetActorOrPropTransform(name);
        if (_target == null)
        {
            ReportMissing(player.Stage, name);
            yield break;
        }

        yield return Pause(data.Delay);
        _scaling = _target.ScaleTo(data.TargetScale, data.ActionDuration).Eased(data.ScaleEase);
        yield return Pause(data.Duration);
    }

    protected override void Finish(MovieStage stage)
    {
        _scaling?.Kill();
        _target?.LocalScale = data.TargetScale;
    }
}

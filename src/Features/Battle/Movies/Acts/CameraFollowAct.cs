/*
 * Glides the camera to a target that is worked out once, when the act starts. Play waits, then
 * moves; a skip ends in Finish, which puts the camera on that same target.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Moves the camera.</summary>
public sealed class CameraFollowActData : BaseScenarioActData
{
    /// <summary>The position is a way from where the camera is; otherwise its x is a place in the world.</summary>
    public bool RelativeOffset = true;

    public Vector2 TargetPosition;
    public float Duration = 1;
    public Ease MoveEase = Ease.EaseInOutSine;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new CameraFollowActInProgress(this);
}

sealed class CameraFollowActInProgress(CameraFollowActData data) : ActInProgress
{
    const float DefaultSeconds = 0.5f;

    Tween? _move;
    Vector2 _target;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        var camera = player.Stage.CameraTransform;
        // Fixed before the delay, so that a skip while waiting has a target. From (2, 1) with (3,
        // 4), a relative move ends at (5, 5), the other at (3, 1).
        _target = data.RelativeOffset ? camera.Position + data.TargetPosition : camera.Position with { X = data.TargetPosition.X };
        yield return Pause(data.Delay);
        yield return _move = camera.MoveTo(_target, data.Duration > 0 ? data.Duration : DefaultSeconds).Eased(data.MoveEase);
    }

    protected override void Finish(MovieStage stage)
    {
        // The tween must stop first, or it would go on moving the camera.
        _move?.Kill();
        stage.CameraTransform.Position = _target;
    }
}

/*
 * Runs an actor to a place on the stage and lets him idle there. Play finds the actor before the
 * delay and keeps him and the tween in fields, which Finish uses to end the run early.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An actor runs to a place, in <c>ActionDuration</c> or else <c>Duration</c>.</summary>
public sealed class MoveActData : ScenarioActData
{
    public bool TargetIsPlayerHero;

    /// <summary>In place of <c>Actor</c>.</summary>
    public string? TargetActorName;

    public Vector2 MovePos;
    public Ease MoveEase = Ease.EaseOutSine;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new MoveActInProgress(this);
}

sealed class MoveActInProgress(MoveActData data) : ActInProgress
{
    const float ThereAlreadySquared = 0.0001f;

    UnitBehaviour? _actor;
    Tween? _move;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        // The hero flag wins over TargetActorName, and that over the act's own actor.
        var name = data.TargetIsPlayerHero ? MovieStage.PlayerHero : data.TargetActorName ?? data.ActorId;
        _actor = player.Stage.GetActor(name);
        if (_actor == null)
        {
            // The actor field stays null here, so a later Finish moves nobody.
            ReportMissing(player.Stage, name);
            yield break;
        }

        yield return Pause(data.Delay);
        var target = player.Stage.ToWorld(data.MovePos);
        // The limit is a squared distance: 0.0001 means 0.01 units. An actor this near does not
        // start to run.
        if (Vector2.DistanceSquared(_actor.Transform.Position, target) <= ThereAlreadySquared) yield break;

        _actor.Animation.Run();
        var seconds = data.ActionDuration > 0 ? data.ActionDuration : data.Duration;
        yield return _move = _actor.Transform.MoveTo(target, seconds).Eased(data.MoveEase);
        _actor.Animation.Idle();
    }

    protected override void Finish(MovieStage stage)
    {
        // Stops the tween before the position is set, or it would pull the actor back onto his
        // way.
        _move?.Kill();
        _actor?.Transform.Position = stage.ToWorld(data.MovePos);
        _actor?.Animation.Idle();
    }
}

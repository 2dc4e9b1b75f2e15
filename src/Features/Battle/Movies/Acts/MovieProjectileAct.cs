/*
 * Shows a throw and a projectile in flight, with sound and muzzle effect. Play starts the actor's
 * clip, waits for the delay, then creates the projectile, moves it along a straight line and
 * destroys it.
 */
using System.Collections;
using Brimvale.Common.Audio;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Something flies straight for <c>Duration</c> and harms nobody. The actor, if there is one, is seen to throw it.</summary>
public sealed class MovieProjectileActData : ScenarioActData
{
    public string? AttackAnimationClip;
    public Template ProjectilePrefab;
    public Vector2 SpawnLocalPosition;

    /// <summary>Degrees; 0 is to the right, 90 up.</summary>
    public float Angle;

    public float Distance = 5;

    /// <summary>An effect's recipe, played where it starts.</summary>
    public string? MuzzleParticles;

    public string? ShootSound;

    /// <summary>
    /// Created through the instantiator, since the act takes services as well as its data.
    /// </summary>
    public override ActInProgress CreateActInProgress(IInstantiator instantiator) =>
        instantiator.Create<MovieProjectileActInProgress>(this);
}

sealed class MovieProjectileActInProgress(MovieProjectileActData data, IInstantiator instantiator, IAudioService audio)
    : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        // Begins before the delay, so the delay can hold the projectile back until the throw looks
        // right. Without a clip or an actor the projectile still flies.
        if (data.AttackAnimationClip is { } clip) player.Stage.GetActor(data.ActorId)?.Animation.PlayUntilAction(clip);
        yield return Pause(data.Delay);

        var start = player.Stage.ToWorld(data.SpawnLocalPosition);
        // The angle is turned into a direction of length 1: 90 degrees and a distance of 5 end 5
        // units above the start.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(data.Angle));
        if (data.MuzzleParticles != null) player.World.Effects.Play(data.MuzzleParticles, start);
        audio.PlayOneShotSFX(data.ShootSound);

        var projectile = instantiator.Instantiate(data.ProjectilePrefab, player.Object).Transform;
        (projectile.Position, projectile.Rotation) = (start, data.Angle);
        try
        {
            yield return projectile.MoveTo(start + data.Distance * new Vector2(cos, sin), data.Duration).Eased(Ease.Linear);
        }
        finally
        {
            // Finish is not overridden, so a skip itself removes nothing. This block does, when
            // the flight ends or the running Play is disposed.
            projectile.Object.Destroy();
        }
    }
}

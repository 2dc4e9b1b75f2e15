/*
 * Moves a projectile to an end point that is fixed when the flight starts. FlyProjectileToPosition
 * shows the flying particles, waits for TravelToPosition and then lets the sweep catch up. A
 * normal flight is one tween, timed by length and speed; a redirected one is two tweens of fixed
 * length. Both move through Follow and MoveTo, which also turn the particles.
 */
using System.Collections;

namespace Brimvale.Features.Battle.Projectiles;

// The way through the air: straight, in an arc, or bent into an absorber.
public partial class ProjectileBehaviour
{
    const float RedirectApproachSeconds = 0.4f;
    const float RedirectArcSeconds = 0.5f;
    const float RedirectShrinkSeconds = 0.25f;

    Vector2 _shootPosition;
    Vector2? _redirectedPosition;
    /// <summary>
    /// Kept so that the sweep can kill the flight when a shot that does not penetrate hits.
    /// </summary>
    Tween? _tweener;

    /// <summary>A redirected projectile has reached its absorber.</summary>
    public event Action<ProjectileBehaviour> Absorbed = delegate { };

    /// <summary>The ease of a straight flight.</summary>
    public Ease MoveEase { get; set; } = Ease.Linear;

    /// <summary>From the start of the flight to its end.</summary>
    public Vector2 Direction { get; private set; }

    public bool IsRedirected => _redirectedPosition != null;

    /// <summary>Before the flight: makes it bend into that point, where it hits nobody.</summary>
    public void Redirect(Vector2 position) => _redirectedPosition = position;

    protected IEnumerator FlyProjectileToPosition()
    {
        var end = _redirectedPosition ?? GetTargetPosition();
        // Set before the particles spawn, because they are mirrored by it.
        Direction = end - Transform.Position;
        SpawnProjectileParticles();
        yield return TravelToPosition(end);

        // Covers the last stretch since the latest physics step; does nothing for a shot fired at
        // a target, which never sweeps.
        FindTargetsToHitAndHitThem();
        DespawnProjectileParticles();
    }

    protected virtual IEnumerator TravelToPosition(Vector2 targetPos)
    {
        if (IsRedirected)
        {
            yield return ArcRedirectCoroutine(GetTargetPosition(), targetPos, arcStrength: 1);
            Absorbed(this);
            yield break;
        }

        yield return _tweener = CreateTravelToPositionTweener(targetPos);
    }

    protected virtual Tween CreateTravelToPositionTweener(Vector2 targetPos)
    {
        var height = FlightPath.ArcHeight(Transform.Position, targetPos, ParabolaHeight);
        var path = FlightPath.Arc(Transform.Position, targetPos, height);
        // An arc ignores MoveEase. Over a distance of 6 with ParabolaHeight 2, its length is about
        // 7.2, which takes 1.8 seconds at speed 4.
        return Follow(path, path.Length / FactoredSpeed, height > 0 ? Ease.Linear : MoveEase);
    }

    protected virtual IEnumerator ArcRedirectCoroutine(Vector2 targetPos, Vector2 endPos, float arcStrength)
    {
        // Heads for the real target first and turns off halfway there.
        var turn = (Transform.Position + targetPos) / 2;
        yield return Follow(new FlightPath(Transform.Position, turn), RedirectApproachSeconds, Ease.EaseInSine);

        var bulge = (turn + endPos) / 2 + (endPos - turn).Normalized().Rotated(90) * arcStrength;
        // Starts 0.25 seconds into the arc, so that shrinking and arc end together.
        Transform.ScaleTo(0, RedirectShrinkSeconds).After(RedirectArcSeconds - RedirectShrinkSeconds);
        yield return Follow(new FlightPath(turn, bulge, endPos), RedirectArcSeconds, Ease.EaseOutSine);
    }

    protected Tween Follow(FlightPath path, float seconds, Ease ease) =>
        World.Tweens.Over(seconds, share => MoveTo(path.At(share))).Eased(ease).BoundTo(this);

    void MoveTo(Vector2 position)
    {
        // Has to come before the move, as it needs the step from the old position.
        PointAlong(position - Transform.Position);
        Transform.Position = position;
    }
}

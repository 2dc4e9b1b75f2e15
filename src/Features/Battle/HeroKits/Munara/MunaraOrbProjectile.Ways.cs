using System.Collections;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.HeroKits.Munara;

// The ways that hurt nobody: up after a hit, home, and into a spell.
public sealed partial class MunaraOrbProjectile
{
    const float FloatHeight = 3.5f;
    const float FloatSeconds = 0.15f;
    const float HoverSeconds = 0.5f;
    const float ReturnRadius = 1;
    const float ReturnDegreesPerSecond = 480;
    const float SnapDistance = 0.25f;
    const float SnapSeconds = 0.1f;
    const float BloomJumpHeight = 2;
    static readonly Vector2 Hover = new(0, 0.1f);

    string? _orbBackSfx;

    /// <summary>After the delay it flies to the top of the ring, and round it into its holder.</summary>
    public void ComeBack(Transform orbParent, float delay, float seconds)
    {
        KillOrbitalReturn();
        StartRoutine(LaunchComeBack(orbParent, delay, seconds));
    }

    /// <summary>Flies into a spell and is gone.</summary>
    public void SpecialMerge(Vector2 goal, float seconds, SpecialAttackType mergeType, bool firstAbyss)
    {
        KillOrbitalReturn();
        var way = mergeType == SpecialAttackType.VoidBloom
            ? Transform.JumpTo(goal, BloomJumpHeight, seconds)
            : Follow(CreateOrbCrossingPath(Transform.Position, goal, reversed: firstAbyss), seconds, Ease.EaseInOutSine);
        way.OnComplete(Object.Destroy);
    }

    /// <summary>Ends whatever it is doing and sits in its holder at once.</summary>
    public void RestInHolder()
    {
        KillOrbitalReturn();
        SnapToHolder();
        Transform.KillTweens(complete: true);
    }

    void KillOrbitalReturn()
    {
        StopAllRoutines();
        World.Tweens.Kill(this);
        Transform.KillTweens();
        SwitchOrbVisual(big: false);
    }

    IEnumerator FloatingAboveAfterHit(Vector2 targetPosition)
    {
        var place = targetPosition + new Vector2(0, FloatHeight) + Vector2.UnitX.Rotated(World.Random.Range(0f, 360f));
        yield return Transform.MoveTo(place, FloatSeconds).Eased(Ease.EaseOutSine);
        Transform.MoveTo(place + Hover, HoverSeconds).Eased(Ease.EaseInOutSine).Looping(backAndForth: true);
    }

    IEnumerator LaunchComeBack(Transform orbParent, float delay, float seconds)
    {
        IsSplash = false;
        OrbState = OrbState.InLevitation;
        yield return Wait.Seconds(delay);

        OrbState = OrbState.InComeback;
        _audioService.PlaySfx(_orbBackSfx);

        // The ring is looked for anew in every frame: she may already be running on.
        var from = Transform.Position;
        yield return World.Tweens.Over(seconds, share => Transform.Position = Vector2.Lerp(from, OnRing(orbParent, 90), share))
            .Eased(Ease.EaseOutSine)
            .BoundTo(this);

        OrbState = OrbState.InWaitingSpread;
        yield return OrbitalReturn(orbParent);
    }

    IEnumerator OrbitalReturn(Transform orbParent)
    {
        Object.SetParent(orbParent.Object, keepWorldPlace: true);

        // A long frame may carry it past its holder, but it never goes round twice.
        for (var degrees = 0f; degrees < 360 && Vector2.Distance(Transform.Position, OrbHolder.Position) >= SnapDistance;)
        {
            yield return null;
            degrees += ReturnDegreesPerSecond * Clock.DeltaTime;
            Transform.Position = OnRing(orbParent, 90 + degrees);
        }

        SnapToHolder();
    }

    void SnapToHolder()
    {
        Object.SetParent(OrbHolder.Object, keepWorldPlace: true);
        Transform.MoveLocalTo(Vector2.Zero, SnapSeconds);
        Transform.LocalScale = Vector2.One;
        (OrbState, IsSplash) = (OrbState.Idle, false);
    }

    static Vector2 OnRing(Transform orbParent, float degrees) =>
        orbParent.Position + new Vector2(ReturnRadius * orbParent.Scale.Y, 0).Rotated(degrees);

    static FlightPath CreateOrbCrossingPath(Vector2 start, Vector2 end, bool reversed)
    {
        var (middle, swing) = ((start + end) / 2, reversed ? -Vector2.UnitY : Vector2.UnitY);
        return new FlightPath(
            start, Vector2.Lerp(start, middle, 0.33f) + swing, middle - swing, Vector2.Lerp(middle, end, 0.66f) + swing, end);
    }
}

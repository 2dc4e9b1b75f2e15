/*
 * Moves the star by two tween sequences: Initialize starts the hop and the landing, and Collect
 * cuts that short and sends the star off. For the flight the star hangs on the camera rig, so its
 * path is reckoned in the rig's local space. Arrive ends both the flight and the star, and then
 * calls the collector back.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Flow;

/// <summary>One purple star: it hops out of a fallen enemy, waits on the ground, and flies to its counter.</summary>
public sealed class PurpleStarBehaviour : Component
{
    /// <summary>
    /// The share of the flight spent on the spiral; the remaining 45 percent lead from its end to
    /// the counter.
    /// </summary>
    const float SpiralShare = 0.55f;
    const float SpiralRadius = 1.3f;

    SortingGroup _group;
    SceneObject _glow;
    SceneObject _trail;
    string _startCollectSound;
    string _endCollectSound;

    IAudioService _audio;
    IHapticService _haptics;
    LevelCameraEffects _camera;

    void Construct(IAudioService audio, IHapticService haptics, LevelCameraEffects camera) =>
        (_audio, _haptics, _camera) = (audio, haptics, camera);

    public void Initialize(Vector2 spawnPosition, Vector2 landingPosition)
    {
        Transform.Position = spawnPosition;
        // Bound to the transform and not to this component, because Collect ends it through the
        // transform's tweens.
        World.Tweens.Sequence()
            .Then(Transform.JumpTo(landingPosition, height: 1.2f, seconds: 0.55f))
            .Then(Transform.ScaleTo(new Vector2(1.25f, 0.75f), 0.1f))
            .Then(Transform.ScaleTo(1, 0.08f).Eased(Ease.EaseOutBack))
            .Then(Transform.JumpTo(landingPosition, height: 0.15f, seconds: 0.18f))
            .BoundTo(Transform);
    }

    /// <summary>Ducks, leaps, swells and flies off; without a counter to fly to it vanishes where it is.</summary>
    public void Collect(Transform? collectTarget, Action collectAction)
    {
        // Completed and not just stopped, so a star caught in mid-hop is first set on its landing
        // place at its normal scale.
        Transform.KillTweens(complete: true);
        Object.SetParent(_camera.Object, keepWorldPlace: true);
        _group.Layer = SortingLayer.Overlay;

        // Read after the change of parent, or it would be measured in the wrong space.
        var start = Transform.LocalPosition;
        var top = start + new Vector2(0, 2);
        var flight = World.Tweens.Sequence()
            .Then(Transform.MoveLocalTo(start - new Vector2(0, 0.2f), 0.1f).Eased(Ease.EaseInQuad))
            .With(Transform.ScaleTo(new Vector2(1.25f, 0.7f), 0.1f).Eased(Ease.EaseInQuad))
            .Call(Leap)
            .Then(Transform.MoveLocalTo(top, 0.22f))
            .With(Transform.ScaleTo(new Vector2(0.85f, 1.45f), 0.22f))
            .Then(Transform.ScaleTo(2, 0.08f))
            .Then(Transform.ScaleTo(2.15f, 0.05f).Eased(Ease.EaseOutBack))
            .Then(Transform.ScaleTo(1.5f, 0.12f).Eased(Ease.EaseOutBack))
            .Call(() => _trail.SetActive(true))
            .Pause(0.06f);
        // Without a target the sequence ends after the pause, and Arrive still runs, so the
        // collector gets its call either way.
        if (collectTarget != null)
        {
            flight.Then(World.Tweens.Over(0.8f, share => Fly(top, collectTarget, share)).Eased(Ease.EaseInCubic))
                .With(Transform.ScaleTo(0.8f, 0.8f).Eased(Ease.EaseInCubic));
        }

        // Real time keeps the flight's pace apart from the speed of the battle.
        flight.InRealTime().BoundTo(this).OnComplete(() => Arrive(collectAction));
    }

    void Leap()
    {
        _audio.PlaySfx(_startCollectSound);
        _haptics.TriggerLightImpact();
        _glow.SetActive(true);
    }

    // Half a turn outwards, then straight to the counter.
    void Fly(Vector2 centre, Transform target, float share)
    {
        // At share 0.275 the turn is 0.5 and the angle a quarter turn clockwise, which puts the
        // star 0.65 below the centre. From 0.55 on it would rest 1.3 to the left, were it not
        // drawn to the counter.
        var turn = MathF.Min(share / SpiralShare, 1);
        var (sin, cos) = MathF.SinCos(-MathF.PI * turn);
        var spiral = centre + new Vector2(cos, sin) * SpiralRadius * turn;
        // Converted anew at each step from the screen to the rig's space, so the star still meets
        // a counter that moves.
        var counter = _camera.Transform.ToLocal(World.Camera.ScreenToWorld(target.Position));
        // The clamp holds the blend at 0 during the spiral; at share 0.775 the star is halfway to
        // the counter.
        Transform.LocalPosition = Vector2.Lerp(spiral, counter, Maths.Clamp01((share - SpiralShare) / (1 - SpiralShare)));
    }

    void Arrive(Action collectAction)
    {
        _audio.PlaySfx(_endCollectSound);
        _haptics.TriggerMediumImpact();
        Object.Destroy();
        // Called last, after the star has been told to go, so the action must not count on the
        // star.
        collectAction();
    }
}

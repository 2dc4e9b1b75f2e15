using System.Numerics;
using Brimvale.Common.HexCards;

namespace Brimvale.UI.HexCards;

/// <summary>Flies a trail across a canvas, on real time. Places are in the space of its parent.</summary>
public sealed class HexCardTrailFlyAnimator : Component
{
    const float LookAhead = 0.01f;

    List<SceneObject> _objectsToHideOnDestination = [];   // the head of the trail; the tail lingers
    float _delayAfterDestination;                         // seconds for which it lingers
    bool _rotateTowardsDirection;
    float _rotationOffset = 90;                           // the direction in which its picture points, in degrees
    Tween? _flyTween;
    Tween? _lingerTween;

    public void Play(
        Vector2 startLocal, Vector2 endLocal, HexCardAnimationTrailPathSettings? settings, float duration, Ease ease,
        Action? onDestinationReached, Action? onFullyFinished) =>
        Play(() => startLocal, () => endLocal, settings, duration, ease, onDestinationReached, onFullyFinished);

    /// <summary>Asks for both places in every frame, so that the trail follows ends that move.</summary>
    public void Play(
        Func<Vector2> startLocalResolver, Func<Vector2> endLocalResolver, HexCardAnimationTrailPathSettings? settings,
        float duration, Ease ease,
        Action? onDestinationReached, Action? onFullyFinished)
    {
        Stop();
        ShowHead(true);
        Transform.LocalRotation = 0;
        Transform.LocalPosition = startLocalResolver();
        _flyTween = World.Tweens.Over(duration, share => Place(startLocalResolver(), endLocalResolver(), settings, share))
            .Eased(ease).InRealTime().BoundTo(this)
            .OnComplete(() => Arrive(onDestinationReached, onFullyFinished));
    }

    /// <summary>Ends flight and lingering without telling anyone.</summary>
    public void Stop()
    {
        _flyTween?.Kill();
        _lingerTween?.Kill();
        (_flyTween, _lingerTween) = (null, null);
    }

    void Place(Vector2 start, Vector2 end, HexCardAnimationTrailPathSettings? settings, float share)
    {
        var position = HexCardAnimationTrailPathSettings.EvaluatePosition(start, end, settings, share);
        Transform.LocalPosition = position;
        if (!_rotateTowardsDirection) return;

        var heading = HexCardAnimationTrailPathSettings.EvaluatePosition(start, end, settings, share + LookAhead) - position;
        if (heading.LengthSquared() > 0.001f) Transform.LocalRotation = heading.Degrees() - _rotationOffset;
    }

    void Arrive(Action? onDestinationReached, Action? onFullyFinished)
    {
        _flyTween = null;
        ShowHead(false);
        onDestinationReached?.Invoke();
        if (_delayAfterDestination <= 0)
        {
            onFullyFinished?.Invoke();
            return;
        }

        _lingerTween = World.Tweens.Call(_delayAfterDestination, () =>
        {
            _lingerTween = null;
            onFullyFinished?.Invoke();
        }).InRealTime().BoundTo(this);
    }

    void ShowHead(bool shown)
    {
        foreach (var part in _objectsToHideOnDestination) part.SetActive(shown);
    }
}

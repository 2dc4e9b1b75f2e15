/*
 * Scales one object from zero up to its resting size, once for each refresh token. A repeated
 * token starts nothing new: it only ends a running tween and puts the object back at rest.
 */
using System.Numerics;

namespace Brimvale.UI.Widgets;

/// <summary>Grows one item of a list from nothing, with an overshoot.</summary>
public sealed class UISpawnScaleAnimator(SceneObject target)
{
    public const float DURATION = 0.2f;
    public const Ease EASE = Ease.EaseOutBack;

    Tween? _tween;
    Vector2? _restLocalScale;
    int _lastRefreshToken = -1;

    /// <summary>Plays once for each token.</summary>
    public void Play(int refreshToken, float delay)
    {
        // Taken on the first call only, before the scale is set to zero, so a replay in mid-growth
        // can't take a partial scale for the resting one.
        _restLocalScale ??= target.Transform.LocalScale;
        Stop();
        if (refreshToken == _lastRefreshToken) return;
        _lastRefreshToken = refreshToken;
        target.Transform.LocalScale = Vector2.Zero;
        _tween = target.Transform.ScaleTo(_restLocalScale.Value, DURATION).After(delay).Eased(EASE).InRealTime();
    }

    public void Stop()
    {
        _tween?.Kill();
        _tween = null;
        if (_restLocalScale is { } rest) target.Transform.LocalScale = rest;
    }
}

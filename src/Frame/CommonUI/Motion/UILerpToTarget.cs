using System.Numerics;

namespace Brimvale.UI.Widgets;

/// <summary>Lets one thing trail after another.</summary>
public sealed class UILerpToTarget : Component
{
    Transform _container;
    Transform _target;

    /// <summary>The share of the way that a second would cover at the first frame's pace.</summary>
    float _lerpSpeed = 14;

    bool _snapOnEnable;

    /// <summary>Stays on the target instead of trailing.</summary>
    public bool Snap { get; set; }

    protected override void OnEnabled()
    {
        if (_snapOnEnable) _container.Position = _target.Position;
    }

    protected override void OnLateUpdate() => _container.Position =
        Vector2.Lerp(_container.Position, _target.Position, Snap ? 1 : Maths.Clamp01(_lerpSpeed * Clock.RealDeltaTime));
}

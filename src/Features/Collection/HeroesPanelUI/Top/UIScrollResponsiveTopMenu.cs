using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Lets the hero and his part of the screen shrink as the list below is scrolled.</summary>
public sealed class UIScrollResponsiveTopMenu : Component
{
    ScrollView scrollRect;
    Box topMenuLayout;
    Box figure, scenery, stats;
    float topMenuMaxHeight = 1122;
    float topMenuMinHeight = 1010;
    float scrollEndY = 400;
    float figureMinScale = 0.8f;

    /// <summary>The stats move up between the shortcuts.</summary>
    float statsMinScale = 0.76f;

    float _previousT;

    /// <summary>True when the middle was crossed going down.</summary>
    public event Action<bool>? OnMidThresholdReached;

    protected override void OnEnabled() => scrollRect.Scrolled += OnScroll;
    protected override void OnDisabled() => scrollRect.Scrolled -= OnScroll;

    void OnScroll()
    {
        var t = Maths.Clamp01(scrollRect.Offset / scrollEndY);
        if (t == _previousT) return;
        if (t >= 0.5f != _previousT >= 0.5f) OnMidThresholdReached?.Invoke(t > _previousT);
        _previousT = t;

        var height = float.Lerp(topMenuMaxHeight, topMenuMinHeight, t);
        topMenuLayout.Size = topMenuLayout.Size with { Y = height };
        figure.Transform.LocalScale = new Vector2(float.Lerp(1, figureMinScale, t));
        stats.Transform.LocalScale = new Vector2(float.Lerp(1, statsMinScale, t));
        figure.Transform.LocalPosition = scenery.Transform.LocalPosition = new Vector2(0, height - topMenuMaxHeight);
    }
}

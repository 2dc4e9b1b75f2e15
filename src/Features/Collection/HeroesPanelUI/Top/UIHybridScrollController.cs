using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>
/// The other way to share the screen between hero and list: two fixed layouts. A slow scroll back gives the list the room, and pulling
/// the list beyond its top for a moment returns it. Use either this or <see cref="UIScrollResponsiveTopMenu"/>.
/// </summary>
public sealed class UIHybridScrollController : Component
{
    ScrollView scrollRect;
    Box heroesGridLayout, topMenuLayout;
    float gridMinHeight = 300, gridMaxHeight = 800, topMenuMaxHeight = 300, topMenuMinHeight = 100;
    float expandTriggerY = 200, overscrollShrinkThreshold = -30, scrollVelocityThreshold = 30, overscrollHoldTime = 0.3f;
    float tweenDuration = 0.3f;
    Ease tweenEase = Ease.EaseOutCubic;

    float lastScrollY;
    bool isExpanded;

    /// <summary>None while the list is not held beyond its top.</summary>
    float? overscrollTimer;

    public void ExpandGridAnimated() => Resize(expands: true, topMenuMinHeight, gridMaxHeight);
    public void ShrinkGridAnimated() => Resize(expands: false, topMenuMaxHeight, gridMinHeight);

    protected override void OnEnabled()
    {
        lastScrollY = scrollRect.Offset;
        scrollRect.Scrolled += OnScroll;
    }

    protected override void OnDisabled() => scrollRect.Scrolled -= OnScroll;

    protected override void OnUpdate()
    {
        overscrollTimer += Clock.RealDeltaTime;
        if (overscrollTimer >= overscrollHoldTime) ShrinkGridAnimated();
    }

    void OnScroll()
    {
        var (y, previous) = (scrollRect.Offset, lastScrollY);
        var isSlow = Math.Abs(scrollRect.Speed) < scrollVelocityThreshold;
        lastScrollY = y;
        if (isExpanded && isSlow && y < overscrollShrinkThreshold) overscrollTimer ??= 0;
        else ResetOverscrollTimer();

        if (!isExpanded && isSlow && y < previous && y > expandTriggerY) ExpandGridAnimated();
    }

    void ResetOverscrollTimer() => overscrollTimer = null;

    void Resize(bool expands, float topHeight, float gridHeight)
    {
        var (top, grid) = (topMenuLayout.Size, heroesGridLayout.Size);
        isExpanded = expands;
        ResetOverscrollTimer();
        World.Tweens.Kill(this);
        World.Tweens.Over(tweenDuration, share =>
        {
            topMenuLayout.Size = top with { Y = float.Lerp(top.Y, topHeight, share) };
            heroesGridLayout.Size = grid with { Y = float.Lerp(grid.Y, gridHeight, share) };
        }).Eased(tweenEase).InRealTime().BoundTo(this);
    }
}

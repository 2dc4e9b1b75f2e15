/*
 * Turns the board's entry, exit and ball-collected calls into parallax tweens and plain events.
 * Ornaments below it subscribe to those events, so they need no link of their own to the battle.
 * The parallax items are gathered once, on creation, which must come before the first entry or
 * exit.
 */
namespace Brimvale.Features.Battle.Skins;

/// <summary>The field behind the balls. It moves its parallax items, and tells its other ornaments what happens on the board.</summary>
public sealed class BallsLevelBackgroundSkin : ABallsLevelBackgroundSkin
{
    public float EntryAnimationDuration = 0.5f;
    public Ease EntryAnimationEase = Ease.EaseOutQuad;
    public float ExitAnimationDuration = 0.5f;
    public Ease ExitAnimationEase = Ease.EaseOutQuad;

    List<BallsLevelParallaxItem> _parallaxItems;

    public event Action? OnAnimateEntry;
    public event Action? OnAnimateExit;
    public event Action? OnAnimateBallCollected;

    public override void AnimateEntry()
    {
        // Each item first jumps to its starting mark, so a repeated entry replays the whole way
        // instead of going on from where it was.
        foreach (var item in _parallaxItems) item.Animate(forward: true, EntryAnimationDuration, EntryAnimationEase);
        OnAnimateEntry?.Invoke();
    }

    public override void AnimateExit()
    {
        foreach (var item in _parallaxItems) item.Animate(forward: false, ExitAnimationDuration, ExitAnimationEase);
        OnAnimateExit?.Invoke();
    }

    public override void AnimateBallCollected() => OnAnimateBallCollected?.Invoke();

    protected override void OnCreated() => _parallaxItems = GetComponentsInChildren<BallsLevelParallaxItem>();
}

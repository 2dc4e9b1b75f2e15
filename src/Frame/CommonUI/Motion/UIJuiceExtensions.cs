using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Short, lively ways to show, hide and punch a piece of the interface, all on real time. Nothing happens to nothing.</summary>
public static class UIJuiceExtensions
{
    const float SlideDistance = 18;

    static readonly Vector2 DefaultPunch = new(0.06f, 0.12f);

    /// <summary>Unfolds to the scale that the object has at rest.</summary>
    public static void JShowScalePop(this SceneObject? target, float duration = 0.22f, Ease ease = Ease.EaseOutBack)
    {
        if (target is not { IsDestroyed: false }) return;
        ScaleIn(target, RestScale(target) with { Y = 0 }, duration, ease);
    }

    public static void JShowScalePop(this Transform? target, float duration = 0.22f, Ease ease = Ease.EaseOutBack) =>
        target?.Object.JShowScalePop(duration, ease);

    /// <summary>Drops onto its place from a larger size.</summary>
    public static void JLandInScale(this SceneObject? target, float duration = 0.28f, float scaleFromMultiplier = 2,
        Ease ease = Ease.EaseOutBounce)
    {
        if (target is not { IsDestroyed: false }) return;
        ScaleIn(target, RestScale(target) * scaleFromMultiplier, duration, ease);
    }

    public static void JShowFadeIn(this SceneObject? target, float duration = 0.18f, Ease ease = Ease.EaseOutQuad)
    {
        if (target is not { IsDestroyed: false }) return;
        var group = target.EnsureCanvasGroup();
        group.Alpha = 0;
        group.FadeTo(1, duration).Eased(ease);
    }

    public static void JShowSlideUp(this SceneObject? target, float duration = 0.22f, Ease ease = Ease.EaseOutCubic)
    {
        if (target is not { IsDestroyed: false }) return;
        target.Transform.KillTweens(complete: true);
        target.SetActive(true);

        // Its counterpart hides by fading.
        target.GetComponent<CanvasGroup>()?.FadeTo(1, duration);
        var rest = target.Transform.LocalPosition;
        target.Transform.LocalPosition += new Vector2(0, SlideDistance);
        target.Transform.MoveLocalTo(rest, duration).Eased(ease).InRealTime();
    }

    /// <summary>Folds the object flat, switches it off and gives it its scale back for the next time.</summary>
    public static void JHideScaleDown(this SceneObject? target, float duration = 0.16f, Ease ease = Ease.EaseOutQuad)
    {
        if (target is not { IsDestroyed: false }) return;
        var rest = RestScale(target);
        target.Transform.ScaleTo(rest with { Y = 0 }, duration).Eased(ease).InRealTime().OnComplete(() =>
        {
            target.SetActive(false);
            target.Transform.LocalScale = rest;
        });
    }

    public static void JHideScaleDown(this Transform? target, float duration = 0.16f, Ease ease = Ease.EaseOutQuad) =>
        target?.Object.JHideScaleDown(duration, ease);

    public static void JHideFadeOut(this SceneObject? target, float duration = 0.14f, Ease ease = Ease.EaseOutQuad)
    {
        if (target is not { IsDestroyed: false, ActiveSelf: true }) return;
        target.EnsureCanvasGroup().FadeTo(0, duration).Eased(ease).OnComplete(() => target.SetActive(false));
    }

    /// <summary>
    /// A punch that comes while another is running starts from the scale at rest, so that the object never stays swollen.
    /// </summary>
    public static void JPunch(this Transform? target, Vector2? punch = null, float duration = 0.25f, float delayBeforePlay = 0)
    {
        if (target is not { Object.IsDestroyed: false }) return;
        Later(target, delayBeforePlay, () =>
        {
            target.KillTweens(complete: true);
            target.PunchScale(punch ?? DefaultPunch, duration, elasticity: 0.85f).InRealTime();
        });
    }

    public static void JPunch(this SceneObject? target, Vector2? punch = null, float duration = 0.25f, float delayBeforePlay = 0) =>
        target?.Transform.JPunch(punch, duration, delayBeforePlay);

    public static void JPunchWithReset(
        this Transform? target, Vector2 initialScale, Vector2? punch = null, float duration = 0.25f, float delayBeforePlay = 0)
    {
        if (target is not { Object.IsDestroyed: false }) return;
        Later(target, delayBeforePlay, () =>
        {
            target.KillTweens();
            target.LocalScale = initialScale;
            target.JPunch(punch, duration);
        });
    }

    /// <summary>Shakes a lock that will not open.</summary>
    public static void JRattle(this Transform target)
    {
        target.KillTweens();
        target.LocalRotation = 0;
        target.PunchRotation(30, 0.5f).InRealTime();
    }

    public static void JShowOrHideScale(this SceneObject? target, bool visible)
    {
        if (visible) target.JShowScalePop();
        else target.JHideScaleDown();
    }

    public static void JShowOrHideScale(this Transform? target, bool visible) => target?.Object.JShowOrHideScale(visible);

    public static void JShowOrHideFade(this SceneObject? target, bool visible)
    {
        if (visible) target.JShowFadeIn();
        else target.JHideFadeOut();
    }

    public static void JShowOrHideSlide(this SceneObject? target, bool visible)
    {
        if (visible) target.JShowSlideUp();
        else target.JHideFadeOut();
    }

    /// <summary>The object's group, added if it has none; the object is switched on.</summary>
    public static CanvasGroup EnsureCanvasGroup(this SceneObject target)
    {
        target.SetActive(true);
        return target.GetOrAddComponent<CanvasGroup>();
    }

    /// <summary>Fades on real time, in place of any fade that is running.</summary>
    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds)
    {
        group.World.Tweens.Kill(group);
        return group.World.Tweens.To(() => group.Alpha, value => group.Alpha = value, alpha, seconds).InRealTime().BoundTo(group);
    }

    public static Tween Fade(this CanvasGroup group, float from, float to, float seconds)
    {
        group.Alpha = from;
        return group.FadeTo(to, seconds);
    }

    /// <summary>Changes the colour on real time, in place of any change that is running.</summary>
    public static Tween TintTo(this Graphic graphic, Color color, float seconds)
    {
        graphic.World.Tweens.Kill(graphic);
        return graphic.World.Tweens.To(() => graphic.Color, value => graphic.Color = value, color, seconds).InRealTime().BoundTo(graphic);
    }

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) => graphic.TintTo(graphic.Color.WithAlpha(alpha), seconds);

    // Stopping a tween half-way would make that scale the new rest.
    static Vector2 RestScale(SceneObject target)
    {
        target.Transform.KillTweens(complete: true);
        return target.Transform.LocalScale is { X: not 0, Y: not 0 } scale ? scale : Vector2.One;
    }

    static void ScaleIn(SceneObject target, Vector2 from, float duration, Ease ease)
    {
        var rest = RestScale(target);
        target.SetActive(true);
        target.Transform.LocalScale = from;
        target.Transform.ScaleTo(rest, duration).Eased(ease).InRealTime();
    }

    static void Later(Transform target, float seconds, Action action)
    {
        if (seconds <= 0) action();
        else target.Object.World.Tweens.Call(seconds, action).InRealTime().BoundTo(target.Object);
    }
}

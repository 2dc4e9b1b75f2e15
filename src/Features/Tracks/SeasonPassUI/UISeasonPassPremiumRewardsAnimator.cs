/*
 * Keeps two overlapping rewards in order and swaps them with a short movement. Both methods set
 * _isPlusOnTop first, so from then on Top and Below name the new order, not the one still on
 * screen. ShowImmediately sets the layout that Animate starts from.
 */
using System.Numerics;

namespace Brimvale.UI.SeasonPass;

public sealed class UISeasonPassPremiumRewardsAnimatorSettings
{
    /// <summary>Of the reward that lies below.</summary>
    public Vector2 Offset = new(20, 20);

    public float AnimationPeriod = 2;
    public float AnimationUpDuration = 0.2f;
    public float AnimationDownDuration = 0.2f;
    public float AnimationDistance = 200;
    public float AnimationAngle = 10;
}

/// <summary>Shuffles two rewards that lie on one another: the lower is lifted out and put on top.</summary>
public sealed class UISeasonPassPremiumRewardsAnimator(Transform premium, Transform plus,
    UISeasonPassPremiumRewardsAnimatorSettings settings)
{
    bool _isPlusOnTop;

    Transform Top => _isPlusOnTop ? plus : premium;
    Transform Below => _isPlusOnTop ? premium : plus;

    public void ShowImmediately(bool showPlus)
    {
        _isPlusOnTop = showPlus;
        // A shuffle still under way would otherwise go on moving the two after they are placed.
        Top.KillTweens();
        Below.KillTweens();
        Top.Object.SiblingIndex = 1;
        (Top.LocalPosition, Top.LocalRotation, Below.LocalPosition, Below.LocalRotation) = (Vector2.Zero, 0, settings.Offset, 0);
    }

    public void Animate(bool showPlus)
    {
        // A call for the reward that is already on top does nothing, so repeated calls do not
        // restart the movement.
        if (showPlus == _isPlusOnTop) return;
        _isPlusOnTop = showPlus;
        Top.RotateLocalTo(settings.AnimationAngle, settings.AnimationUpDuration).InRealTime();
        // The reward moves out while still behind the other, and changes its place in the drawing
        // order only at the far end, so that it returns in front. With the default settings this
        // takes 0.2 + 0.2 seconds.
        Top.MoveLocalTo(new(0, -settings.AnimationDistance), settings.AnimationUpDuration).InRealTime().OnComplete(() =>
        {
            Top.Object.SiblingIndex = 1;
            Top.RotateLocalTo(0, settings.AnimationDownDuration).InRealTime();
            Top.MoveLocalTo(Vector2.Zero, settings.AnimationDownDuration).InRealTime();
            Below.MoveLocalTo(settings.Offset, settings.AnimationDownDuration).InRealTime();
        });
    }
}

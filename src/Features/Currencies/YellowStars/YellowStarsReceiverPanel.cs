/*
 * Shows rewards queued in the panel data as flying icons and a rising count. OnUpdate first turns
 * each request into a number of icons and announces them to the counter, then starts as many as
 * the burst accepts. Every landing comes back through OnIconCollected, which slides the counter
 * out and closes the panel once nothing flies or waits.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.YellowStars;

/// <summary>A counter slides up from the lower edge, counts the stars as they land, and slides away. It takes no input.</summary>
public sealed class YellowStarsReceiverPanel : UIPanel<YellowStarsReceiverPanelData>
{
    const int MIN_YELLOW_STARS = 5, MAX_YELLOW_STARS = 30;
    const float SlideSeconds = 0.3f, DisappearDelay = 0.5f, HiddenOffset = 400;

    StarBurst _burst;
    YellowStarsIconReceiver _iconReceiver;
    Transform _iconReceiverContainer;
    SceneObject _iconsBeforeFeatureUnlock, _iconsAfterFeatureUnlock;
    Vector2 _particleCountRange = new(10, 40);

    /// <summary>Stars that wait for a free icon.</summary>
    readonly Queue<DelayedAnimation> _delayedAnimations = [];

    ITutorialService _tutorial;

    public override bool IsOrnament => true;

    void Construct(ITutorialService tutorial) => _tutorial = tutorial;

    public override void OnShowStart()
    {
        // Stars from a card upgrade stay uncounted on screen until the tutorial step for
        // collecting them is completed; other placements show the counter at once.
        _iconReceiver.Object.SetActive(!_panelData.IsClosed && (_panelData.RewardPlacement != EAnalyticsPlacementType.card_upgrade_upgrade
            || _tutorial.GetPantheonStartCollectingStarsCompleted()));
        _iconsBeforeFeatureUnlock.SetActive(!_tutorial.GetPantheonIntroCompleted());
        _iconsAfterFeatureUnlock.SetActive(_tutorial.GetPantheonIntroCompleted());
        // Starts out of view; the first request in OnUpdate slides it in.
        _iconReceiverContainer.LocalPosition = new Vector2(0, HiddenOffset);

        // Shown again after a screen had covered it: the moment has passed.
        if (_panelData.IsClosed) World.Tweens.Call(0, Close).InRealTime().BoundTo(this);
        else _iconReceiver.ResetProgress();
    }

    /// <summary>
    /// Set as soon as hiding starts, so that new stars open a fresh panel and do not join one that
    /// is leaving.
    /// </summary>
    protected override void OnHideStart() => _panelData.IsClosed = true;

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without being hidden, or before it got its data.
        _panelData?.IsClosed = true;
        base.OnDestroyed();
    }

    protected override void OnUpdate()
    {
        while (_panelData.PendingAnimations.TryDequeue(out var request))
        {
            // With the initial values, 15 stars give a share of 0.5 and 25 icons, which the
            // receiver's limit cuts to 10.
            var share = (float)Math.Clamp(request.StarsAmount, MIN_YELLOW_STARS, MAX_YELLOW_STARS) / MAX_YELLOW_STARS;
            var icons = Math.Min((int)float.Lerp(_particleCountRange.X, _particleCountRange.Y, share), _iconReceiver.MaxIconsPerReward);
            // Slide kills the container's tweens first, so a request that comes while the counter
            // waits to leave brings it back.
            Slide(0).Eased(Ease.EaseOutBack);
            _iconReceiver.BeginOrExtendAnimation(request.StarsAmount, icons);
            _delayedAnimations.Enqueue(new DelayedAnimation(request.StartingPosition, icons));
        }

        while (_delayedAnimations.TryDequeue(out var next))
        {
            // Play answers how many icons it started; the others stay in the queue.
            var left = next.IconsRemaining - _burst.Play(next.StartPosition, next.IconsRemaining, OnIconCollected);
            if (left == 0) continue;

            _delayedAnimations.Enqueue(next with { IconsRemaining = left });
            // The burst has no more room, so the rest waits for the next update. Without the break
            // this loop would spin on the same entry.
            break;
        }
    }

    void OnIconCollected()
    {
        _iconReceiver.OnIconCollected();
        if (_burst.InFlight == 0 && _delayedAnimations.Count == 0)
            Slide(HiddenOffset).After(DisappearDelay).Eased(Ease.EaseInBack).OnComplete(Close);
    }

    Tween Slide(float offset)
    {
        _iconReceiverContainer.KillTweens();
        return _iconReceiverContainer.MoveLocalTo(new Vector2(0, offset), SlideSeconds).InRealTime();
    }

    readonly record struct DelayedAnimation(Vector2 StartPosition, int IconsRemaining);
}

/*
 * Draws one step with its rewards and its free or toll button, and plays its motions. Initialize
 * must come first, because the button and its animations are chosen by Item. A click is handed to
 * the owner's callback, which decides whether the card may be taken. The owner also calls Unlock,
 * MoveTo and ShowClaimAnimation; after the last of these the card destroys itself.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.BountyRoad;

/// <summary>One step of the road as a card.</summary>
public sealed class BountyRoadItemBehaviour : Component
{
    const float FlightSeconds = 0.6f;

    UIRewardTiles rewardDisplayContainer;
    UIButton _freeButton, _tollButton;
    Transform checkmark;
    SceneObject checkmarkFX, unlockedFX;
    CanvasGroup unlockedBackgroundCanvasGroup;
    Image lockIcon;
    string unlockedSprite = "";
    string _unlockSound = "", _claimSound = "";

    IAudioService _audio;
    Func<BountyRoadItemBehaviour, bool> _onItemClick;
    Tween? _move;
    bool _unlocked;

    public IBountyRoadServiceItem Item { get; private set; }

    Transform PurchaseButton => (Item.IsFree ? _freeButton : _tollButton).Transform;

    void Construct(IAudioService audio) => _audio = audio;

    /// <param name="onItemClick">Answers whether the card can be taken.</param>
    public void Initialize(IBountyRoadServiceItem item, Func<BountyRoadItemBehaviour, bool> onItemClick)
    {
        (Item, _onItemClick) = (item, onItemClick);
        rewardDisplayContainer.SetRewards(item.RewardsPreview);
        _freeButton.Object.SetActive(item.IsFree);
        _tollButton.Object.SetActive(!item.IsFree);
        // Both start invisible: Unlock raises the background, and ShowClaimAnimation grows the
        // tick from zero.
        _tollButton.Value = item.CostInfo?.GetCostTextWithIcon() ?? "";
        (unlockedBackgroundCanvasGroup.Alpha, checkmark.LocalScale) = (0, Vector2.Zero);
    }

    public void AnimatePurchaseButton() => PurchaseButton.JPunch(new Vector2(0.1f), 0.2f);

    public void MoveTo(Vector2 place, float seconds, float delay)
    {
        // A move still under way is stopped, or two tweens would set the same position.
        _move?.Kill();
        _move = Transform.MoveLocalTo(place, seconds).Eased(Ease.EaseOutBack).After(delay).InRealTime();
    }

    /// <summary>Lights the card; if that takes time, its lock springs open and flies off.</summary>
    public void Unlock(float seconds)
    {
        // A second call does nothing, so the lock cannot fly off twice.
        if (_unlocked) return;
        _unlocked = true;
        // Without a duration the card is set to its final look at once, with no sound, effect or
        // flight.
        if (seconds == 0)
        {
            unlockedBackgroundCanvasGroup.Alpha = 1;
            lockIcon.Object.SetActive(false);
            return;
        }

        unlockedBackgroundCanvasGroup.FadeTo(1, seconds);
        lockIcon.Sprite = unlockedSprite;
        unlockedFX.SetActive(true);

        // The lock flies over the next card.
        Object.SiblingIndex = int.MaxValue;
        _audio.PlaySfx(_unlockSound);
        // The lock drifts 160 sideways and turns by 200. Its height follows a curve: -100 at a
        // third of the flight, 0 at two thirds and 300 at the end. It stays opaque for two thirds,
        // then fades out.
        World.Tweens.Over(FlightSeconds, done =>
        {
            (lockIcon.Transform.LocalPosition, lockIcon.Transform.LocalRotation) = (new(160 * done, done * (900 * done - 600)), 200 * done);
            lockIcon.Color = Color.White.WithAlpha(Maths.Clamp01(3 * (1 - done)));
        }).After(seconds / 4).InRealTime().BoundTo(this);
    }

    /// <summary>The button gives way to a tick, and the card shrinks away.</summary>
    /// <returns>The seconds until it starts to shrink.</returns>
    public float ShowClaimAnimation(float seconds)
    {
        Object.Name = "taken";
        Object.EnsureCanvasGroup().Interactable = false;
        _audio.PlaySfx(_claimSound);
        // A punch from AnimatePurchaseButton may still be running and would fight the shrinking.
        PurchaseButton.KillTweens();
        PurchaseButton.ScaleTo(0, seconds).InRealTime();
        World.Tweens.Call(seconds, () => checkmarkFX.SetActive(true)).InRealTime().BoundTo(this);
        checkmark.ScaleTo(1, seconds).Eased(Ease.EaseOutBack).After(seconds).InRealTime();
        // With 0.3 seconds, the tick grows from 0.3 to 0.6, the card shrinks from 0.75 to 1.05 and
        // is then destroyed. The caller gets 0.75 back to time its own moves.
        Transform.ScaleTo(0, seconds).After(2.5f * seconds).InRealTime().OnComplete(Object.Destroy);
        return 2.5f * seconds;
    }

    void OnClaimClick()
    {
        // The callback runs on each click; only a refused click on a card that is still locked
        // rattles the lock.
        if (!_onItemClick(this) && !_unlocked) lockIcon.Transform.JRattle();
    }
}

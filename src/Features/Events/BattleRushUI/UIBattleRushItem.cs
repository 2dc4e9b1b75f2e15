/*
 * Draws one stage of the ladder and lets the player claim its prize. The panel first gives it an
 * index through UpdateRewardDisplay, then calls UpdateStatus, and both read the season's state
 * from the service rather than from a copy. Show paints that state for a progress from 0 to 1,
 * either at once or driven by a tween. A click claims an Unlocked prize, or rattles the lock if it
 * is showing.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.BattleRush;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Events.BattleRush;

/// <summary>One stage of the ladder: its prize on a step, and the line that leads on to the next.</summary>
public sealed class UIBattleRushItem : Component
{
    const float RockDegrees = 5, RockSpeed = 5;

    UIRewardDisplay rewardsDisplay;
    CanvasGroup selectedGroup, unlockedGroup;
    List<CanvasGroup> claimedGroups = [];
    Transform fillLine;
    SceneObject lockIcon;

    /// <summary>The open lock, with its burst of sparks.</summary>
    Template unlockedFXPrefab;

    float lockTargetRotation = -200, lockRotationDuration = 0.8f, lockOffsetDuration = 0.8f;
    Vector2 lockOffset = new(-120, -200);
    Curve lockOffsetCurve = Curve.Parse("0 0 5, 0.35 1, 1 -1.5 -7");
    string _wonSound = "rush-step", _lockSound = "rush-lock";
    IBattleRushService _rush;
    IRewardsService _rewards;
    IInstantiator _instantiator;
    IAudioService _audio;
    IPanelService _panels;
    SharedRewards _shared;
    int _index;
    bool _isClaiming;
    Tween? _change;

    /// <summary>
    /// Once the season is over the prize goes by mail, so the button must no longer give it.
    /// </summary>
    public bool CanBeClaimed => Status == BattleRushItemStatus.Unlocked && _rush.IsOngoing;

    BattleRushItemStatus Status => _rush.GetRewardStatus(_index);
    bool IsSelected => _index == _rush.GetSelectionIndex();

    void Construct(IBattleRushService rush, IRewardsService rewards, IInstantiator instantiator, IAudioService audio,
        IPanelService panels, SharedRewards shared) =>
        (_rush, _rewards, _instantiator, _audio, _panels, _shared) = (rush, rewards, instantiator, audio, panels, shared);

    public void UpdateRewardDisplay(int index)
    {
        _index = index;
        var previews = _rush.GetPreviewForIndex(index);
        // One picture stands for the whole prize: gear tokens if there are some, otherwise the
        // first entry. An empty list leaves the display as it was.
        if ((previews.Find(prize => prize.GetRewardType() == ERewardType.SGearTokens) ?? previews.FirstOrDefault()) is { } shown)
            rewardsDisplay.Display(shown);
    }

    public void UpdateStatus(bool animate, float animationDuration, float delay)
    {
        // An earlier animation would go on writing its own progress over the new state.
        _change?.Kill();
        // Progress 0 is painted right away, so that the item keeps its old look during the delay
        // instead of showing the win early.
        Show(animate ? 0 : 1);
        if (!animate) return;

        _change = World.Tweens.Sequence().Pause(delay).Then(World.Tweens.Call(0, Announce))
            .Then(World.Tweens.Between(0, 1, animationDuration, Show)).InRealTime().BoundTo(this);
    }

    public void BUTTON_OnClick()
    {
        // An Unlocked prize of an ended season does neither, since its lock is hidden.
        if (CanBeClaimed) Claim().LogFailure();
        else if (lockIcon.ActiveSelf) lockIcon.Transform.JRattle();
    }

    // A prize rocks while it waits.
    protected override void OnUpdate() =>
        rewardsDisplay.Transform.LocalRotation = unlockedGroup.Alpha * RockDegrees * (float)Math.Sin(Clock.RealTime * RockSpeed + _index);

    /// <param name="progress">From 0, as it looked before the last win, to 1.</param>
    void Show(float progress)
    {
        var status = Status;
        selectedGroup.Alpha = IsSelected ? progress : 0;
        unlockedGroup.Alpha = status == BattleRushItemStatus.Unlocked ? progress : 0;
        claimedGroups.ForEach(group => group.Alpha = status == BattleRushItemStatus.Claimed ? 1 : 0);
        // The line is empty for a Locked stage and grows with the progress for an opened one.
        fillLine.LocalScale = new Vector2(status == BattleRushItemStatus.Locked ? 0 : progress, 1);
        // Locked stages further up keep their lock. The selected one shows it just at progress 0,
        // so it vanishes as the animation begins, when the flying copy takes its place.
        lockIcon.SetActive(status == BattleRushItemStatus.Locked && (!IsSelected || progress == 0));
    }

    void Announce()
    {
        // After a win two items animate: the won stage plays the step sound, and the newly
        // selected one the lock sound with the flying lock.
        _audio.PlaySfx(IsSelected ? _lockSound : _wonSound);
        if (IsSelected) ThrowLockOff();
    }

    void ThrowLockOff()
    {
        // Hung on the item's parent, and bound to itself, so its flight doesn't depend on this
        // item's own tween.
        var flying = _instantiator.Instantiate(unlockedFXPrefab, Object.Parent!);
        var place = flying.Transform;
        var start = place.Position = lockIcon.Transform.Position;
        place.RotateLocalTo(lockTargetRotation, lockRotationDuration).InRealTime();
        World.Tweens.Between(0, 1, lockOffsetDuration, progress =>
        {
            // Sideways the lock moves evenly, while the curve shapes its height.
            place.Position = start + lockOffset * new Vector2(progress, lockOffsetCurve.Evaluate(progress));
            // Stays opaque for the first 80 percent of the flight, then fades: at 0.9 the alpha is
            // 0.5.
            flying.EnsureCanvasGroup().Alpha = Maths.Clamp01(5 * (1 - progress));
        }).Eased(Ease.Linear).OnComplete(flying.Destroy).InRealTime().BoundTo(flying);
    }

    async Task Claim()
    {
        // Keeps a second click from starting another claim while the first awaits its answer.
        if (_isClaiming) return;
        _isClaiming = true;
        var isOurs = await _shared.Take(_rush.GetPrizeId(_index), _panels);
        _isClaiming = false;
        // The season may have ended or the prize been settled during the wait, so the condition is
        // checked again.
        if (!CanBeClaimed) return;

        var prizes = _rush.GetRewardsForClaim(_index);
        // The status is written before the rewards open, so the prize can't be claimed again from
        // here.
        _rush.SetRewardStatus(_index, BattleRushItemStatus.Claimed);
        UpdateStatus(animate: false, 0, 0);
        // If Take answers no, the stage still becomes Claimed but nothing is handed out.
        if (isOurs) _rewards.OpenRewards(prizes, EAnalyticsPlacementType.battleRush);
    }
}

/*
 * Counts up stars while their icons fly in. OnUpdate takes requests from the queue in the panel
 * data, adds their stars to _sent and starts a burst; each icon that lands moves _counted towards
 * _sent. Once no icon is in flight, the counter slides out and the panel closes itself, unless a
 * new request starts another slide first.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.PlayerLevel;

namespace Brimvale.Features.YellowStars;

/// <summary>A counter slides up from the lower edge, counts the stars as they land, and slides away. It takes no input.</summary>
public sealed class YellowStarsReceiverPanel : UIPanel<YellowStarsReceiverPanelData>
{
    const int MaxIconsPerReward = 10;
    const float SlideSeconds = 0.3f, DisappearDelay = 0.5f, HiddenOffset = 400;

    StarBurst _burst;
    Transform _iconReceiverContainer;
    SceneObject _iconReceiver, _iconsBeforeFeatureUnlock, _iconsAfterFeatureUnlock;
    Text _progressText;
    ITutorialService _tutorial;
    int _sent, _counted;

    public override bool IsOrnament => true;

    void Construct(ITutorialService tutorial) => _tutorial = tutorial;

    public override void OnShowStart()
    {
        _iconReceiver.SetActive(!_panelData.IsClosed && (_panelData.RewardPlacement != EAnalyticsPlacementType.card_upgrade_upgrade
            || _tutorial.GetPantheonStartCollectingStarsCompleted()));
        _iconsBeforeFeatureUnlock.SetActive(!_tutorial.GetPantheonIntroCompleted());
        _iconsAfterFeatureUnlock.SetActive(_tutorial.GetPantheonIntroCompleted());
        _iconReceiverContainer.LocalPosition = new Vector2(0, HiddenOffset);
        ShowCount();
        // Nothing is in flight yet, so this already books the close. The first request cancels it,
        // because Slide kills the pending tween; with an empty queue the panel goes away by
        // itself.
        SlideOutWhenAllHaveLanded();
    }

    protected override void OnHideStart() => _panelData.IsClosed = true;

    protected override void OnDestroyed()
    {
        _panelData?.IsClosed = true;
        base.OnDestroyed();
    }

    protected override void OnUpdate()
    {
        while (_panelData.PendingAnimations.TryDequeue(out var request))
        {
            _sent += request.StarsAmount;
            Slide(0).Eased(Ease.EaseOutBack);
            _burst.Play(request.StartingPosition, MaxIconsPerReward, OnIconCollected);
        }
    }

    // The first landings carry the larger steps, and the last one makes the sum exact.
    void OnIconCollected()
    {
        // Divides what is left, rounded up, by the icons still in flight plus this one. For 25
        // stars with 9 more icons to come: (25 + 9) / 10 = 3, then (22 + 8) / 9 = 3.
        _counted += (_sent - _counted + _burst.InFlight) / (_burst.InFlight + 1);
        ShowCount();
        SlideOutWhenAllHaveLanded();
    }

    void ShowCount() => _progressText.Value = "+" + NumberFormatter.Format(_counted);

    void SlideOutWhenAllHaveLanded()
    {
        if (_burst.InFlight == 0) Slide(HiddenOffset).After(DisappearDelay).Eased(Ease.EaseInBack).OnComplete(Close);
    }

    Tween Slide(float offset)
    {
        _iconReceiverContainer.KillTweens();
        return _iconReceiverContainer.MoveLocalTo(new Vector2(0, offset), SlideSeconds).InRealTime();
    }
}

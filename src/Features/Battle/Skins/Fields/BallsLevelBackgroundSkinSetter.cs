using Brimvale.Common.Customization;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Skins;

/// <summary>The crate is seen all through a battle, so its skin is there from the start, and only comes to life for the board.</summary>
public sealed class BallsLevelBackgroundSkinSetter : ABallsSkinSetter<ABallsLevelBackgroundSkin>
{
    InGameEventsContainer _events;
    bool _hasEntered;

    void Initialize(InGameEventsContainer events) => _events = events;

    public void AnimateEntry()
    {
        _hasEntered = true;
        ApplyEquippedSkin().AnimateEntry();
    }

    // A board that was skipped announces only its end.
    public void AnimateExit()
    {
        if (_hasEntered) ApplyEquippedSkin().AnimateExit();
        _hasEntered = false;
    }

    protected override Template Choose(IBallsSkinAssetsContainer assets) => assets.BackgroundPrefab;

    protected override void OnEnabled()
    {
        _events.OnTransitionToBallsLevel += AnimateEntry;
        _events.OnTransitionFromBallsLevel += AnimateExit;
        _events.OnBallCollected += AnimateBallCollected;
    }

    protected override void OnDisabled()
    {
        _events.OnTransitionToBallsLevel -= AnimateEntry;
        _events.OnTransitionFromBallsLevel -= AnimateExit;
        _events.OnBallCollected -= AnimateBallCollected;
    }

    void AnimateBallCollected(BallBehaviour ball) => ApplyEquippedSkin().AnimateBallCollected();
}

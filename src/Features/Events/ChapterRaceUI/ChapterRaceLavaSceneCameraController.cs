using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>Keeps a runner in the middle for as long as they travel. After that the view is the player's to drag.</summary>
public sealed class ChapterRaceLavaSceneCameraController : Component
{
    ScrollView _view;

    ChapterRaceAvatar? _followTarget;
    bool _canScroll = true;

    public bool CanScroll => _canScroll && _followTarget == null;

    public void Follow(ChapterRaceAvatar target)
    {
        _followTarget = target;
        LookAt(target, glide: false);
    }

    public void SetCanScroll(bool canScroll) => _canScroll = canScroll;

    public bool Sees(Vector2 point) => _view.ScreenRect.Contains(point);

    protected override void OnUpdate()
    {
        if (_followTarget is { IsTravelling: true }) LookAt(_followTarget, glide: true);
        else _followTarget = null;
        _view.Interactable = CanScroll;
    }

    void LookAt(ChapterRaceAvatar target, bool glide) => _view.ScrollTo(target.GetComponent<Box>()!, glide);
}

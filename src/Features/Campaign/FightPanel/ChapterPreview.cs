/*
 * Shows one chapter's label, its completed overlay and the equipped hero, and passes clicks back
 * to the owner. ShowChapterPreview must run first, since it stores the click callback and loads
 * the hero. SendHeroOff then plays the hero's exit.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Animation;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel;

/// <summary>The sign of the selected chapter, with the equipped hero standing under it.</summary>
public sealed class ChapterPreview : Component
{
    ChapterLabel _label;
    UIUnitDisplay _unitDisplay;
    SceneObject _completedOverlay;
    float _runOffDistance = 900;
    float _runOffSeconds = 0.3f;

    IMainChapterService _chapters;
    ITutorialService _tutorialService;
    Action? _onClickChapterPreview;
    IHeroDefinition? _shownHero;

    void Construct(IMainChapterService chapters, ITutorialService tutorialService) =>
        (_chapters, _tutorialService) = (chapters, tutorialService);

    public void ShowChapterPreview(int level, Action onClick)
    {
        _onClickChapterPreview = onClick;
        _label.Show(level);
        _completedOverlay.SetActive(_chapters.GetTopCompletedChapter() >= level);
        // The hero is loaded only when he differs from the one on display, so choosing another
        // chapter doesn't restart him.
        if (_chapters.GetEquippedHeroDefinition() is not { } hero || hero == _shownHero) return;

        _shownHero = hero;
        _unitDisplay.DisplayUnitAsync(hero).LogFailure();
    }

    public Transform GetHeroTransform() => _unitDisplay.Transform;

    public void Swell() => _label.Transform.JPunch(delayBeforePlay: 0.15f);

    public void SendHeroOff()
    {
        _unitDisplay.PlayLoopedAnimationClip(ClipNames.Run);
        // The run-off takes 0.3 seconds in real time, so it doesn't depend on the speed of game
        // time.
        _unitDisplay.Transform.MoveLocalTo(new Vector2(_runOffDistance, 0), _runOffSeconds).Eased(Ease.EaseInQuad).InRealTime();
    }

    void BUTTON_OnClick()
    {
        // Clicks do nothing until the lesson on playing a chapter is completed.
        if (_tutorialService.GetIsPlayChapterCompleted()) _onClickChapterPreview?.Invoke();
    }
}

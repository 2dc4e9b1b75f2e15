/*
 * Fills a chapter's card from the campaign service and shows by size and order whether it is in
 * focus. Initialize sets everything at once and must come before a tap, because the tap hands
 * Level to the callback given there. SetFocused later changes only the scale, over time, and the
 * card's place among its siblings.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.FightPanel;

/// <summary>One chapter's card in the list. The one in the middle is large, and the hero stands on the selected one.</summary>
public sealed class UIChapterItemView : Component
{
    Transform _card;
    ChapterLabel _label;
    SceneryView _chapterImage;
    UIUnitDisplay _unitDisplay;
    SceneObject _completedOverlay;
    SceneObject _lockedOverlay;
    float _focusedScale = 1.12f;
    float _unselectScale = 0.75f;
    float _scaleDuration = 0.2f;

    IMainChapterService _chapters;
    Action<int> _onTapped;

    public int Level { get; private set; }

    void Construct(IMainChapterService chapters) => _chapters = chapters;

    public void Initialize(int level, bool isLocked, bool isFocused, Action<int> onTapped)
    {
        Level = level;
        _onTapped = onTapped;
        _label.Show(level);
        _chapterImage.Drawing = _chapters.GetChapterDefinition(level).GetMenuImageRectangle();
        // With chapter 3 as the top completed one, cards 1 to 3 get the overlay and card 4
        // doesn't.
        _completedOverlay.SetActive(level <= _chapters.GetTopCompletedChapter());
        _lockedOverlay.SetActive(isLocked);
        var hero = level == _chapters.GetSelectedChapterLevel() ? _chapters.GetEquippedHeroDefinition() : null;
        _unitDisplay.Object.SetActive(hero is not null);
        // The display isn't awaited, so the rest of the card is set up at once and a failure goes
        // to the log.
        if (hero is not null) _unitDisplay.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        // A tween still running from SetFocused would go on changing the scale that is set next.
        _card.KillTweens();
        _card.LocalScale = new Vector2(isFocused ? _focusedScale : _unselectScale);
        if (isFocused) BringToFront();
        else Object.SiblingIndex = 0;
    }

    public void SetFocused(bool isFocused)
    {
        _card.KillTweens();
        _card.ScaleTo(isFocused ? _focusedScale : _unselectScale, _scaleDuration).InRealTime();
        // A card that loses focus keeps its place until another one is moved in front of it.
        if (isFocused) BringToFront();
    }

    void BringToFront() => Object.SiblingIndex = int.MaxValue;

    void BUTTON_SelectChapter() => _onTapped(Level);
}

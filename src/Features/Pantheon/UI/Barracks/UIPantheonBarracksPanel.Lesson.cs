/*
 * Plays the barracks' part in the armoury lesson. TeachArmoury hands the lesson two delegates:
 * HighlightUnit scrolls to the recruit and points at it, and ShowArmoryTutorialMessage introduces
 * it. They share _highlightUnitDefinitionId, so the message has a name only if the highlight came
 * first.
 */
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.Pantheon;

/// <summary>The armoury's lesson ends here: the new recruit is found, equipped and introduced.</summary>
public sealed partial class UIPantheonBarracksPanel
{
    UIPantheonArmoryTutorialMessageView _armoryTutorialMessage;

    PantheonArmorySequenceTrigger _armoryLesson;
    ITutorialPanelUtility _overlay;
    string? _highlightUnitDefinitionId;

    void Initialize(PantheonArmorySequenceTrigger armoryLesson, ITutorialPanelUtility overlay) =>
        (_armoryLesson, _overlay) = (armoryLesson, overlay);

    void TeachArmoury()
    {
        _armoryLesson.SetDelegate(HighlightUnit);
        ((IShowPantheonArmoryMessageDelegate)_armoryLesson).SetDelegate(ShowArmoryTutorialMessage);
    }

    void HighlightUnit(string definitionId, Action onComplete)
    {
        _highlightUnitDefinitionId = definitionId;
        var shelf = _scrollerDelegate.GetShelfIndexForUnit(definitionId);
        // Jumps instead of gliding, because the next line needs the shelf in view right away: a
        // shelf out of view has no item to point at.
        if (shelf >= 0) _scroller.ScrollToRow(shelf, glide: false);
        // If the unit is not listed or has no item, the step completes at once, so that the lesson
        // does not wait for a press that cannot come.
        if (_scrollerDelegate.GetUnitListItem(definitionId) is { } item)
            StartRoutine(_overlay.HandUntilPressed(item.TutorialArrowTarget, onComplete));
        else onComplete();
    }

    void ShowArmoryTutorialMessage(Action onComplete)
    {
        var unit = _highlightUnitDefinitionId is { } id ? _definitions.GetPantheonUnitDefinition(id) : null;
        _highlightUnitDefinitionId = null;
        _armoryTutorialMessage.Show(unit?.Name ?? "", onComplete);
    }
}

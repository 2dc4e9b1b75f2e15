using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.CardUpgrades;

public sealed partial class UICardsLibraryPanel
{
    const float SecondsBeforeHand = 0.3f;

    ITutorialPanelUtility _overlay;
    CardUpgradeSequenceTriggerRevamp _cardUpgradeLesson;
    JokersSequenceTriggerRevamp _jokersLesson;

    void Initialize(ITutorialPanelUtility overlay, CardUpgradeSequenceTriggerRevamp cardUpgrade, JokersSequenceTriggerRevamp jokers) =>
        (_overlay, _cardUpgradeLesson, _jokersLesson) = (overlay, cardUpgrade, jokers);

    public void HighlightUpgradableCard(Action onComplete) =>
        StartRoutine(Highlight(slot => slot.CanBeUpgraded(), onComplete, SkipCardUpgradeStep(onComplete)));

    public void HighlightUpgradableWithJokerCard(Action onComplete) =>
        StartRoutine(Highlight(slot => slot.CanBeUpgradedWithJoker(), onComplete, SkipJokerSteps(onComplete)));

    IEnumerator Highlight(Func<CardSlot, bool> fits, Action onComplete, IEnumerator whenNoneFits)
    {
        // The tab may have been open, and scrolled, before the lesson began.
        RefreshCards();
        _scroller.Interactable = false;
        try
        {
            if (_rows.GetFirstRow().FirstOrDefault(fits) is not { } slot)
            {
                yield return whenNoneFits;
                yield break;
            }

            yield return Wait.RealSeconds(SecondsBeforeHand);
            yield return _overlay.PointUntilPressed(slot.GetButton(), onComplete);
        }
        finally
        {
            _scroller.Interactable = true;
        }
    }

    IEnumerator SkipCardUpgradeStep(Action onComplete)
    {
        onComplete();
        yield return null;
        _cardUpgradeLesson.SetDelegate(HighlightUpgradableCard);
    }

    // Without a card to open, the lesson's step on the upgrade panel is passed as well.
    IEnumerator SkipJokerSteps(Action onComplete)
    {
        onComplete();
        yield return null;
        _jokersLesson.SetDelegate(HighlightUpgradableWithJokerCard);
        yield return null;
        onComplete();
    }
}

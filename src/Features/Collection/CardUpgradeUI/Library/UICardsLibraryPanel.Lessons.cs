/*
 * Points a lesson's hand at a card in the library. Both lessons run Highlight with their own test
 * for a fitting slot; it scrolls to the top, takes the first match in the topmost row of cards and
 * waits for the press.
 */
using System.Collections;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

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
        StartRoutine(Highlight(slot => slot.CanBeUpgraded(), onComplete, _cardUpgradeLesson));

    public void HighlightUpgradableWithJokerCard(Action onComplete) =>
        StartRoutine(Highlight(slot => slot.CanBeUpgradedWithJoker(), onComplete, _jokersLesson));

    IEnumerator Highlight(Func<CardSlot, bool> fits, Action onComplete, IHighlightRectTransformDelegate lesson)
    {
        // The tab may have been open, and scrolled, before the lesson began.
        RefreshCards();
        // Locked scrolling keeps the card under the hand; it also holds back the rebuild in
        // OnUpdate, which would rebind the slots.
        _scroller.Interactable = false;
        try
        {
            // Only the topmost row is searched, so the jokers lesson depends on GiveDataToScroller
            // having moved a fitting card to the front.
            if (_rows.GetFirstRow().FirstOrDefault(fits) is not { } slot)
            {
                // Without a card to open, the lesson's step on the upgrade panel is passed as well.
                lesson.SetDelegate(pass => pass());
                onComplete();
                yield break;
            }

            var card = slot.GetButton();
            yield return _overlay.UntilPressed(
                card, onComplete, isOver => _overlay.ShowHand(card.Object, isOver, useFade: false), SecondsBeforeHand);
        }
        finally
        {
            // Runs on the early exit as well, or the list would stay locked.
            _scroller.Interactable = true;
        }
    }
}

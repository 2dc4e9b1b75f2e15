/*
 * Decides whether the lesson on raising a card is due and runs it: first the Deck tab, then two
 * steps through one highlighter, with an analytics event after each. The routines that do the
 * pointing arrive by signal and are stored by the listeners.
 */
using System.Collections;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Announces the Cards tab and raises a first card.</summary>
public sealed class CardUpgradeSequenceSignalHandler(LessonStage stage, ICardUpgradeService cards)
    : LessonHandler<QueryCardUpgradeSequenceSignal, RunCardUpgradeSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _element = new();

    protected override bool IsDue
    {
        get
        {
            if (Tutorial.GetIsCardUpgradeCompleted()) return false;
            // Asking can settle the matter: a finished Heroes lesson, or a core card above level
            // 0, marks this lesson as taught. That is why the flag is read again below.
            if (Tutorial.GetIsHeroesCompleted() || cards.GetAllItems(ECardUpgradePoolScope.CoreOnly).Exists(card => card.Level > 0))
                MarkAsTaught();
            return !Tutorial.GetIsCardUpgradeCompleted() && cards.HasAnyCardToUpgrade();
        }
    }

    protected override void ListenToMore()
    {
        Listen<SetCardUpgradeHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetCardUpgradeHighlightSignal>(signal => _element.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunCardUpgradeSequenceSignal signal)
    {
        signal.SetShouldBreakAfterComplete(true);
        // Drops a routine stored before this run, so that the card steps can't use an old one.
        _element.Routine = null;
        Block();
        yield return PointAtTab(EMainMenuPanels.Deck, signal.SequenceTrigger);
        Track(ITutorialAnalyticsService.CARD_UPGRADE_TUTO_TAB);
        yield return PointWith(_element);
        Track(ITutorialAnalyticsService.CARD_UPGRADE_TUTO_CARD);
        yield return PointWith(_element);
        Track(ITutorialAnalyticsService.CARD_UPGRADE_TUTO_UPGRADE);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsCardUpgradeCompleted(true);
}

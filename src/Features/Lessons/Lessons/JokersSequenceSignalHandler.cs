/*
 * Teaches the use of jokers on a card: the Deck tab first, then the card and the upgrade through
 * one highlighter, each followed by its analytics event. It comes after the card upgrade lesson
 * and needs the feature unlocked and a card that jokers can raise at this moment.
 */
using System.Collections;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Completes a card with jokers.</summary>
public sealed class JokersSequenceSignalHandler(LessonStage stage, ICardUpgradeService cards, IPlayerLevelService levels)
    : LessonHandler<QueryJokersSequenceSignal, RunJokersSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _element = new();

    protected override bool IsDue
    {
        get
        {
            if (Tutorial.GetIsJokersCompleted() || !Tutorial.GetIsCardUpgradeCompleted()) return false;
            var unlocked = cards.GetUnlockedItems();
            // Once the unlocked cards are all at their highest level jokers have nothing left to
            // raise, so merely asking marks the lesson as taught. The flag is therefore read a
            // second time in the next line.
            if (unlocked.TrueForAll(card => card.IsMaxLevel())) MarkAsTaught();
            return !Tutorial.GetIsJokersCompleted() && levels.HasUnlocked(FeatureEnum.Jokers)
                && unlocked.Exists(card => card.CanLevelUpWithJokers());
        }
    }

    protected override void ListenToMore()
    {
        Listen<SetJokersHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetJokersHighlightSignal>(signal => _element.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunJokersSequenceSignal signal)
    {
        signal.SetShouldBreakAfterComplete(true);
        // An old routine is dropped here, before the tab step, so that one received while the tab
        // opens is kept.
        _element.Routine = null;
        Block();
        yield return PointAtTab(EMainMenuPanels.Deck, signal.SequenceTrigger);
        Track(ITutorialAnalyticsService.JOKER_TUTO_TAB);
        yield return PointWith(_element);
        Track(ITutorialAnalyticsService.JOKER_TUTO_CARD);
        yield return PointWith(_element);
        Track(ITutorialAnalyticsService.JOKER_TUTO_UPGRADE);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsJokersCompleted(true);
}

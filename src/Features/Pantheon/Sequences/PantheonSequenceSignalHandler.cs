/*
 * Knows whether the league's introduction is still owed and plays it as a coroutine. IsDue is the
 * gate, and on its way it also brings the unlock flag and the season's migrations up to date.
 * Teach shows the intro panel if it has not been seen, then points the player to the battle, by
 * way of the menu tab when the league's main panel is not in front. The delegates that do the
 * pointing arrive by signal, through ListenToMore.
 */
using System.Collections;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Pantheon;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Pantheon.Sequences;

/// <summary>Introduces the league once the player has the yellow stars for it, and leads to its first battle.</summary>
public sealed class PantheonSequenceSignalHandler(LessonStage stage, GameConfig config, IYellowStarsService stars,
    IYellowStarsRewardsConfig starsConfig, IPantheonSeasonService season)
    : LessonHandler<QueryPantheonSequenceSignal, RunPantheonSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _play = new();

    protected override bool IsDue
    {
        get
        {
            if (!config.PantheonConfig.IsEnabled) return false;
            // The unlock is a latch: it is only set to true here, so a player whose stars later
            // drop below the requirement still passes the next check.
            if (stars.GetAmount() >= starsConfig.GetStarsRequiredToUnlockPantheon()) Tutorial.SetIsPantheonUnlockedByYellowStars(true);
            if (!Tutorial.GetIsPantheonUnlockedByYellowStars()) return false;
            season.TryApplyExistingUserPantheonUnlockMigrationIfNeeded();
            season.TryApplyScoreMigration_3_2_3();
            return !Tutorial.GetPantheonIntroCompleted() || !Tutorial.GetPantheonEnterGameplayCompleted();
        }
    }

    protected override void ListenToMore()
    {
        Listen<SetPantheonHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetPantheonHighlightSignal>(signal => _play.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunPantheonSequenceSignal signal)
    {
        if (!Tutorial.GetPantheonIntroCompleted())
        {
            Panels.Open<IUIPantheonFTUEIntroPanel>();
            yield return WaitFor(Panels.IsOpen<IUIPantheonFTUEIntroPanel>);
            // Set while the panel is still open, so quitting during the intro does not bring it
            // back. IsDue stays true through the second flag, and the next run goes straight to
            // the pointing.
            Tutorial.SetPantheonIntroCompleted(true);
            yield return Wait.While(Panels.IsOpen<IUIPantheonFTUEIntroPanel>);
        }

        // Asked before the blocker, which is a panel too.
        var isThere = IsInFront<IUIPantheonMainPanel>();
        Block();
        if (!isThere)
        {
            // Forgets a delegate signalled earlier, so that only one that arrives from here on can
            // reach PointWith.
            _play.Routine = null;
            yield return PointAtTab(EMainMenuPanels.EndGame, signal.SequenceTrigger);
        }
        yield return PointWith(_play);
    }

    protected override void MarkAsTaught()
    {
        if (!Tutorial.GetPantheonIntroCompleted()) Tutorial.SetPantheonIntroCompleted(true);
        Tutorial.SetPantheonEnterGameplayCompleted(true);
    }
}

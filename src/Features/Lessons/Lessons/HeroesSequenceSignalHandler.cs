/*
 * Takes the player to the Heroes tab and then to the level-up step, with an analytics event after
 * each. The lesson becomes due when the feature's level is reached and the equipped hero's next
 * level can be paid for, or when some hero has been raised already.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Opens the Heroes tab and buys the hero's second level.</summary>
public sealed class HeroesSequenceSignalHandler(LessonStage stage, IHeroesService heroes, IMainChapterService chapters,
    IPlayerLevelService levels) : LessonHandler<QueryHeroesSequenceSignal, RunHeroesSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _levelUp = new();

    /// <summary>
    /// An equipped hero that isn't found counts as one that can't be afforded. A hero raised
    /// earlier makes the lesson due as well, though Teach then ends before it blocks or points.
    /// </summary>
    protected override bool IsDue => !Tutorial.GetIsHeroesCompleted() && levels.IsFeatureLevelReached(FeatureEnum.Heroes)
        && (heroes.GetHeroServiceItem(chapters.GetEquippedHeroId())?.CanAffordToLevelUp() == true || HasRaisedAHero);

    bool HasRaisedAHero => heroes.GetHeroServiceItems().Any(hero => hero.GetLevel() > 1);

    protected override void ListenToMore()
    {
        Listen<SetHeroesHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetHeroesHighlightSignal>(signal => _levelUp.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunHeroesSequenceSignal signal)
    {
        if (HasRaisedAHero) yield break;
        // Clears any earlier routine, so the level-up step can't run with it.
        _levelUp.Routine = null;
        Block();
        yield return PointAtTab(EMainMenuPanels.Heroes, signal.SequenceTrigger);
        Track(ITutorialAnalyticsService.HERO_TUTO_TAB);
        yield return PointWith(_levelUp);
        Track(ITutorialAnalyticsService.HERO_TUTO_UPGRADE);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsHeroesCompleted(true);
}

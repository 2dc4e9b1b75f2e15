/*
 * Leads the player through the Heroes tab to a first piece of gear and has it equipped. It is due
 * only after the Heroes lesson, with the feature unlocked and at least one regular item owned.
 * Signals supply the routines for the tab, the way there and the final step.
 */
using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Puts a first piece of gear on.</summary>
public sealed class GearSequenceSignalHandler(LessonStage stage, IGearService gear, IPlayerLevelService levels)
    : LessonHandler<QueryGearSequenceSignal, RunGearSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action<bool>>> _way = new();
    readonly Highlighter<Action<Action>> _equip = new();

    protected override bool IsDue => !Tutorial.GetIsGearCompleted() && levels.HasUnlocked(FeatureEnum.Gear)
        && Tutorial.GetIsHeroesCompleted() && gear.RegularItems.Count > 0;

    protected override void ListenToMore()
    {
        Listen<SetGearHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetGearBreakableHighlightSignal>(signal => _way.Routine = signal.Delegate);
        Listen<SetGearHighlightSignal>(signal => _equip.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunGearSequenceSignal signal)
    {
        // The last step would take a worn piece off.
        if (gear.RegularItems.Any(piece => piece.IsEquipped)) yield break;
        // Forgets a routine from before this run, so the way is shown with a fresh one.
        _way.Routine = null;
        Block();
        yield return PointAtTab(EMainMenuPanels.Heroes, signal.SequenceTrigger);
        yield return PointWith(_way);
        // Each step depends on the press before it: a player who breaks off at the first gets
        // neither the second nor the equip step.
        if (WasPressed) yield return PointWith(_way);
        if (WasPressed) yield return PointWith(_equip);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsGearCompleted(true);
}

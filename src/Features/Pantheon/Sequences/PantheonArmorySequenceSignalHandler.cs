/*
 * Runs the armoury lesson once its conditions are met. Signals hand over the delegates that
 * highlight parts of the screens, and ListenToMore stores them in highlighters. Teach then unlocks
 * the recruit and goes through those highlighters in order, from the armoury button to the closing
 * message. The lesson is marked as taught partway through, which ends IsDue.
 */
using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Pantheon.Sequences;

/// <summary>Gives a first recruit, and leads through the armoury until it stands in the barracks.</summary>
public sealed class PantheonArmorySequenceSignalHandler(LessonStage stage, GameConfig config, IPantheonArmoryConfig armory,
    IPantheonSeasonService season, IPantheonUnitsService units, IPlayerLevelService levels)
    : LessonHandler<QueryPantheonArmorySequenceSignal, RunPantheonArmorySequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _armoryButton = new(), _slot = new(), _equip = new(), _message = new();
    readonly Highlighter<Action<string, Action>> _unit = new();

    // Without a recruit it would be due for ever, and end every queue.
    protected override bool IsDue => config.PantheonConfig.IsEnabled && Tutorial.GetPantheonIntroCompleted()
        && !Tutorial.GetPantheonArmoryCompleted() && Tutorial.GetPantheonGameplayCompleted()
        && season.MatchHistoryCount >= armory.RequiredGamesForArmory && Recruit != null;

    /// <summary>
    /// Null if the config names no unit or the units service has no item for it. IsDue checks this,
    /// which is why Teach can rely on a recruit.
    /// </summary>
    IPantheonUnitServiceItem? Recruit =>
        armory.ArmoryFtueUnit is { } unit ? units.GetUnitServiceItem(unit.GetDefinitionId(), logErrorIfNotFound: false) : null;

    protected override void ListenToMore()
    {
        Listen<SetPantheonArmoryHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetPantheonArmoryHighlightArmoryButtonSignal>(signal => _armoryButton.Routine = signal.Delegate);
        Listen<SetPantheonArmoryHighlightBarracksSlotSignal>(signal => _slot.Routine = signal.Delegate);
        Listen<SetPantheonArmoryHighlightUnitSignal>(signal => _unit.Routine = signal.Delegate);
        Listen<SetPantheonArmoryHighlightEquipSignal>(signal => _equip.Routine = signal.Delegate);
        Listen<SetPantheonArmoryShowMessageSignal>(signal => _message.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunPantheonArmorySequenceSignal signal)
    {
        // Whether the league's panel is in front is noted now, before the feature panel opens over
        // it.
        var (recruit, isThere) = (Recruit!, IsInFront<IUIPantheonMainPanel>());
        recruit.TryUnlock();
        // The other units lose their notifications, so that the recruit is the one marked as new.
        foreach (var unit in units.AllUnits.Where(unit => unit != recruit)) unit.MarkNotificationAsSeen();
        recruit.MarkNotificationAsNew();
        if (levels.Config.ArmoryFeatureUnlock is { } feature)
            yield return UntilDone(closed => Panels.Open<IUIFeatureUnlockPanel>(new UIFeatureUnlockPanelData([feature], closed)));
        Block();
        if (!isThere)
        {
            // Forgets the delegate received earlier, so that the step after the tab uses one
            // signalled from now on.
            _armoryButton.Routine = null;
            yield return PointAtTab(EMainMenuPanels.EndGame, signal.SequenceTrigger);
        }
        yield return PointWith(_armoryButton);
        yield return PointWith(_slot);
        // Marked once the slot step is done and input is free again just after. If the player
        // leaves during the last three steps, the lesson does not start over.
        MarkAsTaught();
        Unblock();
        // This highlighter also needs the id of the unit to point at, hence the lambda.
        yield return PointWith(_unit, (routine, done) => routine(recruit.DefinitionId, done));
        yield return PointWith(_equip);
        yield return PointWith(_message);
    }

    protected override void MarkAsTaught() => Tutorial.SetPantheonArmoryCompleted(true);
}

/*
 * Introduces the hearth after the Gear and Heroes lessons: Heroes tab, gear button, hearth, and
 * finally the panel with the rules. The first two highlighters serve the pointing, and their
 * routines come by signal. Input is blocked only while pointing.
 */
using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Leads to the hearth and shows its rules, once, however far the player follows.</summary>
public sealed class SGearEnhancementSequenceSignalHandler(LessonStage stage, IPlayerLevelService levels,
    ILimitedOneTimeOffersService offers) : LessonHandler<QuerySGearEnhancementSequenceSignal, RunSGearEnhancementSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action<bool>>> _gearButton = new();
    readonly Highlighter<Action<Action>> _hearth = new();

    protected override bool IsDue => Tutorial.GetIsGearCompleted() && Tutorial.GetIsHeroesCompleted()
        && !Tutorial.GetIsSGearEnhancementIntroCompleted() && levels.HasUnlocked(FeatureEnum.SGear);

    protected override void ListenToMore()
    {
        Listen<SetSGearHighlightTabSignal>(signal => HighlightTab = signal.Delegate);
        Listen<SetSGearBreakableHighlightSignal>(signal => _gearButton.Routine = signal.Delegate);
        Listen<SetSGearHighlightSignal>(signal => _hearth.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunSGearEnhancementSequenceSignal signal)
    {
        // Set before the first pointer, so the introduction counts as given even if the routine
        // ends early.
        Tutorial.SetIsSGearEnhancementIntroCompleted(true);
        (_gearButton.Routine, _hearth.Routine) = (null, null);
        Block();
        yield return PointAtTab(EMainMenuPanels.Heroes, signal.SequenceTrigger);
        yield return PointWith(_gearButton);
        // WasPressed isn't checked after either step, so breaking off at the gear button doesn't
        // end the routine and the rules are still reached.
        yield return PointWith(_hearth);
        // Input has to be free again before the panel opens, as the player needs it to deal with
        // the rules.
        Unblock();
        // Placed before the check below, so the offers are recreated even when the rules are
        // already open.
        offers.RecreateOffers();

        // The player may have opened them at the hearth already.
        if (Panels.IsOpen<ISGearEnhancementRulesPanel>()) yield break;
        yield return Panels.OpenAsync<ISGearEnhancementRulesPanel>(
            panelData: new SGearEnhancementRulesPanelData(OnClosed: null, IsFirstTimeShow: false));
    }
}

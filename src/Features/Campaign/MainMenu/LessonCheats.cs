/*
 * Offers switches that read and write the tutorial's flags directly, and a button that rehearses
 * the announcement of the Cards tab on the real hub. The rehearsal is a routine that starts at the
 * press but waits for the cheats screen to close. It then plays the part of the sequence that
 * would normally run the lesson.
 */
using System.Collections;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;
using Brimvale.UI.Panels;

namespace Brimvale.UI.MainMenu;

/// <summary>The flags that lock the tabs, and a rehearsal of the way in which a lesson announces one.</summary>
public sealed class LessonCheats(ITutorialService tutorial, CardUpgradeSequenceTriggerRevamp lesson, ScenePanels panels, World world,
    LessonSwitch lessons) : ICheatPage
{
    /// <summary>
    /// Kept so that GetCheats can show a note in place of the button until the routine is done,
    /// which prevents a second rehearsal over the first.
    /// </summary>
    Routine? _rehearsal;

    public string Title => "Lessons";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatSwitch("Lessons are given", lessons.IsOn, isOn => lessons.IsOn = isOn),
        new CheatSwitch("Cards are taught", tutorial.GetIsCardUpgradeCompleted(), tutorial.SetIsCardUpgradeCompleted),
        new CheatSwitch("Heroes are taught", tutorial.GetIsHeroesCompleted(), tutorial.SetIsHeroesCompleted),
        new CheatSwitch("Gear is taught", tutorial.GetIsGearCompleted(), tutorial.SetIsGearCompleted),
        new CheatSwitch("The season is taught", tutorial.GetIsSeasonPassCompleted(), tutorial.SetIsSeasonPassCompleted),
        new CheatSwitch("Pets are taught", tutorial.GetIsPetsCompleted(), tutorial.SetIsPetsCompleted),
        new CheatSwitch("Guilds are taught", tutorial.GetIsGuildCompleted(), tutorial.SetIsGuildCompleted),
        _rehearsal is { IsDone: false }
            ? new CheatNote("The Cards tab is announced when you close this screen.")
            : new CheatButton("Announce the Cards tab", () => _rehearsal = world.Scheduler.Start(Rehearse())),
    ];

    IEnumerator Rehearse()
    {
        // Comparing with true lets the wait end also when there is no current panel host.
        yield return Wait.Until(() => panels.Current?.IsOpen<IMainMenuCheatsInBuildPanel>() != true);
        if (world.Find<MainMenuPanel>() is not { } hub) yield break;
        // The empty callback means that completing the rehearsal marks nothing as taught.
        hub.HighlightBottomBarButton(EMainMenuPanels.Deck, () => { }, lesson);
        yield return Wait.Until(() => panels.Current?.IsOpen<ITutorialPanel>() != true);
        // No sequence ends this lesson, so it is finished by hand: the hub's handlers bring back
        // the badges and detach themselves. The delegate is null if the hub has gone meanwhile.
        lesson.OnFinishedDelegate?.Invoke();
    }
}

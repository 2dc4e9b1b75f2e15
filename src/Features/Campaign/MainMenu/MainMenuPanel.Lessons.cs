/*
 * Leads the player to a tab's button during a lesson. OnPanelCreated gives the lesson triggers a
 * delegate that starts the Highlight routine. That routine may announce the tab on a screen first,
 * then points an arrow at the button and waits until it is opened or the lesson is interrupted.
 * The trigger's OnFinishedDelegate later restores the badges and lets go of the hub.
 */
using System.Collections;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.MainMenu;

public sealed partial class MainMenuPanel
{
    ITutorialPanelUtility _overlay;
    MainMenuSequences _sequences;
    /// <summary>
    /// The trigger that holds handlers of this hub, remembered so that OnDestroyed can take them
    /// off.
    /// </summary>
    ISequenceTrigger? _lesson;

    void Initialize(ITutorialPanelUtility overlay, MainMenuSequences sequences) => (_overlay, _sequences) = (overlay, sequences);

    public override void OnPanelCreated()
    {
        foreach (var lesson in _sequences.NewTabLessons) lesson.SetDelegate(HighlightBottomBarButton);
        foreach (var lesson in _sequences.TabLessons) lesson.SetDelegate(HighlightBottomBarButtonWithoutNewFeatureScreen);
        // Without a guilds tab there is no button to point at, so that lesson gets no delegate.
        if (FindTab(EMainMenuPanels.Guilds) == null) return;
        var guild = _sequences.GuildLesson;
        guild.SetDelegate(onComplete => HighlightBottomBarButtonWithoutNewFeatureScreen(EMainMenuPanels.Guilds, onComplete, guild));
    }

    public void HighlightBottomBarButton(EMainMenuPanels tab, Action onComplete, ISequenceTrigger lesson) =>
        StartRoutine(Highlight(tab, useNewFeatureScreen: true, onComplete, lesson));

    public void HighlightBottomBarButtonWithoutNewFeatureScreen(EMainMenuPanels tab, Action onComplete, ISequenceTrigger lesson) =>
        StartRoutine(Highlight(tab, useNewFeatureScreen: false, onComplete, lesson));

    protected override void OnDestroyed()
    {
        ForgetLesson();
        base.OnDestroyed();
    }

    // Triggers outlive the hub.
    void ForgetLesson()
    {
        _lesson?.OnFinishedDelegate = null;
        _lesson = null;
    }

    IEnumerator Highlight(EMainMenuPanels tab, bool useNewFeatureScreen, Action onComplete, ISequenceTrigger lesson)
    {
        var button = _uiTabBar.FindButton(tab)!;
        _uiTabBar.ShowBadgesOnlyOn(tab);
        _lesson = lesson;
        // Assigned, not added, which drops handlers left by an earlier run. ForgetLesson comes
        // second and clears the delegate after the badges are back.
        lesson.OnFinishedDelegate = () => _uiTabBar.ShowBadgesOnlyOn(null);
        lesson.OnFinishedDelegate += ForgetLesson;

        // Without the screen the tab counts as announced, and the first wait below passes at once.
        var (isAnnounced, isOver) = (!useNewFeatureScreen, false);
        // Listening starts before the announcement, so that an interruption during it is noticed
        // too.
        button.OnOpened += Finish;
        _overlay.OnInterrupted += GiveUp;
        try
        {
            if (useNewFeatureScreen)
            {
                _overlay.ShowNewFeature(button.Icon, button.Name, onHideStart: () =>
                {
                    button.OpenForLesson();
                    // Hidden while the screen goes away; shown again after the wait below.
                    button.SetIconAndNameAndNotificationActive(false);
                }, onHideEnd: () => isAnnounced = true);
            }
            // An interruption also ends this wait, since onHideEnd might then not come.
            yield return Wait.Until(() => isAnnounced || isOver);

            // Repeated for the paths on which onHideStart did not run; the icon and name come back
            // on all of them.
            button.OpenForLesson();
            button.SetIconAndNameAndNotificationActive(true);
            if (!isOver) _overlay.ShowArrow(button.TouchArea, () => isOver);
            yield return Wait.Until(() => isOver);
        }
        finally
        {
            // Removed however the lesson ends, or the next opening of this button would still
            // reach it.
            button.OnOpened -= Finish;
            _overlay.OnInterrupted -= GiveUp;
        }

        void GiveUp(ELessonInterruption _) => isOver = true;

        // Reports completion at most once and not after an interruption: GiveUp sets isOver
        // without calling onComplete.
        void Finish()
        {
            if (isOver) return;
            isOver = true;
            onComplete();
        }
    }
}

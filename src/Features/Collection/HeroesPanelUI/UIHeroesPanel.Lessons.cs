/*
 * Lets tutorial lessons point an arrow at the upgrade, gear, pets and skins buttons.
 * OfferHighlights hands the lessons their delegates, and a lesson that calls one ends up in
 * PointAt. That starts a routine which hides the badges, shows the arrow and waits for a press, an
 * interruption or a button that can no longer be pressed. The flag isOver is shared by the
 * routine, its handlers and the overlay, and it limits a lesson to one answer.
 */
using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.HeroesPanel;

public sealed partial class UIHeroesPanel
{
    /// <summary>What holds the screen's badges, which would distract from a lesson's arrow.</summary>
    List<SceneObject> _notificationsObjects = [];

    ITutorialPanelUtility _overlay;
    HeroesSequenceTriggerRevamp _heroesLesson;
    GearSequenceTriggerRevamp _gearLesson;
    SGearEnhancementSequenceTriggerRevamp _enhancementLesson;
    PetsSequenceTriggerRevamp _petsLesson;
    SkinsSequenceTrigger _skinsLesson;

    void Construct(ITutorialPanelUtility overlay, HeroesSequenceTriggerRevamp heroes, GearSequenceTriggerRevamp gear,
        SGearEnhancementSequenceTriggerRevamp enhancement, PetsSequenceTriggerRevamp pets, SkinsSequenceTrigger skins) =>
        (_overlay, _heroesLesson, _gearLesson, _enhancementLesson, _petsLesson, _skinsLesson) =
            (overlay, heroes, gear, enhancement, pets, skins);

    public void HighlightButton(Action onComplete) => PointAt(heroTopView.GetUpgradeButton(), _ => onComplete());

    public void HighlightGearButton(Action<bool> onComplete)
    {
        SetGearButtonActive(true);
        PointAt(gearButtonNormal, _ => onComplete(true));
    }

    public void HighlightPetsIcon(Action<bool> onComplete)
    {
        // Comes before PointAt, which answers no at once for an inactive button. If no level opens
        // pets, the button stays hidden even so and the lesson gets that no.
        SetPetButtonActive(true);
        PointAt(petsButtonNormal, onComplete);
    }

    public void HighlightSkinsButton(Action onComplete) => PointAt(skinsButtonNormal, _ => onComplete());

    // At every showing: the tab is kept, and a lesson uses only what it is handed after its first step.
    void OfferHighlights()
    {
        _heroesLesson.SetDelegate(HighlightButton);
        _gearLesson.SetDelegate(HighlightGearButton);
        _enhancementLesson.SetDelegate(HighlightGearButton);
        _petsLesson.SetDelegate(HighlightPetsIcon);
        _skinsLesson.SetDelegate(HighlightSkinsButton);
    }

    /// <summary>Answers whether the button was pressed, and no if it can't be. An interrupted lesson gets no answer.</summary>
    void PointAt(Button button, Action<bool> onComplete)
    {
        if (CanBePressed()) StartRoutine(Point());
        else onComplete(false);

        bool CanBePressed() => button is { Interactable: true, IsActiveAndEnabled: true };

        IEnumerator Point()
        {
            var isOver = false;
            button.Click += OnPressed;
            _overlay.OnInterrupted += GiveUp;
            _notificationsObjects.ForEach(badge => badge.SetActive(false));
            try
            {
                _overlay.ShowArrow(button.Object, () => isOver);
                yield return Wait.Until(() => isOver || !CanBePressed());
                // Reached after each kind of ending, but it answers only if the button stopped
                // being pressable; after a press or an interruption isOver is already set.
                Finish(false);
            }
            finally
            {
                // An iterator that is disposed while it waits comes here too, so the arrow's
                // condition turns true and the handlers are removed.
                isOver = true;
                button.Click -= OnPressed;
                _overlay.OnInterrupted -= GiveUp;
                // Switches on whatever the list holds, whatever its state was before, so the list
                // should hold containers and not badges with a state of their own.
                _notificationsObjects.ForEach(badge => badge.SetActive(true));
            }

            void OnPressed() => Finish(true);
            // Ends the wait without calling onComplete, which is how an interrupted lesson goes
            // unanswered.
            void GiveUp(ELessonInterruption _) => isOver = true;

            void Finish(bool wasPressed)
            {
                if (isOver) return;

                // Set before the callback, so that nothing the callback triggers can lead to a
                // second answer.
                isOver = true;
                onComplete(wasPressed);
            }
        }
    }
}

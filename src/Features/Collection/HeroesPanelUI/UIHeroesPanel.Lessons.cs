using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.HeroesPanel;

public sealed partial class UIHeroesPanel
{
    const float UpgradeArrowOffset = -60, ShortcutArrowOffset = -50;

    /// <summary>What holds the screen's badges, which would distract from a lesson's arrow.</summary>
    List<SceneObject> _notificationsObjects = [];

    ITutorialPanelUtility _overlay;

    void Construct(ITutorialPanelUtility overlay, HeroesSequenceTriggerRevamp heroes, GearSequenceTriggerRevamp gear,
        SGearEnhancementSequenceTriggerRevamp enhancement, PetsSequenceTriggerRevamp pets)
    {
        _overlay = overlay;
        heroes.SetDelegate(HighlightButton);
        gear.SetDelegate(HighlightGearButton);
        enhancement.SetDelegate(HighlightGearButton);
        pets.SetDelegate(HighlightPetsIcon);
    }

    public void HighlightButton(Action onComplete) => PointAt(heroTopView.GetUpgradeButton(), UpgradeArrowOffset, _ => onComplete());

    public void HighlightGearButton(Action<bool> onComplete)
    {
        SetGearButtonActive(true);
        PointAt(gearButtonNormal, ShortcutArrowOffset, _ => onComplete(true));
    }

    public void HighlightPetsIcon(Action<bool> onComplete)
    {
        SetPetButtonActive(true);
        PointAt(petsButtonNormal, ShortcutArrowOffset, onComplete);
    }

    /// <summary>Answers whether the button was pressed, and no if it can't be. An interrupted lesson gets no answer.</summary>
    void PointAt(Button button, float offset, Action<bool> onComplete)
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
                _overlay.ShowArrow(button.Object, () => isOver, Direction.Up, offset);
                yield return Wait.Until(() => isOver || !CanBePressed());
                Finish(false);
            }
            finally
            {
                isOver = true;
                button.Click -= OnPressed;
                _overlay.OnInterrupted -= GiveUp;
                _notificationsObjects.ForEach(badge => badge.SetActive(true));
            }

            void OnPressed() => Finish(true);
            void GiveUp(ELessonInterruption _) => isOver = true;

            void Finish(bool wasPressed)
            {
                if (isOver) return;

                isOver = true;
                onComplete(wasPressed);
            }
        }
    }
}

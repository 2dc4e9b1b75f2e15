/*
 * Picks the object that the pets' lesson should point at and hands it to the lesson's trigger as a
 * delegate. The choice depends on the owned and equipped pets, and is made again when the
 * component is enabled, when a summon panel closes and when the equipped pets change. Presses on
 * the targets are reported to one shared pointer, which is completed on disabling.
 */
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.Pets;

/// <summary>Hands the pets' lesson the thing to point at next on the screen: the summon button, the first nest, or the mine.</summary>
public sealed class UIPetsLessonGuide : Component
{
    UIPetsSummonSingleButton _tutorialSummonButton;
    UIPetEquipSlot _firstSlot;
    Button _miningShortcut;
    IPetsService _pets;
    PetsSequenceTriggerRevamp _trigger;
    LessonPointer _pointer;

    void Construct(IPetsService pets, PetsSequenceTriggerRevamp trigger, ITutorialPanelUtility tutorial) =>
        (_pets, _trigger, _pointer) = (pets, trigger, new LessonPointer(this, tutorial));

    protected override void OnCreated()
    {
        _tutorialSummonButton.OnClick += () => _pointer.NotePress(_tutorialSummonButton.Object);
        _tutorialSummonButton.OnSummonPanelClosed += HandOverNextStep;
        _firstSlot.OnClick += () => _pointer.NotePress(_firstSlot.Object);
        _miningShortcut.Click += () => _pointer.NotePress(_miningShortcut.Object);
    }

    protected override void OnEnabled()
    {
        HandOver();
        _pets.OnEquippedPetChanged += HandOverNextStep;
    }

    protected override void OnDisabled()
    {
        _pets.OnEquippedPetChanged -= HandOverNextStep;
        _pointer.Complete();
    }

    void HandOverNextStep()
    {
        // The summon button's handler is added once and stays on while the component is disabled,
        // so a panel that closes then must not hand over a step.
        if (IsActiveAndEnabled && !_trigger.IsCompleted) HandOver();
    }

    void HandOver()
    {
        // The order of the cases is the order of the lesson: 3 owned and none equipped points at
        // the first nest, 3 owned and 1 equipped at the mining shortcut.
        var target = _pets switch
        {
            { OwnedPets.Count: 0 } => _tutorialSummonButton.Object,
            { EquippedPets.Count: 0 } => _firstSlot.Object,
            _ => _miningShortcut.Object,
        };
        // The target is fixed at this moment, so progress of the player needs another HandOver to
        // move the pointer.
        _trigger.SetDelegate((Action onComplete) => _pointer.PointAt(target, onComplete));
    }
}

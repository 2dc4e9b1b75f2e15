/*
 * Shows the troop of one equipment slot and follows that slot while the view is enabled.
 * Initialize subscribes to the slot's change event and draws at once, and later changes come
 * through OnEquippedUnitChanged to the same Refresh, which then adds the arrival effects. Only
 * Initialize subscribes, so a view that was disabled has to be initialized again before it follows
 * its slot.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>One of the five places, with the troop that stands in it. The chosen place glows.</summary>
public sealed class UIPantheonBarracksSlotView : Component
{
    const float PulseSeconds = 0.7f;

    UnitGradeType _gradeType;
    UnitAttackType _attackType;
    UIUnitDisplayBase _unitDisplay;
    UIPantheonUnitIdleAttackLoop _idleAttackLoop;
    SceneObject _selectedIndicator;
    string _arrivalSound = "land";

    IPantheonUnitDefinitionsProvider _definitions;
    IAudioService _audio;
    IPantheonUnitSlotServiceItem? _slotServiceItem;
    Action<IPantheonUnitSlotServiceItem>? _onClick;

    public UnitGradeType GradeType => _gradeType;
    public UnitAttackType AttackType => _attackType;

    void Construct(IPantheonUnitDefinitionsProvider definitions, IAudioService audio) => (_definitions, _audio) = (definitions, audio);

    /// <param name="slotServiceItem">Watched until the view is disabled.</param>
    /// <param name="onClick">Nothing for a place that is only looked at.</param>
    public void Initialize(IPantheonUnitSlotServiceItem? slotServiceItem, Action<IPantheonUnitSlotServiceItem>? onClick)
    {
        // Unsubscribes from the former slot while the field still points to it. After the
        // assignment below, that slot could no longer be reached and would go on refreshing this
        // view.
        StopListening();
        (_slotServiceItem, _onClick) = (slotServiceItem, onClick);
        _slotServiceItem?.OnEquippedUnitChanged += OnEquippedUnitChanged;
        Refresh(isSlotChanged: false);
    }

    public void SetSelected(bool isSelected)
    {
        // The indicator's active flag is the only record of the choice. Repeating the same value
        // returns here, so a running pulse is not started over.
        if (isSelected == _selectedIndicator.ActiveSelf) return;
        _selectedIndicator.SetActive(isSelected);
        var ring = _selectedIndicator.Transform;
        ring.KillTweens();
        // A killed pulse can leave the ring anywhere between 1 and 1.07, so the next one starts
        // from a known size.
        ring.LocalScale = new(1);
        if (isSelected) ring.ScaleTo(1.07f, PulseSeconds).Eased(Ease.EaseInOutSine).Looping(backAndForth: true).InRealTime();
    }

    protected override void OnDisabled() => StopListening();

    void StopListening() => _slotServiceItem?.OnEquippedUnitChanged -= OnEquippedUnitChanged;

    void OnEquippedUnitChanged() => Refresh(isSlotChanged: true);

    void Refresh(bool isSlotChanged)
    {
        // A missing slot and an empty slot both end here, with the display and the idle loop left
        // as they were.
        if (_slotServiceItem?.EquippedPantheonUnitServiceItem is not { } unit)
        {
            Log.Error($"No troop stands in the barracks' place {_gradeType} {_attackType}.");
            return;
        }

        if (_definitions.GetPantheonUnitDefinition(unit.DefinitionId) is not { } definition)
        {
            Log.Error($"Pantheon unit definition not found for id: {unit.DefinitionId}");
            return;
        }

        _unitDisplay.DisplayUnitAsync(definition, showUnitAsync: !isSlotChanged).LogFailure();
        if (isSlotChanged)
        {
            _unitDisplay.PlayUnlockAnimation();
            _audio.PlaySfx(_arrivalSound);
        }

        // Only a boss strikes as an introduction. After a swap the opening wait is dropped, and
        // the loop keeps it dropped for its later starts too.
        _idleAttackLoop.StartLoop(playIntroAttack: _gradeType == UnitGradeType.Boss, withoutIntroDelay: isSlotChanged);
    }

    void BUTTON_OnClick()
    {
        if (_slotServiceItem != null) _onClick?.Invoke(_slotServiceItem);
    }
}

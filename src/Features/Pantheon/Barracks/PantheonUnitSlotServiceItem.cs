/*
 * Runs one place for a unit: which unit stands there, whether another may, and the saving of that
 * choice. EquipPantheonUnit asks WhyNot for a reason to refuse and logs it if there is one;
 * otherwise it updates the old unit, the place, the new unit and the save before raising its
 * event. The link runs both ways, since the unit also records its place, so the two must change
 * together.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitSlotServiceItem : IPantheonUnitSlotServiceItem
{
    readonly IPantheonUnitSlotDefinition _definition;
    readonly PantheonUnitSlotRepositoryItem _saved;
    readonly ILog _log;

    public PantheonUnitSlotServiceItem(
        IPantheonUnitSlotDefinition definition, IPantheonUnitServiceItem? equipped, PantheonUnitSlotRepositoryItem saved, ILog log)
    {
        (_definition, EquippedPantheonUnitServiceItem, _saved, _log) = (definition, equipped, saved, log);
        // Sets the unit's side of the link. Nothing is written to the save, and the constructor
        // doesn't check the unit against the place's kind.
        equipped?.SetEquippedStateInSlot(true, this);
    }

    public event Action? OnEquippedUnitChanged;

    public IPantheonUnitServiceItem? EquippedPantheonUnitServiceItem { get; private set; }
    public UnitGradeType GradeType => _definition.GradeType;
    public UnitAttackType AttackType => _definition.AttackType;

    /// <summary>Whether a troop is of the place's kind. A boss may attack in either way.</summary>
    public static bool Takes(IPantheonUnitSlotDefinition slot, IPantheonUnitServiceItem unit) =>
        unit.GradeType == slot.GradeType && (slot.GradeType == UnitGradeType.Boss || unit.AttackType == slot.AttackType);

    public void EquipPantheonUnit(IPantheonUnitServiceItem? pantheonUnitServiceItem)
    {
        if (WhyNot(pantheonUnitServiceItem) is { } reason)
        {
            _log.Error(reason);
            return;
        }

        var unit = pantheonUnitServiceItem!;
        // The old unit is freed first. The place then points to the new unit before that unit's
        // own event fires, so its listeners see both sides agree.
        EquippedPantheonUnitServiceItem?.SetEquippedStateInSlot(false, null);
        EquippedPantheonUnitServiceItem = unit;
        unit.SetEquippedStateInSlot(true, this);
        _saved.SetEquippedUnitDefinitionId(unit.DefinitionId);
        OnEquippedUnitChanged?.Invoke();
    }

    string? WhyNot(IPantheonUnitServiceItem? unit)
    {
        var id = _saved.GetDefinitionId();
        // Null goes first because the checks after it read the unit.
        if (unit == null) return $"Can't equip null pantheonUnitServiceItem in slot with id: {id}";
        if (unit == EquippedPantheonUnitServiceItem) return $"{unit.DefinitionId} already equipped in slot with id: {id}";
        if (!Takes(_definition, unit)) return $"{unit.DefinitionId} gradeType or attackType doesn't match with slot: {id}";
        return unit.IsUnlocked ? null : $"{unit.DefinitionId} is locked and can't be equipped in slot with id: {id}";
    }

    public sealed class Factory
        : Factory<IPantheonUnitSlotDefinition, IPantheonUnitServiceItem?, PantheonUnitSlotRepositoryItem, PantheonUnitSlotServiceItem>;
}

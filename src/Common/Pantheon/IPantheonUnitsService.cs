using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>The barracks: the player's troops of the league and the places in which they stand.</summary>
public interface IPantheonUnitsService
{
    /// <summary>Raised after every load. All items are new then.</summary>
    event Action? OnUnitsListChanged;

    event Action<IPantheonUnitServiceItem>? OnUnitUnlocked;

    /// <summary>Empty until the saves are loaded.</summary>
    IReadOnlyList<IPantheonUnitServiceItem> AllUnits { get; }

    IReadOnlyList<IPantheonUnitServiceItem> UnlockedUnits { get; }
    IReadOnlyList<IPantheonUnitSlotServiceItem> AllSlots { get; }
    EPantheonLeagueType ModifiersUnlockLeague { get; }

    IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true);

    /// <summary>The place for troops of that kind; bosses have one for both ways to attack.</summary>
    IPantheonUnitSlotServiceItem? GetSlotServiceItem(UnitGradeType gradeType, UnitAttackType attackType);

    IReadOnlyList<IPantheonUnitServiceItem> GetAllUnitsOfType(UnitGradeType gradeType, UnitAttackType attackType);

    /// <summary>The name of a drawing.</summary>
    string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType);

    /// <summary>The kind's mark in battle.</summary>
    string? GetShieldIcon(UnitGradeType gradeType, UnitAttackType attackType);
}

/// <summary>The drawings that stand for a kind of troop.</summary>
public interface IPantheonUnitTypeIconService
{
    string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType);
}

/// <summary>One troop, locked or not.</summary>
public interface IPantheonUnitServiceItem
{
    event Action<IPantheonUnitServiceItem>? OnUnlocked;
    event Action<IPantheonUnitModifierSlotServiceItem>? OnModifierSlotUnlocked;
    event Action? OnEquippedStateChanged;
    event Action<IPantheonUnitServiceItem>? OnFavoriteChanged;

    string DefinitionId { get; }
    UnitGradeType GradeType { get; }
    UnitAttackType AttackType { get; }
    bool IsEquipped { get; }
    IPantheonUnitSlotServiceItem? EquippedSlot { get; }
    EPantheonUnitState State { get; }
    bool IsUnlocked { get; }
    bool IsFavorite { get; }
    bool HasNewNotification { get; }
    int DiamondsValue { get; }
    IReadOnlyList<IPantheonUnitModifierSlotServiceItem> AllModifierSlots { get; }
    IReadOnlyList<IPantheonUnitModifierSlotServiceItem> UnlockedModifierSlots { get; }

    IPantheonUnitModifierSlotServiceItem? GetUnitModifierSlotServiceItem(int slotIndex);

    /// <summary>Does nothing to a troop that is unlocked.</summary>
    void TryUnlock();

    void SetFavorite(bool isFavorite);
    void MarkNotificationAsNew();
    void MarkNotificationAsSeen();

    /// <summary>For the slot: it tells the troop that it came or went.</summary>
    void SetEquippedStateInSlot(bool equipState, IPantheonUnitSlotServiceItem? pantheonUnitSlotService);
}

/// <summary>One place among the player's troops.</summary>
public interface IPantheonUnitSlotServiceItem
{
    event Action? OnEquippedUnitChanged;

    IPantheonUnitServiceItem? EquippedPantheonUnitServiceItem { get; }
    UnitGradeType GradeType { get; }
    UnitAttackType AttackType { get; }

    /// <summary>A troop that is locked or of another kind is refused, and logged.</summary>
    void EquipPantheonUnit(IPantheonUnitServiceItem? pantheonUnitServiceItem);
}

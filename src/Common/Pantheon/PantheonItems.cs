using Brimvale.Common.Costs;

namespace Brimvale.Common.Pantheon;

/// <summary>A slot for a card that a hero takes into every league battle.</summary>
public interface IPantheonHeroSelectedCardSlotServiceItem
{
    event Action? OnEquippedCardChanged;

    string HeroId { get; }
    int SlotIndex { get; }

    /// <summary>Empty or nothing without a card.</summary>
    string? EquippedCardDefinitionId { get; }

    /// <summary>An empty id empties the slot.</summary>
    void EquipCard(string? cardDefinitionId);
}

/// <summary>A troop's slot for a charm. What is refused costs nothing.</summary>
public interface IPantheonUnitModifierSlotServiceItem
{
    event Action<IPantheonUnitModifierSlotServiceItem>? OnUnlocked;
    event Action? OnEquippedModifierChanged;
    event Action? OnLevelChanged;

    int SlotIndex { get; }
    string UnitDefinitionId { get; }

    /// <summary>In charm keys; nothing for a slot that is open from the start.</summary>
    ICostInfo? UnlockCostInfo { get; }

    /// <summary>In yellow stars; nothing at the highest level.</summary>
    ICostInfo? LevelUpCostInfo { get; }

    IPantheonUnitModifierServiceItem? EquippedModifierServiceItem { get; }
    int Level { get; }
    int MaxLevel { get; }
    EPantheonUnitModifierSlotState State { get; }
    bool IsUnlocked { get; }

    /// <summary>Every charm of the game, as this slot has it.</summary>
    IReadOnlyList<IPantheonUnitModifierServiceItem> AllModifiers { get; }

    IPantheonUnitModifierServiceItem? GetModifierServiceItem(string modifierDefinitionId);

    /// <summary>Refused, and logged, in a locked slot and for a charm that is not bought or another slot's.</summary>
    void EquipModifier(IPantheonUnitModifierServiceItem? modifierServiceItem);

    void ClearEquippedModifier();

    /// <summary>The answer comes before this returns.</summary>
    void TryUnlock(Action<PurchaseResult> onPurchaseResult);

    void TryLevelUp(Action<PurchaseResult> onPurchaseResult);
}

/// <summary>A charm as one slot of one troop has it.</summary>
public interface IPantheonUnitModifierServiceItem
{
    event Action<IPantheonUnitModifierServiceItem>? OnUnlocked;

    /// <summary>Not raised when the player reaches the charm's league: ask again when showing it.</summary>
    event Action? OnStateChanged;

    event Action? OnEquippedStateChanged;

    string DefinitionId { get; }
    IPantheonUnitModifierWithProgressionDefinition Definition { get; }

    /// <summary>In coins.</summary>
    ICostInfo UnlockCostInfo { get; }

    bool IsEquipped { get; }
    IPantheonUnitModifierSlotServiceItem ParentSlot { get; }
    EPantheonUnitModifierState State { get; }
    bool IsAvailableForUnlock { get; }
    bool IsUnlocked { get; }
    bool HasNewNotification { get; }

    /// <summary>The answer comes before this returns.</summary>
    void TryUnlock(Action<PurchaseResult> onPurchaseResult);

    /// <summary>For the slot: it tells the charm that it came or went.</summary>
    void SetEquippedState(bool equipState);

    /// <summary>For all troops and slots.</summary>
    void MarkAsSeen();
}

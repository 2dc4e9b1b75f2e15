/*
 * Runs one modifier slot of a unit: unlocking it, levelling it up, and choosing which modifier it
 * carries. The constructor builds an item for each configured modifier, then derives the unlocked
 * list, the equipped modifier and the costs from the saved record. Both purchases follow one path:
 * check the state, pay, save, renew the cost, raise the event, and report the result last.
 * Equipping passes through WhyNot, which names the reason for a refusal, and then Equip, which
 * updates both items, the save and the listeners.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitModifierSlotServiceItem : IPantheonUnitModifierSlotServiceItem
{
    readonly PantheonUnitModifierSlotRepositoryItem _saved;
    readonly IPantheonUnitModifierSlotDefinition _definition;
    readonly IYellowStarsService _yellowStars;
    readonly ILog _log;
    readonly List<IPantheonUnitModifierServiceItem> _allModifiers = [];
    readonly List<IPantheonUnitModifierServiceItem> _unlockedModifiers;
    readonly Cost? _unlockCost;
    /// <summary>
    /// Price of the next level only, and null at the highest level. It must be renewed after each
    /// change of level.
    /// </summary>
    Cost? _levelUpCost;

    public PantheonUnitModifierSlotServiceItem(string unitDefinitionId, IPantheonUnitModifierSlotDefinition definition,
        PantheonUnitModifierSlotRepositoryItem saved, IPantheonUnitsConfig config, ICharmKeysService charmKeys,
        IYellowStarsService yellowStars, PantheonUnitModifierServiceItem.Factory modifierFactory, ILog log)
    {
        UnitDefinitionId = unitDefinitionId;
        (_definition, _saved, _yellowStars, _log) = (definition, saved, yellowStars, log);

        // A lookup gives an empty sequence for an unknown id, so a modifier new to the config gets
        // a fresh record, and of duplicate records the first is used. Saved modifiers that the
        // config doesn't list get no item, but their records stay.
        var known = saved.GetModifiers().ToLookup(modifier => modifier.GetDefinitionId());
        foreach (var modifier in config.ModifierDefinitions)
        {
            var id = modifier.ModifierDefinition.GetDefinitionId();
            var item = modifierFactory.Create(
                modifier, this, known[id].FirstOrDefault() ?? saved.CreateAndAddModifierRepositoryItem(id));
            item.OnUnlocked += HandleModifierUnlocked;
            _allModifiers.Add(item);
        }

        _unlockedModifiers = _allModifiers.FindAll(modifier => modifier.IsUnlocked);
        // Only the unlocked modifiers are searched, so a saved id that is unknown or still locked
        // leaves the slot without a modifier. The saved id isn't rewritten.
        EquippedModifierServiceItem = _unlockedModifiers.Find(modifier => modifier.DefinitionId == saved.GetEquippedModifierDefinitionId());
        EquippedModifierServiceItem?.SetEquippedState(true);
        if (!definition.IsUnlockedByDefault) _unlockCost = charmKeys.CreateCost(definition.UnlockPrice);
        RenewLevelUpCost();
    }

    public event Action<IPantheonUnitModifierSlotServiceItem>? OnUnlocked;
    public event Action<IPantheonUnitModifierServiceItem>? OnModifierUnlocked;
    public event Action? OnEquippedModifierChanged;
    public event Action? OnLevelChanged;

    public string UnitDefinitionId { get; }
    public int SlotIndex => _saved.GetSlotIndex();

    // A save from before a list of prices was cut short may say more.
    public int Level => Math.Min(_saved.GetLevel(), MaxLevel);
    public int MaxLevel => _definition.MaxLevel;
    public EPantheonUnitModifierSlotState State => _saved.GetState();
    public bool IsUnlocked => State == EPantheonUnitModifierSlotState.Unlocked;
    public ICostInfo? UnlockCostInfo => _unlockCost;
    public ICostInfo? LevelUpCostInfo => _levelUpCost;
    public IPantheonUnitModifierServiceItem? EquippedModifierServiceItem { get; private set; }
    public IReadOnlyList<IPantheonUnitModifierServiceItem> AllModifiers => _allModifiers;
    public IReadOnlyList<IPantheonUnitModifierServiceItem> UnlockedModifiers => _unlockedModifiers;

    public IPantheonUnitModifierServiceItem? GetModifierServiceItem(string modifierDefinitionId)
    {
        var modifier = _allModifiers.Find(each => each.DefinitionId == modifierDefinitionId);
        if (modifier == null) _log.Error($"Pantheon Unit Modifier with id: {modifierDefinitionId} not found");
        return modifier;
    }

    public void EquipModifier(IPantheonUnitModifierServiceItem? modifierServiceItem)
    {
        // Null is refused here as an error; emptying the slot goes through ClearEquippedModifier.
        if (WhyNot(modifierServiceItem) is { } reason) _log.Error(reason);
        else Equip(modifierServiceItem);
    }

    public void ClearEquippedModifier()
    {
        if (EquippedModifierServiceItem != null) Equip(null);
    }

    public void TryUnlock(Action<PurchaseResult> onPurchaseResult)
    {
        if (IsUnlocked) onPurchaseResult(Purchases.Refused("Already unlocked"));
        else if (!Purchases.TryPay(_unlockCost, EAnalyticsPlacementType.pantheon_unit_charm_slot_unlock, UnitDefinitionId))
            onPurchaseResult(Purchases.Refused("Not enough currency"));
        else
        {
            _saved.SetState(EPantheonUnitModifierSlotState.Unlocked);
            // The next cost depends on the level, so the level is saved before the cost is
            // renewed, and both before listeners hear of it.
            _saved.SetLevel(1);
            RenewLevelUpCost();
            OnUnlocked?.Invoke(this);
            onPurchaseResult(Purchases.Done);
        }
    }

    public void TryLevelUp(Action<PurchaseResult> onPurchaseResult)
    {
        if (!IsUnlocked) onPurchaseResult(Purchases.Refused("Not yet unlocked"));
        else if (Level >= MaxLevel) onPurchaseResult(Purchases.Refused("Already Max level. Can't level up"));
        else if (!Purchases.TryPay(_levelUpCost, EAnalyticsPlacementType.pantheon_unit_charm_slot_upgrade, UnitDefinitionId))
            onPurchaseResult(Purchases.Refused("Not enough currency"));
        else
        {
            // Counts from the capped Level, not the raw saved one. For example, Level 2 saves 3,
            // and the cost then becomes the upgrade price for level 3, or null if 3 is the
            // highest.
            _saved.SetLevel(Level + 1);
            RenewLevelUpCost();
            OnLevelChanged?.Invoke();
            onPurchaseResult(Purchases.Done);
        }
    }

    void Equip(IPantheonUnitModifierServiceItem? modifier)
    {
        // The old modifier is released before the new one is marked, so the two never carry the
        // flag together. The event comes last, once the items and the save agree.
        EquippedModifierServiceItem?.SetEquippedState(false);
        EquippedModifierServiceItem = modifier;
        modifier?.SetEquippedState(true);
        _saved.SetEquippedModifierDefinitionId(modifier?.DefinitionId ?? "");
        OnEquippedModifierChanged?.Invoke();
    }

    string? WhyNot(IPantheonUnitModifierServiceItem? modifier)
    {
        if (modifier == null) return $"Can't equip null pantheonUnitModifierServiceItem in slot with index: {SlotIndex}";
        if (modifier == EquippedModifierServiceItem) return $"{modifier.DefinitionId} already equipped in slot with index: {SlotIndex}";
        // The list holds this slot's own items, so the item for the same charm in another slot is
        // refused.
        return IsUnlocked && _unlockedModifiers.Contains(modifier)
            ? null
            : $"{modifier.DefinitionId} can't be equipped in slot with index: {SlotIndex}";
    }

    /// <summary>
    /// With a MaxLevel of 5, level 4 gets a cost from UpgradePriceForLevel(4), and level 5 gets
    /// null.
    /// </summary>
    void RenewLevelUpCost() => _levelUpCost = Level < MaxLevel ? _yellowStars.CreateCost(_definition.UpgradePriceForLevel(Level)) : null;

    void HandleModifierUnlocked(IPantheonUnitModifierServiceItem modifier)
    {
        // Added before the event, so listeners already find it in UnlockedModifiers.
        _unlockedModifiers.Add(modifier);
        OnModifierUnlocked?.Invoke(modifier);
    }

    public sealed class Factory
        : Factory<string, IPantheonUnitModifierSlotDefinition, PantheonUnitModifierSlotRepositoryItem, PantheonUnitModifierSlotServiceItem>;
}

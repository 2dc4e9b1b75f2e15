/*
 * Pairs each saved entry with its definition and keeps the pairs in two lists, one for ordinary
 * and one for S-grade pieces. A load rebuilds both lists from the data and puts the worn flags in
 * order. After that, each addition or removal must touch the list and the data alike, and then
 * save. Pairs hold the very entry that is saved, so a change through a pair is a change of the
 * save.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Gear;

/// <summary>The saved pieces and slots. A piece whose definition or rarity is gone is skipped, and stays in the save.</summary>
public sealed class GearRepository(IDataHandler handler, GearData data, IGearConfig config, IGuidService guids, ILog log)
    : DataRepository<GearData>(handler, data)
{
    /// <summary>
    /// The order in which missing slots are added to a save.
    /// </summary>
    static readonly GearSlotType[] SavedOrder =
        [GearSlotType.Weapon, GearSlotType.Armor, GearSlotType.Helmet, GearSlotType.Boots, GearSlotType.Gloves, GearSlotType.Ring];

    readonly List<GearRepositoryItem> _items = [];
    readonly List<SGradeGearRepositoryItem> _sGradeItems = [];

    public event Action<GearSlotType>? SlotLevelChanged;

    public IReadOnlyList<GearRepositoryItem> RegularItems => _items;
    public IReadOnlyList<SGradeGearRepositoryItem> SGradeItems => _sGradeItems;

    public GearRepositoryItem AddRegularItem(IGearDefinition definition, IGearRarityDefinition rarity)
    {
        var entry = new GearItemData { Id = guids.GenerateGuid(), DescriptionId = definition.GetDefinitionId(), Rarity = rarity.Rarity };
        _data.GearItems.Add(entry);
        _items.Add(new GearRepositoryItem(entry, definition, rarity));
        Save();
        return _items[^1];
    }

    public SGradeGearRepositoryItem AddSGradeItem(ISGradeGearDefinition definition)
    {
        // The same entry goes into the data and the pair, which later lets Remove find it in both.
        var item = GetSGradeItem(definition);
        _data.SGradeItems.Add(item.Data);
        _sGradeItems.Add(item);
        Save();
        return item;
    }

    /// <summary>A new piece that is neither kept nor saved.</summary>
    public SGradeGearRepositoryItem GetSGradeItem(ISGradeGearDefinition definition) =>
        new(new SGradeGearItemData { Id = guids.GenerateGuid(), DefinitionId = definition.GetDefinitionId() }, definition);

    public void RemoveRegularItem(GearRepositoryItem item) => Remove(item, _items, item.Data, _data.GearItems);

    public void RemoveSGradeItem(SGradeGearRepositoryItem item) => Remove(item, _sGradeItems, item.Data, _data.SGradeItems);

    public void SetSGradeItemEnchantmentLevel(SGradeGearRepositoryItem item, int level) => Change(ref item.Data.EnchantmentLevel, level);

    /// <summary>
    /// Sets this piece's flag only. Another piece worn in the same slot keeps its own, so the
    /// caller has to take that one off.
    /// </summary>
    public void SetItemEquipped(IBaseGearRepositoryItem item, bool isEquipped)
    {
        // Other implementations of the interface have no entry here to write to.
        if (item is not AGearRepositoryItem own)
        {
            log.Error("Item is not from this repository");
            return;
        }

        own.IsEquipped = isEquipped;
        Save();
    }

    /// <summary>
    /// A slot without an entry counts as level 1, and asking doesn't create one.
    /// </summary>
    public int GetSlotLevel(GearSlotType slotType) => FindSlot(slotType)?.Level ?? 1;

    public void SetSlotLevel(GearSlotType slotType, int level)
    {
        GetSlot(slotType).Level = Math.Max(level, 1);
        Save();
        // Raised after the level is stored, so a listener that asks GetSlotLevel gets the new one.
        SlotLevelChanged?.Invoke(slotType);
    }

    public int GetTotalGearReceivedCount() => _data.TotalGearReceivedCount;

    public void IncrementTotalGearReceivedCount() => Change(ref _data.TotalGearReceivedCount, _data.TotalGearReceivedCount + 1);

    /// <summary>
    /// A new save needs its slots and empty lists just as a loaded one does.
    /// </summary>
    protected override void OnDataNotFound() => OnDataFound();

    protected override void OnDataFound()
    {
        foreach (var slotType in SavedOrder) GetSlot(slotType);

        // A load can come again with other data, so the old pairs must go first.
        _items.Clear();
        foreach (var entry in _data.GearItems)
        {
            if (config.GearDefinitionsProvider.GetDefinition(entry) is { } definition
                && config.RarityDefinitionsProvider.GetDefinition(entry.Rarity) is { } rarity) _items.Add(new(entry, definition, rarity));
        }

        _sGradeItems.Clear();
        foreach (var entry in _data.SGradeItems)
        {
            if (config.GearDefinitionsProvider.GetSGradeDefinition(entry.DefinitionId) is { } found) _sGradeItems.Add(new(entry, found));
        }

        HashSet<GearSlotType> filled = [];
        // One worn piece for each slot. Add returns false for a slot already filled, which takes
        // the later piece off. S-grade pieces come first, so one of them wins over an ordinary
        // piece in the same slot.
        foreach (var item in _sGradeItems.Concat<AGearRepositoryItem>(_items).Where(item => item.IsEquipped))
        {
            item.IsEquipped = filled.Add(item.GearDefinition.SlotType);
        }
    }

    GearSlotData? FindSlot(GearSlotType slotType)
    {
        foreach (var slot in _data.GearSlots)
        {
            if (slot.SlotType == slotType) return slot;
        }

        return null;
    }

    /// <summary>
    /// Finds the slot or adds it at level 1. It doesn't save; that is left to the caller.
    /// </summary>
    GearSlotData GetSlot(GearSlotType slotType)
    {
        if (FindSlot(slotType) is { } slot) return slot;
        _data.GearSlots.Add(new GearSlotData { SlotType = slotType });
        return _data.GearSlots[^1];
    }

    /// <summary>
    /// The pair and the entry are removed independently, and a miss in one is logged without
    /// stopping the other. Only an entry that really left the data is given up: its ids keep a
    /// merge with another device's copy from bringing the piece back.
    /// </summary>
    void Remove<TItem, TEntry>(TItem item, List<TItem> items, TEntry entry, List<TEntry> entries) where TEntry : AGearItemData
    {
        if (!items.Remove(item)) log.Error("Item does not exist in the repository");
        if (entries.Remove(entry)) _data.GiveUp(entry);
        else log.Error("Item does not exist in the data");
        Save();
    }
}

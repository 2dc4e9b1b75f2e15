using Brimvale.Common.Analytics;

namespace Brimvale.Common.Gear;

/// <summary>The player's gear. Levels belong to the slots, so all items of a slot share one.</summary>
public interface IGearService
{
    /// <summary>After the load and after every merge of saves, which replaces all items.</summary>
    event Action? OnItemsLoaded;

    event Action<IGearServiceItem>? OnItemAdded;
    event Action<IGearServiceItem>? OnItemRemoved;
    event Action? OnEquippedItemsChanged;
    event Action? OnItemLeveledUp;
    event Action<int>? OnItemLeveledUpWithLevel;

    IReadOnlyList<IGearRarityDefinition> AllRarityDefinitions { get; }
    IReadOnlyList<IGearSetDefinition> AllSetDefinitions { get; }
    IReadOnlyList<IGearSlotDefinition> AllSlotDefinitions { get; }
    IReadOnlyList<IGearDefinition> RegularGearDefinitions { get; }
    IReadOnlyList<ISGradeGearDefinition> SGradeGearDefinitions { get; }

    IReadOnlyList<IGearServiceItem> AllItems { get; }
    IReadOnlyList<IGearServiceItem> RegularItems { get; }
    IReadOnlyList<ISGradeGearServiceItem> SGradeItems { get; }
    IReadOnlyList<IGearServiceItem> EquippedItems { get; }

    IGearDefinition GetRandomRegularGearDefinition();
    IGearItemInfo CreateRegularItemPreview(IGearDefinition definition, IGearRarityDefinition rarity);

    /// <summary>The piece, of either grade, as another player wears it: at a level of its own instead of this player's slot's.</summary>
    IGearItemInfo CreatePreviewAtLevel(IGearDefinition definition, IGearRarityDefinition rarity, int level);

    IGearServiceItem AddRegularItem(IGearDefinition gearDefinition, IGearRarityDefinition rarityDefinition);
    void RemoveRegularItem(IGearServiceItem item);

    ISGradeGearDefinition GetRandomSGradeGearDefinition();
    IGearItemInfo CreateSGradePreview(ISGradeGearDefinition definition);
    ISGradeGearServiceItem AddSGradeItem(ISGradeGearDefinition definition);
    void RemoveSGradeItem(ISGradeGearServiceItem item);
    void IncreaseSGradeItemEnchantmentLevel(ISGradeGearServiceItem item);

    /// <summary>The piece as it would be if it were made now; nobody owns it.</summary>
    ISGradeGearServiceItem GetSGradeServiceItem(ISGradeGearDefinition definition);

    /// <summary>That of the best ordinary twin, and at least the lowest rarity of S-grade gear.</summary>
    IGearRarityDefinition GetRarityForSGradeItem(ISGradeGearDefinition definition);

    int GetSlotLevel(GearSlotType slotType);
    void SetSlotLevel(GearSlotType slotType, int level);
    float GetSlotsAverageLevel();

    /// <summary>Raises the slot by one, up to the piece's top level. The caller pays.</summary>
    void LevelUpSlotForItem(IGearServiceItem item);

    IGearServiceItem? GetBestItemForDefinition(IGearDefinition definition);
    IGearServiceItem? GetOtherThanBestItemForDefinition(IGearDefinition definition);

    /// <summary>In the order of the slots.</summary>
    IReadOnlyList<IGearDefinition> GetRegularDefinitionsForSet(IGearSetDefinition set);

    IReadOnlyList<ISGradeGearDefinition> GetSGradeDefinitionsForSet(IGearSetDefinition set);
    IGearDefinition GetDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType);
    ISGradeGearDefinition GetSGradeDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType);

    /// <summary>Takes off whatever is in the piece's slot.</summary>
    void EquipItem(IGearServiceItem item);

    void UnequipItem(IGearServiceItem item);

    /// <summary>The set of which enough pieces are worn to give its bonus.</summary>
    IGearSetDefinition? GetCurrentEquippedSetDefinition();

    int GetNumberOfEquippedItemsInSet(IGearSetDefinition set);

    /// <summary>What the worn pieces add to every hero's stats.</summary>
    IMetaStatsProvider GetMetaStatsProvider();

    /// <summary>Only their main stats, and their lines of attack, defence and health.</summary>
    IMetaStatsProvider GetBaseStatsMetaStatsProvider();

    /// <summary>While it is on, pieces that arrive are reported as merged.</summary>
    void SetMergeContext(bool isAddingFromMerge);

    void TrackGearReceived(IGearServiceItem item, EAnalyticsPlacementType placement);
}

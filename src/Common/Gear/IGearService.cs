namespace Brimvale.Common.Gear;

/// <summary>The player's gear. Levels belong to the slots, so all items of a slot share one.</summary>
public interface IGearService
{
    IReadOnlyList<IGearServiceItem> AllItems { get; }
    IReadOnlyList<IGearDefinition> RegularGearDefinitions { get; }
    IReadOnlyList<ISGradeGearDefinition> SGradeGearDefinitions { get; }
    IReadOnlyList<IGearRarityDefinition> AllRarityDefinitions { get; }

    /// <summary>What the worn pieces add to every hero's stats.</summary>
    IMetaStatsProvider GetMetaStatsProvider();

    IGearServiceItem AddRegularItem(IGearDefinition definition, IGearRarityDefinition rarity);
    ISGradeGearServiceItem AddSGradeItem(ISGradeGearDefinition definition);
    IGearServiceItem? GetBestItemForDefinition(IGearDefinition definition);
    IGearRarityDefinition GetRarityForSGradeItem(ISGradeGearDefinition definition);
    IGearItemInfo CreateSGradePreview(ISGradeGearDefinition definition);
    int GetSlotLevel(GearSlotType slotType);
    float GetSlotsAverageLevel() => (float)Enum.GetValues<GearSlotType>().Average(GetSlotLevel);
    void SetSlotLevel(GearSlotType slotType, int level);
    void LevelUpSlotForItem(IGearServiceItem item);
}

using Brimvale.Common.Gear;
using Brimvale.Common.MetaStats;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nobody owns gear, and a gift of it is refused. What it would add to the stats comes with the planned growth.</summary>
sealed class NoGear(PlannedGrowth growth) : IGearService
{
    public IReadOnlyList<IGearServiceItem> AllItems => [];
    public IReadOnlyList<IGearDefinition> RegularGearDefinitions => [];
    public IReadOnlyList<ISGradeGearDefinition> SGradeGearDefinitions => [];
    public IReadOnlyList<IGearRarityDefinition> AllRarityDefinitions => [];

    static NotSupportedException Refusal => new("There is no gear yet.");

    public IMetaStatsProvider GetMetaStatsProvider() => growth;
    public IGearServiceItem? GetBestItemForDefinition(IGearDefinition definition) => null;
    public int GetSlotLevel(GearSlotType slotType) => 0;

    public IGearServiceItem AddRegularItem(IGearDefinition definition, IGearRarityDefinition rarity) => throw Refusal;
    public ISGradeGearServiceItem AddSGradeItem(ISGradeGearDefinition definition) => throw Refusal;
    public IGearRarityDefinition GetRarityForSGradeItem(ISGradeGearDefinition definition) => throw Refusal;
    public IGearItemInfo CreateSGradePreview(ISGradeGearDefinition definition) => throw Refusal;
    public void SetSlotLevel(GearSlotType slotType, int level) { }
    public void LevelUpSlotForItem(IGearServiceItem item) => throw Refusal;
}

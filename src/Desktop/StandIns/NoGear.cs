/*
 * Answers for a gear system in which no item, definition, rarity, set or slot exists. Lists are
 * empty and slot levels zero, so code that merely looks through the gear finds nothing, while
 * members that would have to produce, change or look up a particular item throw. The one real
 * contribution is the stats provider, which is the injected PlannedGrowth: its bonus to attack,
 * health and defence reaches the stats where worn gear would.
 */
using Brimvale.Common.Analytics;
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

    /// <summary>
    /// A property rather than a stored field, so each throw gets a fresh exception with its own
    /// stack trace.
    /// </summary>
    static NotSupportedException Refusal => new("There is no gear yet.");

    /// <summary>
    /// The bonus follows the player's campaign progress, not anything worn, so it can change while
    /// the gear lists stay empty.
    /// </summary>
    public IMetaStatsProvider GetMetaStatsProvider() => growth;
    /// <summary>
    /// Null is the answer for "none owned", so this lookup can be made for any definition without
    /// an exception.
    /// </summary>
    public IGearServiceItem? GetBestItemForDefinition(IGearDefinition definition) => null;
    public int GetSlotLevel(GearSlotType slotType) => 0;

    public IGearServiceItem AddRegularItem(IGearDefinition definition, IGearRarityDefinition rarity) => throw Refusal;
    public ISGradeGearServiceItem AddSGradeItem(ISGradeGearDefinition definition) => throw Refusal;
    public IGearRarityDefinition GetRarityForSGradeItem(ISGradeGearDefinition definition) => throw Refusal;
    public IGearItemInfo CreateSGradePreview(ISGradeGearDefinition definition) => throw Refusal;
    /// <summary>
    /// Ignored rather than refused: a caller may set a level, but GetSlotLevel still returns 0
    /// afterwards.
    /// </summary>
    public void SetSlotLevel(GearSlotType slotType, int level) { }
    public void LevelUpSlotForItem(IGearServiceItem item) => throw Refusal;
    /// <summary>
    /// The events have empty accessors: handlers are not stored and nothing is raised, which is
    /// consistent with gear that cannot change.
    /// </summary>
    public event Action? OnItemsLoaded { add { } remove { } }
    public event Action<IGearServiceItem>? OnItemAdded { add { } remove { } }
    public event Action<IGearServiceItem>? OnItemRemoved { add { } remove { } }
    public event Action? OnEquippedItemsChanged { add { } remove { } }
    public event Action? OnItemLeveledUp { add { } remove { } }
    public event Action<int>? OnItemLeveledUpWithLevel { add { } remove { } }
    public IGearDefinition GetRandomRegularGearDefinition() => throw Refusal;
    public IGearItemInfo CreateRegularItemPreview(IGearDefinition definition, IGearRarityDefinition rarity) => throw Refusal;
    public void RemoveRegularItem(IGearServiceItem item) => throw Refusal;
    public ISGradeGearDefinition GetRandomSGradeGearDefinition() => throw Refusal;
    public void RemoveSGradeItem(ISGradeGearServiceItem item) => throw Refusal;
    public void IncreaseSGradeItemEnchantmentLevel(ISGradeGearServiceItem item) => throw Refusal;
    public ISGradeGearServiceItem GetSGradeServiceItem(ISGradeGearDefinition definition) => throw Refusal;
    public float GetSlotsAverageLevel() => 0;
    /// <summary>
    /// Unlike GetBestItemForDefinition, this throws instead of returning null, so it must not be
    /// used to probe for an item.
    /// </summary>
    public IGearServiceItem? GetOtherThanBestItemForDefinition(IGearDefinition definition) => throw Refusal;
    public IReadOnlyList<IGearDefinition> GetRegularDefinitionsForSet(IGearSetDefinition set) => throw Refusal;
    public IReadOnlyList<ISGradeGearDefinition> GetSGradeDefinitionsForSet(IGearSetDefinition set) => throw Refusal;
    public IGearDefinition GetDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType) => throw Refusal;
    public ISGradeGearDefinition GetSGradeDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType) => throw Refusal;
    public void EquipItem(IGearServiceItem item) => throw Refusal;
    public void UnequipItem(IGearServiceItem item) => throw Refusal;
    /// <summary>
    /// Throws despite the nullable return type; a caller cannot rely on null to learn that no set
    /// is worn.
    /// </summary>
    public IGearSetDefinition? GetCurrentEquippedSetDefinition() => throw Refusal;
    public int GetNumberOfEquippedItemsInSet(IGearSetDefinition set) => throw Refusal;
    /// <summary>
    /// The same object as GetMetaStatsProvider returns, so base and full gear stats do not differ
    /// here.
    /// </summary>
    public IMetaStatsProvider GetBaseStatsMetaStatsProvider() => growth;
    public void SetMergeContext(bool isAddingFromMerge) => throw Refusal;
    public void TrackGearReceived(IGearServiceItem item, EAnalyticsPlacementType placement) => throw Refusal;
    /// <summary>
    /// Empty lists, not null, so loops over sets, slots and items simply run zero times.
    /// </summary>
    public IReadOnlyList<IGearSetDefinition> AllSetDefinitions => [];
    public IReadOnlyList<IGearSlotDefinition> AllSlotDefinitions => [];
    public IReadOnlyList<IGearServiceItem> RegularItems => [];
    public IReadOnlyList<ISGradeGearServiceItem> SGradeItems => [];
    public IReadOnlyList<IGearServiceItem> EquippedItems => [];
}

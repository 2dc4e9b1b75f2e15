/*
 * Wraps one saved build slot, whose ids and locks stay in the repository item, so each property
 * reads the current save. The stored ids are turned into definitions by the build service, which
 * also supplies the build level that opens the slot. Equipping and locking write the save first
 * and raise their event after, and the rolled stat leaves here as text, as a modifier or as a
 * percentage for one attribute.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetBuildSlotServiceItem : IPetBuildSlotServiceItem
{
    readonly PetBuildSlotRepositoryItem _saved;
    readonly IPetsBuildService _builds;
    readonly ILocalizationService _localization;

    public PetBuildSlotServiceItem(PetBuildSlotRepositoryItem saved, IPetsBuildService builds, PetsBuildConfig config,
        ILocalizationService localization)
    {
        (_saved, _builds, _localization) = (saved, builds, localization);
        // The index must lie inside the config's list: PetsBuildRepository makes slots 0 to
        // MaxBuildSlotsCount - 1, and the config refuses to load with fewer entries than that.
        BuildLevelSlotUnlocksAt = config.BuildLevelToUnlockSlotsAt[BuildSlotIndex];

        // The save may name a stat or a grade that is gone.
        if (!HasEquippedStat) Reset();
    }

    public event Action? OnStatEquipped;
    public event Action? OnLockRebuildingStateChanged;

    public int BuildSlotIndex => _saved.BuildSlotIndex;
    public string? EquippedBuildStatId => _saved.EquippedBuildStatId;
    public string? EquippedBuildStatGradeId => _saved.EquippedBuildStatGradeId;
    public float EquippedBuildStatPercentile => _saved.EquippedBuildStatPercentile;
    public bool IsLockedForRebuilding => _saved.LockedForRebuilding;
    /// <summary>
    /// A slot set to open at level 3 is locked at level 2 and open at 3.
    /// </summary>
    public bool IsLockedByBuildLevel => _builds.PetBuildLevel < BuildLevelSlotUnlocksAt;
    public bool HasEquippedStat => EquippedPetStatDefinition != null && EquippedPetStatGradeDefinition != null;
    public int BuildLevelSlotUnlocksAt { get; }
    public IPetBuildStatDefinition? EquippedPetStatDefinition => _builds.GetPetBuildStatDefinition(EquippedBuildStatId);
    public IPetBuildStatGradeDefinition? EquippedPetStatGradeDefinition => _builds.GetPetBuildStatGradeDefinition(EquippedBuildStatGradeId);

    /// <summary>
    /// Raises no event, and also clears the rebuild lock, which SetLockBuildingState refuses to do
    /// once the stat is gone.
    /// </summary>
    public void Reset()
    {
        _saved.SetStat(null, null, 0);
        _saved.SetBuildSlotLockedForRebuilding(false);
    }

    public void EquipStat(IPetBuildStatDefinition statDefinition, IPetBuildStatGradeDefinition gradeDefinition, float percentile)
    {
        // Either lock drops the new stat silently, so a caller that needs to know must check the
        // locks first.
        if (IsLockedByBuildLevel || IsLockedForRebuilding) return;
        _saved.SetStat(statDefinition.GetDefinitionId(), gradeDefinition.GetDefinitionId(), percentile);
        OnStatEquipped?.Invoke();
    }

    public void SetLockBuildingState(bool isLocked)
    {
        if (!HasEquippedStat || isLocked == IsLockedForRebuilding) return;
        _saved.SetBuildSlotLockedForRebuilding(isLocked);
        OnLockRebuildingStateChanged?.Invoke();
    }

    public string GetEquippedStatDescription()
    {
        if (EquippedPetStatDefinition is not { } stat || EquippedPetStatGradeDefinition is not { } grade) return "???";
        var description = stat.GenerateDescription(_localization, grade.GetDefinitionId(), EquippedBuildStatPercentile);
        // The percentile is stored as a fraction: 0.4567 is shown as 45.67 and 0.5 as 50.
        var percentile = (EquippedBuildStatPercentile * 100).ToString("0.##");
        return $"{description} {TextPainter.Paint($"({percentile}%)", grade.Color)}";
    }

    public MetaStatModifier? CreateMetaStatModifier() => HasEquippedStat && EquippedPetStatDefinition is { } stat
        ? stat.CreateAttributeStatModifier(stat.GetDefinitionId(), EquippedBuildStatGradeId!, EquippedBuildStatPercentile)
        : null;

    /// <summary>
    /// An empty slot or a stat for another attribute adds 0, so a sum can run over all slots.
    /// </summary>
    public BigFloat GetBasicBuildAddPercentageStatValue(StatAttribute statAttribute) =>
        CreateMetaStatModifier() is { } rolled && rolled.StatAttribute == statAttribute ? rolled.Modifier.Value : 0;
}

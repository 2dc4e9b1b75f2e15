/*
 * Works out which bonuses a pet's skill gives at a pet level. The first-level bonus stands apart
 * from the steps, so the skill's full effect needs the modifiers from both generating methods.
 * GetReachedBonuses walks the pet levels at which the skill grows and picks a list entry for each.
 * OnLoaded checks the increment and the length of the list that this walk relies on.
 */
using Brimvale.Common.Definitions;

namespace Brimvale.Common.Pets;

/// <summary>The numbers and texts of a pet's skill, which grows in steps.</summary>
public interface IPetSkillDefinition : IDefinitionIdProvider
{
    string Icon { get; }
    int PetLevelToStartLevelUpSkill { get; }
    int PetLevelIncrementToNextSkillLevel { get; }
    int PetLevelMaxToLevelUpSkill { get; }

    MetaStatsBonus GetFirstLevelMetaStatsBonus();
    IReadOnlyList<AdditiveMetaStatsBonus> GetLevelMetaStatsBonuses();

    /// <summary>The steps that a pet of this level has reached, lowest first.</summary>
    IEnumerable<AdditiveMetaStatsBonus> GetReachedBonuses(int level);

    IEnumerable<MetaStatModifier> GeneratePetSkillStatsModifiers();
    IEnumerable<MetaStatModifier> GeneratePetSkillLevelStatsModifiers(int level);
}

public sealed class PetSkillDefinition : ScriptableObjectWithId, IPetSkillDefinition
{
    string _icon = "";
    MetaStatsBonus _firstLevelMetaStatsBonus = new();
    int _petLevelToStartLevelUpSkill = 20;
    int _petLevelIncrementToNextSkillLevel = 20;
    int _petLevelMaxToLevelUpSkill = 80;
    /// <summary>
    /// Entry i belongs to pet level (i + 1) * _petLevelIncrementToNextSkillLevel, so the order
    /// matters.
    /// </summary>
    List<AdditiveMetaStatsBonus> _levelsMetaStatsBonuses = [];

    public string Icon => _icon;
    public int PetLevelToStartLevelUpSkill => _petLevelToStartLevelUpSkill;
    public int PetLevelIncrementToNextSkillLevel => _petLevelIncrementToNextSkillLevel;
    public int PetLevelMaxToLevelUpSkill => _petLevelMaxToLevelUpSkill;

    public MetaStatsBonus GetFirstLevelMetaStatsBonus() => _firstLevelMetaStatsBonus;
    public IReadOnlyList<AdditiveMetaStatsBonus> GetLevelMetaStatsBonuses() => _levelsMetaStatsBonuses;
    public IEnumerable<MetaStatModifier> GeneratePetSkillStatsModifiers() => _firstLevelMetaStatsBonus.CreateAttributeStatModifiers(Id);

    /// <summary>
    /// Leaves out the first-level bonus. The list is built at once, so a missing step throws in
    /// this call and not when the caller enumerates the result.
    /// </summary>
    public IEnumerable<MetaStatModifier> GeneratePetSkillLevelStatsModifiers(int level) =>
        [.. GetReachedBonuses(level).SelectMany(bonus => bonus.CreateAttributeStatModifiers(Id))];

    /// <summary>
    /// Runs lazily, so its exception comes during enumeration. With the default numbers, level 19
    /// yields nothing, level 47 yields entries 0 and 1 (for 20 and 40), and level 100 is capped at
    /// 80 and yields entries 0 to 3.
    /// </summary>
    public IEnumerable<AdditiveMetaStatsBonus> GetReachedBonuses(int level)
    {
        var last = Math.Min(level, _petLevelMaxToLevelUpSkill);
        for (var step = _petLevelToStartLevelUpSkill; step <= last; step += _petLevelIncrementToNextSkillLevel)
        {
            // The index comes from the pet level, not from the number of steps taken: starting at
            // 40 with an increment of 20 begins at entry 1 and leaves entry 0 unused.
            yield return _levelsMetaStatsBonuses.ElementAtOrDefault(step / _petLevelIncrementToNextSkillLevel - 1)
                ?? throw new ArgumentOutOfRangeException(nameof(level), $"Level {level} is out of range for pet skill {Id}");
        }
    }

    protected override void OnLoaded()
    {
        // Has to come before the division below, which would fail on zero, as would the one in
        // GetReachedBonuses.
        if (_petLevelIncrementToNextSkillLevel < 1) throw new FormatException("_petLevelIncrementToNextSkillLevel must be at least 1.");
        if (_icon == "") throw new FormatException("A pet's skill needs an _icon.");

        // Counts from level 0, not from the starting level, to match the index in
        // GetReachedBonuses: 80 / 20 asks for 4 entries, the last at index 3. Surplus entries are
        // accepted.
        var steps = _petLevelMaxToLevelUpSkill / _petLevelIncrementToNextSkillLevel;
        if (_levelsMetaStatsBonuses.Count < steps)
            throw new FormatException($"_levelsMetaStatsBonuses has {_levelsMetaStatsBonuses.Count} of the skill's {steps} steps.");
    }
}

/*
 * Holds the looks of one roll rarity and two sets of chances: its own chance at each build level,
 * and the chances of the grades within it. The first set is only handed out, since the draw
 * between rarities isn't made here. The second is used here, with the random source that the
 * caller passes in.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Pets;

/// <summary>A roll first draws one of these, by the build level, and then one of its grades.</summary>
public interface IPetBuildStatRollRarityDefinition : IDefinitionIdProvider
{
    StringWithTranslation Name { get; }
    Color Color { get; }
    string LabelIcon { get; }

    /// <summary>In per cent.</summary>
    float GetRollChanceForBuildLevel(int level);

    IPetBuildStatGradeDefinition GetPetBuildStatGradeByProbability(IRandom random);
}

public sealed class PetBuildStatRollRarityDefinition : ScriptableObjectWithId, IPetBuildStatRollRarityDefinition
{
    StringWithTranslation _name = StringWithTranslation.Empty;
    Color _color;
    string _labelIcon = "";
    /// <summary>
    /// Index 0 belongs to build level 1.
    /// </summary>
    List<float> _rollChanceForBuildLevel = [];
    List<PetBuildStatGradeRollChance> _petBuildStatGradeRollChances = [];

    public StringWithTranslation Name => _name;
    public Color Color => _color;
    public string LabelIcon => _labelIcon;

    /// <summary>
    /// With three entries, levels 1 to 3 are valid, while 0 and 4 throw. The last entry isn't
    /// reused for later levels, so the list must grow with the highest build level.
    /// </summary>
    public float GetRollChanceForBuildLevel(int level) => level >= 1 && level <= _rollChanceForBuildLevel.Count
        ? _rollChanceForBuildLevel[level - 1]
        : throw new InvalidOperationException($"Not enough roll chances for PetBuildStatRollRarity with id {Id}");

    public IPetBuildStatGradeDefinition GetPetBuildStatGradeByProbability(IRandom random) =>
        random.Draw(_petBuildStatGradeRollChances, grade => grade.Chance).PetBuildStatGradeDefinition;

    public sealed class PetBuildStatGradeRollChance
    {
        public float Chance;
        public PetBuildStatGradeDefinition PetBuildStatGradeDefinition;
    }
}

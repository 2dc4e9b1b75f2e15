/*
 * Joins the modifiers of a pet's skill with those that the skill yields for the given level,
 * generated anew at each call.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>The stats with which a pet of that level fights.</summary>
public sealed class PantheonFixedPetSkillMetaStatsProvider(IPetDefinition petDefinition, int level) : AFixedMetaStatsProvider
{
    /// <summary>
    /// Level 0 or less counts as 1.
    /// </summary>
    readonly int _level = Math.Max(1, level);

    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        var skill = petDefinition.GetSkill();
        return [.. skill.GeneratePetSkillStatsModifiers(), .. skill.GeneratePetSkillLevelStatsModifiers(_level)];
    }
}

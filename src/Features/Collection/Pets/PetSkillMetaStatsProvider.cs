/*
 * Joins the modifiers a pet's skill generates without a level to those it generates for the pet's
 * current level, afresh on every call, and passes subscribers straight on to the pet's level
 * event.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>A pet's own stats in battle: those of its skill.</summary>
public sealed class PetSkillMetaStatsProvider(IPetServiceItem pet) : IMetaStatsProvider
{
    public event Action? OnStatsChanged
    {
        add => pet.OnPetLevelChanged += value;
        remove => pet.OnPetLevelChanged -= value;
    }

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        var skill = pet.PetDefinition.GetSkill();
        return [.. skill.GeneratePetSkillStatsModifiers(), .. skill.GeneratePetSkillLevelStatsModifiers(pet.Level)];
    }
}

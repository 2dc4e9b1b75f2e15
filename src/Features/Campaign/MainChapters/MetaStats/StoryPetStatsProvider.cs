using Brimvale.Common.DifficultySettings;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The stats of the story's pet: those that a chapter expects of a hero, whose attack is also the per cent of its bite.</summary>
public sealed class StoryPetStatsProvider(ScalableStats stats) : IMetaStatsProvider
{
    const string SOURCE_ID = "storyPetStats";

    public event Action? OnStatsChanged { add { } remove { } }

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() =>
    [
        Base(SA.Health, stats.Hp),
        Base(SA.Attack, stats.Damage),
        Base(SA.Defense, stats.Armor),
        Base(SA.PetSkillsStats.CommonStats.Damage, stats.Damage),
    ];

    static MetaStatModifier Base(StatAttribute attribute, BigFloat value) =>
        new(attribute, new StatModifier(value, StatModType.ChangeBaseValue), SOURCE_ID);
}

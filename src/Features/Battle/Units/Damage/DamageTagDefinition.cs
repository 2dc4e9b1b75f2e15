namespace Brimvale.Features.Battle.Units;

/// <summary>One kind of damage; a hit may carry several.</summary>
public sealed record DamageTagDefinition(string Id)
{
    public static DamageTagDefinition Parse(string id) =>
        new DamageTagsDefinitionsProvider().All.FirstOrDefault(tag => tag.Id == id)
        ?? throw new FormatException($"'{id}' is not a damage tag");
}

/// <summary>The damage tags that the rules know.</summary>
public sealed class DamageTagsDefinitionsProvider
{
    /// <summary>Plain attacks: only they can be critical.</summary>
    public DamageTagDefinition NormalDamageTag { get; } = new("normal");

    public DamageTagDefinition SkillDamageTag { get; } = new("skill");

    /// <summary>Damage over time.</summary>
    public DamageTagDefinition DotDamageTag { get; } = new("dot");

    public DamageTagDefinition PoisonDotDamageTag { get; } = new("poison");

    public DamageTagDefinition PetDamageTag { get; } = new("pet");

    /// <summary>Hits that must not make experience balls drop.</summary>
    public DamageTagDefinition DamageWithoutDropBallsOnHit { get; } = new("no-balls");

    public IEnumerable<DamageTagDefinition> All =>
        [NormalDamageTag, SkillDamageTag, DotDamageTag, PoisonDotDamageTag, PetDamageTag, DamageWithoutDropBallsOnHit];
}

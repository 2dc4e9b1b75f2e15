/*
 * Holds the lists of gear definitions and checks them when they are loaded, throwing
 * InvalidDataException on bad data. The base class offers lookup by identifier and refuses empty
 * or repeated ones; the gear and rarity providers replace that check with their own. Lookups rely
 * on the check having run, above all the one by rarity number.
 */
using Brimvale.Common.Definitions;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>A list of gear definitions of one kind, looked up by identifier.</summary>
public abstract class AGearDefinitionsProvider<T> : Definition where T : class, IDefinitionIdProvider
{
    protected List<T> _definitions = [];

    public IReadOnlyList<T> GetDefinitions() => _definitions;
    /// <summary>
    /// Searches from the front, matches case exactly and gives null when nothing fits.
    /// </summary>
    public T? GetDefinition(string definitionId) => _definitions.Find(definition => definition.GetDefinitionId() == definitionId);
    public T? GetDefinition(IDefinitionIdProvider provider) => GetDefinition(provider.GetDefinitionId());

    protected override void OnLoaded() => RefuseDuplicates(_definitions);

    protected static void RefuseDuplicates(IEnumerable<IDefinitionIdProvider> definitions)
    {
        // Identifiers a, b, a are counted as a: 2 and b: 1, so a is refused.
        foreach (var (id, count) in definitions.CountBy(definition => definition.GetDefinitionId()))
        {
            // Tested before the count, so that several empty identifiers are reported as missing
            // and not as duplicates.
            if (id == "") throw new InvalidDataException("an entry has no identifier");
            if (count > 1) throw new InvalidDataException($"'{id}' is listed twice");
        }
    }
}

/// <summary>The regular gear and, in a list of its own, the S-grade gear.</summary>
public sealed class GearDefinitionsProvider : AGearDefinitionsProvider<GearDefinition>
{
    List<SGradeGearDefinition> _sGradeDefinitions = [];

    public IReadOnlyList<IGearDefinition> Definitions => _definitions;
    public IReadOnlyList<ISGradeGearDefinition> SGradeDefinitions => _sGradeDefinitions;

    public ISGradeGearDefinition? GetSGradeDefinition(string definitionId) => _sGradeDefinitions.Find(gear => gear.Id == definitionId);

    /// <summary>
    /// Checks both lists as one, so a regular and an S-grade piece cannot share an identifier
    /// either.
    /// </summary>
    protected override void OnLoaded() => RefuseDuplicates(_definitions.Concat(_sGradeDefinitions));
}

/// <summary>The rarities, which must be numbered 0, 1, 2, ... without a gap.</summary>
public sealed class GearRarityDefinitionsProvider : AGearDefinitionsProvider<GearRarityDefinition>
{
    /// <summary>
    /// The rarity serves as the list index, which holds only after OnLoaded has sorted and checked
    /// the list. A negative or too large number gives null.
    /// </summary>
    public IGearRarityDefinition? GetDefinition(int rarity) => _definitions.ElementAtOrDefault(rarity);
    public int GetRaritiesCount() => _definitions.Count;

    protected override void OnLoaded()
    {
        // Sorting comes first so that each rarity can be compared with its position. Rarities 0,
        // 1, 1 fail at index 2 as a duplicate 1, and 0, 2 fail at index 1 as a missing 1.
        _definitions = [.. _definitions.OrderBy(definition => definition.Rarity)];
        foreach (var (index, rarity) in _definitions.Select(definition => definition.Rarity).Index())
        {
            if (rarity < index) throw new InvalidDataException($"Duplicate rarity {rarity} found in RarityDescriptionProvider");
            if (rarity > index) throw new InvalidDataException($"Missing rarity {index} in RarityDescriptionProvider");
        }
    }
}

public sealed class GearSetDefinitionsProvider : AGearDefinitionsProvider<GearSetDefinition>
{
    public IGearSetDefinition GetRandomDefinition(IRandom random) => random.Pick(_definitions);
}

public sealed class GearSlotDefinitionsProvider : AGearDefinitionsProvider<GearSlotDefinition>;

/*
 * Finds rarity definitions in the library, by id or as the highest one.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class SkillCardRarityDefinitionProvider(DefinitionLibrary library) : ISkillCardRarityDefinitionProvider
{
    /// <summary>
    /// An unknown id gives null.
    /// </summary>
    public ISkillRarityData? GetRarityDefinition(string definitionId) =>
        library.TryGet<SkillRarityData>(definitionId, out var rarity) ? rarity : null;

    /// <summary>
    /// Highest goes by the order of the rarity enum's values.
    /// </summary>
    public ISkillRarityData GetMaxRarityDefinition() => library.All<SkillRarityData>().MaxBy(rarity => rarity.RarityType)!;
}

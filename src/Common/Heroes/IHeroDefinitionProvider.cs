using Brimvale.Common.Definitions;

namespace Brimvale.Common.Heroes;

public interface IHeroDefinitionProvider
{
    /// <summary>In the order in which they are unlocked.</summary>
    IReadOnlyList<IHeroDefinition> GetDefinitions();

    /// <summary>None for an unknown identifier.</summary>
    IHeroDefinition? GetDefinition(string id);

    IHeroDefinition? GetDefinition(IDefinitionIdProvider id) => GetDefinition(id.GetDefinitionId());
}

namespace Brimvale.Common.Heroes;

public interface IHeroDefinitionProvider
{
    /// <summary>None for an unknown identifier.</summary>
    IHeroDefinition? GetDefinition(string id);
}

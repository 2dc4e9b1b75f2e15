using Brimvale.Common.Definitions;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>A troop of the league.</summary>
public interface IPantheonUnitDefinition : IDisplayableUnitDefinition, IDefinitionIdProvider
{
    string GetName();
}

public interface IPantheonUnitDefinitionsProvider
{
    IPantheonUnitDefinition? GetPantheonUnitDefinition(string definitionId);
}

using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>A troop of the league.</summary>
public interface IPantheonUnitDefinition : IDisplayableUnitDefinition
{
    string GetName();
}

public interface IPantheonUnitDefinitionsProvider
{
    IPantheonUnitDefinition? GetPantheonUnitDefinition(string definitionId);
}

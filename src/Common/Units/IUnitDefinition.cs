using Brimvale.Common.Definitions;

namespace Brimvale.Common.Units;

/// <summary>A hero or an enemy, as far as making its stats goes.</summary>
public interface IUnitDefinition : IDefinitionIdProvider
{
    BaseStats GetBaseStats(bool deckbuilding);
}

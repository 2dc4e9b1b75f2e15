/*
 * Defines a design by its name and gear slot, with a provider that finds designs by identifier and
 * refuses empty or repeated identifiers on load.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>The designs of one slot.</summary>
public interface IDesignDefinition : IDefinitionIdProvider
{
    StringWithTranslation GetName();
    GearSlotType GetGearSlotType();
}

public sealed class DesignDefinition : ScriptableObjectWithId, IDesignDefinition
{
    GearSlotType _gearSlotType;
    /// <summary>
    /// Starts as the empty text, so GetName does not return null before a name is set.
    /// </summary>
    StringWithTranslation _name = StringWithTranslation.Empty;

    public StringWithTranslation GetName() => _name;
    public GearSlotType GetGearSlotType() => _gearSlotType;
}

public sealed class DesignDefinitionsProvider : AGearDefinitionsProvider<DesignDefinition>;

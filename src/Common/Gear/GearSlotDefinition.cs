/*
 * Joins a slot type, which code compares, to a translatable name for the same slot.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>One of the six places where gear is worn.</summary>
public interface IGearSlotDefinition : IDefinitionIdProvider
{
    StringWithTranslation GetSlotName();
    GearSlotType GetSlotType();
}

public sealed class GearSlotDefinition : ScriptableObjectWithId, IGearSlotDefinition
{
    StringWithTranslation _slotName = StringWithTranslation.Empty;
    /// <summary>
    /// Reads as Weapon when nothing sets it, since that member has value 0.
    /// </summary>
    GearSlotType _slotType;

    public StringWithTranslation GetSlotName() => _slotName;
    public GearSlotType GetSlotType() => _slotType;
}

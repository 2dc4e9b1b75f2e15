using Brimvale.Common.Definitions;

namespace Brimvale.Common.Customization;

/// <summary>The player's cosmetics.</summary>
public interface ICustomizationService
{
    ICustomizationServiceItem EquippedBallsSkin { get; }
    ICustomizationServiceItem EquippedAvatar { get; }
    ICustomizationServiceItem EquippedFrame { get; }
}

public interface ICustomizationServiceItem
{
    IDefinitionIdProvider Definition { get; }
}

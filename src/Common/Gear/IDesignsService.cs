using Brimvale.Common.Costs;

namespace Brimvale.Common.Gear;

/// <summary>The designs that pay for the levels of each gear slot. No amount goes below 0.</summary>
public interface IDesignsService
{
    event Action<GearSlotType>? OnDesignsChanged;

    IReadOnlyList<IDesignDefinition> GetDesignDefinitions();
    int GetDesignsAmount(GearSlotType slotType);
    void SetDesignsAmount(GearSlotType slotType, int count);
    void AddDesigns(GearSlotType slotType, int count);
    void SubtractDesigns(GearSlotType slotType, int count);
    Cost CreateDesignsCost(int count, GearSlotType slotType);
}

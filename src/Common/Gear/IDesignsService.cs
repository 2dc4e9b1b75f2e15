namespace Brimvale.Common.Gear;

/// <summary>The designs that pay for the levels of each gear slot.</summary>
public interface IDesignsService
{
    void AddDesigns(GearSlotType slotType, int count);
    void SetDesignsAmount(GearSlotType slotType, int count);
}

/*
 * Stores the number of designs for each gear slot and reports changes slot by slot. A slot without
 * an entry counts as zero.
 */
using Brimvale.Common.Gear;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Designs;

public sealed class DesignsData : BaseData
{
    public Dictionary<GearSlotType, int> DesignsAmounts = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var (slot, amount) in Merging.Same(this, data).DesignsAmounts)
        {
            // Slots known to one side only are kept, and for shared ones the larger amount wins: 2
            // and 5 give 5.
            DesignsAmounts[slot] = Math.Max(amount, DesignsAmounts.GetValueOrDefault(slot));
        }
    }
}

public sealed class DesignsRepository(IDataHandler handler, DesignsData data) : DataRepository<DesignsData>(handler, data)
{
    public event Action<GearSlotType>? OnDesignsChanged;

    public int GetDesignsAmount(GearSlotType slotType) => Math.Max(_data.DesignsAmounts.GetValueOrDefault(slotType), 0);

    public void SetDesignsAmount(GearSlotType slotType, int count)
    {
        _data.DesignsAmounts[slotType] = count;
        // The dictionary is changed in place, so saving is asked for explicitly, before listeners
        // hear of it.
        Save();
        OnDesignsChanged?.Invoke(slotType);
    }

    protected override void OnDataFound()
    {
        foreach (var slotType in Enum.GetValues<GearSlotType>()) OnDesignsChanged?.Invoke(slotType);
    }
}

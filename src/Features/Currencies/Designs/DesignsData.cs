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
            DesignsAmounts[slot] = Math.Max(amount, DesignsAmounts.GetValueOrDefault(slot));
        }
    }
}

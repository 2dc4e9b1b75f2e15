using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopData : BaseData
{
    /// <summary>By the device's clock; it also tells one roll from another.</summary>
    [SavedDate(EClock.Device, Days = 1)] public DateTime ResetTime;

    public List<GuildShopSlotStateData> SlotStates = [];

    /// <summary>The later roll holds. Within one roll, whatever either device bought is bought.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (GuildShopData)data;
        if (other.ResetTime > ResetTime) (ResetTime, SlotStates) = (other.ResetTime, other.SlotStates);
        else if (other.ResetTime == ResetTime)
        {
            foreach (var slot in SlotStates)
            {
                var twin = other.SlotStates.Find(each => each.SlotIndex == slot.SlotIndex);
                slot.PurchasedCount = Math.Max(slot.PurchasedCount, twin?.PurchasedCount ?? 0);
            }
        }
    }
}

public sealed class GuildShopSlotStateData
{
    public int SlotIndex;

    /// <summary>The ware's place in the slot's pool.</summary>
    public int RolledPoolItemIndex;

    public int PurchasedCount;
    public string? RolledCardDefinitionId;
    public string? RolledGearDefinitionId;
}

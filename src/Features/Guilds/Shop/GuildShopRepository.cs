/*
 * Reads and writes the shop's saved state: when the wares change next, and what each slot rolled
 * and sold. Both changing methods save at once, but a state altered through a returned reference
 * is stored only by a later save.
 */
namespace Brimvale.Features.Guilds;

public sealed class GuildShopRepository(IDataHandler dataHandler, GuildShopData data) : DataRepository<GuildShopData>(dataHandler, data)
{
    public DateTime GetResetTime() => _data.ResetTime;
    public IReadOnlyList<GuildShopSlotStateData> GetSlotStates() => _data.SlotStates;

    /// <summary>The last one, should a save have two for a slot.</summary>
    public GuildShopSlotStateData? FindSlotState(int slotIndex) => _data.SlotStates.FindLast(slot => slot.SlotIndex == slotIndex);

    public void SetShopState(DateTime resetTime, List<GuildShopSlotStateData> slotStates)
    {
        (_data.ResetTime, _data.SlotStates) = (resetTime, slotStates);
        Save();
    }

    public void IncrementPurchaseCount(int slotIndex)
    {
        // A slot without a saved state is passed over, and nothing is saved.
        if (FindSlotState(slotIndex) is not { } slot) return;
        slot.PurchasedCount++;
        Save();
    }
}

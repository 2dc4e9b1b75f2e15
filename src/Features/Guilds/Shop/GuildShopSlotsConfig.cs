/*
 * Lists the shop's slots, each with an index, a price and the pool it rolls from. The slots come
 * from the definition or from a designer's sheet, and either way end up sorted by index.
 * GuildShopService walks them in that order when it rolls and shows wares, and gets a slot's items
 * through TryGetRewardsForSlot.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopSlotsConfig : Definition
{
    public const string SLOT_INDEX_HEADER = "Slot Index";
    public const string SLOT_PRICE_HEADER = "Slot Price";
    public const string REWARDS_POOL_ID_HEADER = "Rewards Pool ID";

    GuildShopRewardPoolsConfig _rewardPoolsConfig;
    List<GuildShopSlotData> _slots = [];

    public IReadOnlyList<GuildShopSlotData> Slots => _slots;

    public bool TryGetSlotData(int slotIndex, [NotNullWhen(true)] out GuildShopSlotData? slot) =>
        (slot = _slots.Find(each => each.SlotIndex == slotIndex)) != null;

    public bool TryGetRewardsForSlot(int slotIndex, out IReadOnlyList<GuildShopRewardPoolItem> items)
    {
        // Set first because an unknown slot ends the line below before the pools are asked.
        items = [];
        return TryGetSlotData(slotIndex, out var slot) && _rewardPoolsConfig.TryGetPoolItems(slot.RewardPoolId, out items);
    }

    /// <summary>For designers: takes the slots from a sheet.</summary>
    public void ParseSlotsCsv(ParsedCsv parsedCsv)
    {
        // Without rows the present slots stay; otherwise the sheet replaces them all.
        if (parsedCsv.Rows is not { } rows) return;
        _slots = [];
        foreach (var cells in rows)
        {
            // A row with an unreadable number or no pool is skipped. Whether the pool exists is
            // not looked at here but in OnLoaded.
            if (int.TryParse(cells.GetValueOrDefault(SLOT_INDEX_HEADER), out var index)
                && int.TryParse(cells.GetValueOrDefault(SLOT_PRICE_HEADER), out var price)
                && cells.GetValueOrDefault(REWARDS_POOL_ID_HEADER)?.Trim() is { Length: > 0 } pool)
                _slots.Add(new GuildShopSlotData(index, price, pool));
        }
        Sort();
    }

    protected override void OnLoaded()
    {
        // Stops the load over a slot with nothing to roll, because EnsureShopState indexes into
        // the slot's pool without checking that it has items.
        if (_slots.Find(slot => !_rewardPoolsConfig.TryGetPoolItems(slot.RewardPoolId, out _)) is { } slot)
            throw new FormatException($"_slots names the pool '{slot.RewardPoolId}', which is missing or empty");
        Sort();
    }

    /// <summary>
    /// OrderBy is stable, so slots with the same index keep their order, and TryGetSlotData finds
    /// the first of them.
    /// </summary>
    void Sort() => _slots = [.. _slots.OrderBy(each => each.SlotIndex)];
}

public sealed class GuildShopSlotData
{
    int _slotIndex;

    /// <summary>In guild tokens; below 1 the ware is free.</summary>
    int _slotPrice;

    string _rewardPoolId = "";

    public GuildShopSlotData() { }

    public GuildShopSlotData(int slotIndex, int slotPrice, string rewardPoolId) =>
        (_slotIndex, _slotPrice, _rewardPoolId) = (slotIndex, slotPrice, rewardPoolId);

    public int SlotIndex => _slotIndex;
    public int SlotPrice => _slotPrice;
    public string RewardPoolId => _rewardPoolId;
}

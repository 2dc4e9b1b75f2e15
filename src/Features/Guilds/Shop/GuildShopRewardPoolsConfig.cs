/*
 * Holds the pools of wares that shop slots roll from, and fills them from a designer's sheet.
 * ParsePoolsCsv groups the rows by pool ID and replaces the whole list, and TryGetPoolItems looks
 * a pool up for GuildShopSlotsConfig. The order of the items within a pool matters, since a saved
 * roll is an index into it.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The wares of which a slot rolls one. Saves know them by their place, so new ones go to the end.</summary>
public sealed class GuildShopRewardPoolsConfig : Definition
{
    public const string POOL_ID_HEADER = "Pool ID";
    public const string REWARD_TYPE_HEADER = "Reward Type";
    public const string QUANTITY_HEADER = "Quantity";
    public const string PURCHASE_LIMIT_HEADER = "Purchase Limit";

    List<GuildShopRewardPool> _pools = [];

    public IReadOnlyList<GuildShopRewardPool> Pools => _pools;

    /// <summary>
    /// False both for an unknown pool and for one without items; the list is then empty, not null,
    /// so a caller may read it either way.
    /// </summary>
    public bool TryGetPoolItems(string poolId, out IReadOnlyList<GuildShopRewardPoolItem> items)
    {
        items = _pools.Find(pool => pool.PoolId == poolId)?.Items ?? [];
        return items.Count > 0;
    }

    /// <summary>For designers: takes the pools from a sheet. "5 (20)" is a first-time quantity before the usual one.</summary>
    public void ParsePoolsCsv(ParsedCsv parsedCsv, ILog log)
    {
        // Without rows the present pools stay as they are.
        if (parsedCsv.Rows is not { } rows) return;
        Dictionary<string, List<GuildShopRewardPoolItem>> pools = [];
        foreach (var cells in rows)
        {
            // A row that lacks a pool ID or a reward type, or whose quantity or limit is no whole
            // number, is skipped without a word. Only a filled-in type that can't be read is
            // logged, further down.
            if (cells.GetValueOrDefault(POOL_ID_HEADER)?.Trim() is not { Length: > 0 } poolId
                || cells.GetValueOrDefault(REWARD_TYPE_HEADER)?.Trim() is not { Length: > 0 } type
                || !TryParseQuantityWithFtue(cells.GetValueOrDefault(QUANTITY_HEADER, ""), out var quantity, out var ftueQuantity)
                || !int.TryParse(cells.GetValueOrDefault(PURCHASE_LIMIT_HEADER), out var limit)) continue;

            if (GuildSheets.TryRead(cells, REWARD_TYPE_HEADER, out EGuildShopRewardType rewardType))
            {
                // The pool is made with its first readable item, so a pool from a sheet is never
                // empty. Its items keep the order of the rows, even where rows of other pools
                // stand between them.
                if (!pools.TryGetValue(poolId, out var items)) pools[poolId] = items = [];
                items.Add(new(rewardType, quantity, ftueQuantity, limit));
            }
            else log.Warning($"[GuildShopRewardPoolsConfig] Failed to parse Reward Type '{type}' in pool '{poolId}'.");
        }
        _pools = [.. pools.Select(pool => new GuildShopRewardPool(pool.Key, pool.Value))];
    }

    static bool TryParseQuantityWithFtue(string cell, out int quantity, out int ftueQuantity)
    {
        // A cell without a bracket is the usual quantity alone: "20" gives 20, and 0 for the
        // first-time one.
        ftueQuantity = 0;
        var open = cell.IndexOf('(');
        if (open < 0) return int.TryParse(cell, out quantity);
        // The checks below may stop before this is parsed, and an out parameter needs a value on
        // every way out.
        quantity = 0;
        var close = cell.IndexOf(')', open);
        // In "5 (20)" the bracket opens at 2, so "5 " becomes the first-time 5, as int.TryParse
        // allows the trailing space, and "20" the usual quantity. "(20)" and "5 (20" both fail,
        // and the caller skips the row.
        return close > 0 && int.TryParse(cell[..open], out ftueQuantity) && int.TryParse(cell[(open + 1)..close], out quantity);
    }
}

public sealed class GuildShopRewardPool
{
    string _poolId = "";
    List<GuildShopRewardPoolItem> _items = [];

    public GuildShopRewardPool() { }
    public GuildShopRewardPool(string poolId, List<GuildShopRewardPoolItem> items) => (_poolId, _items) = (poolId, items);

    public string PoolId => _poolId;
    public IReadOnlyList<GuildShopRewardPoolItem> Items => _items;
}

public sealed class GuildShopRewardPoolItem
{
    EGuildShopRewardType _rewardType;
    int _quantity;

    /// <summary>Until the threshold chapter; 0 for the same.</summary>
    int _ftueQuantity;

    /// <summary>
    /// Purchases per roll of the slot. With a limit of 0 the slot reads as sold out from the start.
    /// </summary>
    int _purchaseLimit = 1;

    public GuildShopRewardPoolItem() { }

    public GuildShopRewardPoolItem(EGuildShopRewardType rewardType, int quantity, int ftueQuantity, int purchaseLimit) =>
        (_rewardType, _quantity, _ftueQuantity, _purchaseLimit) = (rewardType, quantity, ftueQuantity, purchaseLimit);

    public EGuildShopRewardType RewardType => _rewardType;
    public int Quantity => _quantity;
    public int FtueQuantity => _ftueQuantity;
    public int PurchaseLimit => _purchaseLimit;
}

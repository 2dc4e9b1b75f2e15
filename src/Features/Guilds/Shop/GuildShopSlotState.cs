/*
 * Joins a slot's config, its rolled item and its saved state into what the interface and the
 * purchase read. GuildShopService.Rebuild makes new ones after each change instead of updating
 * them.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Guilds;

sealed class GuildShopSlotState(GuildShopSlotData slot, GuildShopRewardPoolItem item, int quantity, GuildShopSlotStateData saved,
    string? cardId, bool isAvailable) : IGuildShopSlotState
{
    /// <summary>
    /// A copy, because IncrementPurchaseCount changes the saved object, while HandOver still needs
    /// the count from before the purchase.
    /// </summary>
    readonly int _purchasedCount = saved.PurchasedCount;

    public int SlotIndex => slot.SlotIndex;
    public int PriceInGuildTokens => slot.SlotPrice;
    public EGuildShopRewardType RewardType => item.RewardType;
    public int RewardQuantity => quantity;
    public int PurchaseLimit => item.PurchaseLimit;
    /// <summary>
    /// An unavailable ware reports its full limit: with a limit of 3 and 1 bought it says 3, which
    /// makes IsSoldOut true.
    /// </summary>
    public int PurchasedCount => isAvailable ? _purchasedCount : PurchaseLimit;
    public bool IsSoldOut => PurchasedCount >= PurchaseLimit;
    public bool IsRewardAvailable => isAvailable;
    public string? RolledCardDefinitionId => cardId;
    public string? RolledGearDefinitionId { get; } = saved.RolledGearDefinitionId;
}

/// <summary>A ware that is shards of a certain card.</summary>
sealed record GuildShopCardRewardInfo(string CardId, string RarityId, int Amount) : ISpecificRarityRandomCardUpgradeRewardInfo
{
    public ERewardType GetRewardType() => ERewardType.SpecificRarityRandomCardUpgradeShard;
    public System.Numerics.BigInteger GetAmount() => Amount;
    public bool TryStackWith(IAmountRewardInfo? other) => false;
    public string GetRarityDefinitionId() => RarityId;
    public string GetCardDefinitionId() => CardId;
}

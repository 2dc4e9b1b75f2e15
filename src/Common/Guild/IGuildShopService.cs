using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Guild;

/// <summary>What a ware of the guild shop is. Saves and data know these numbers: add new ones at the end.</summary>
public enum EGuildShopRewardType
{
    HeroTokens = 0,
    Coins = 1,
    Designs = 2,
    SpiritStones = 3,
    HeroUpgradeCards = 4,
    PetEggs = 5,
    PetFood = 6,
    RareJokerFTUE = 7,
    EpicJokerFTUE = 8,
    Diamonds = 9,
    HeroJokerFTUE = 10,
    CommonGear = 11,
    UncommonGear = 12,
    RareGear = 13,
    UltimateHeroCards = 17,
    RareRandomCards = 19,
    EpicRandomCards = 20,
    SkeletonKeys = 22,
}

/// <summary>One ware as it stands now. Read it anew whenever the shop changes.</summary>
public interface IGuildShopSlotState
{
    int SlotIndex { get; }

    /// <summary>Below 1 it is free.</summary>
    int PriceInGuildTokens { get; }

    EGuildShopRewardType RewardType { get; }
    int RewardQuantity { get; }
    int PurchaseLimit { get; }

    /// <summary>The limit for a ware that the player can't be given.</summary>
    int PurchasedCount { get; }

    bool IsSoldOut { get; }
    bool IsRewardAvailable { get; }
    string? RolledCardDefinitionId { get; }
    string? RolledGearDefinitionId { get; }
}

/// <summary>The day's wares for guild tokens.</summary>
public interface IGuildShopService
{
    event Action? OnShopStateChanged;

    /// <summary>A developer's choice of the card in every slot that sells one; it counts from the next <see cref="RefreshNow"/>.</summary>
    string CheatCardOverrideId { get; set; }

    /// <summary>By the device's clock; the smallest date until the save is loaded.</summary>
    DateTime GetResetTime();

    IReadOnlyList<IGuildShopSlotState> GetSlots();
    IKestrovaGuildOfferServiceItem? GetActiveGuildOffer();
    bool HasFreeItemAvailable();
    bool TryGetSlot(int slotIndex, [NotNullWhen(true)] out IGuildShopSlotState? slot);
    bool TryGetSlotRewardPreview(IGuildShopSlotState slot, [NotNullWhen(true)] out IRewardInfo? preview);

    /// <summary>Pays, grants and counts in one step, and then calls back once, with what was granted.</summary>
    void TryPurchaseSlot(int slotIndex, Action<PurchaseResult, List<IRewardInfo>>? callback);

    void RefreshNow();
}

public interface IGuildShopAnalyticsService
{
    void TrackShopShow();
    void TrackShopPurchase(string itemId, string itemName, int itemPriceGuildCoins, bool isPurchaseLimitReached);
}

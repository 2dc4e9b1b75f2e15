using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.GiftCards;

public enum EGiftCardType { None = -1, DailyFree = 0, DiamondsMonthly = 2, Monthly = 3 }

/// <summary>Passes that pay out day by day, by the device's date.</summary>
public interface IGiftCardsService : IRepositoryContainer
{
    /// <summary>A save was loaded. The items stay the same, and answer from the new one.</summary>
    event Action? OnGiftCardsListChanged;

    event Action<IGiftCardServiceItem>? OnCardBecameClaimable;
    event Action<IGiftCardServiceItem>? OnCardBecameActive;
    event Action<IGiftCardServiceItem>? OnCardBecameInactive;

    IReadOnlyList<IGiftCardServiceItem> AllGiftCards { get; }

    IGiftCardServiceItem? GetGiftCardItem(string cardDefinitionId);
    IReadOnlyList<IGiftCardServiceItem> GetActiveGiftCardItems();

    /// <summary>The passive bonuses of the active cards.</summary>
    IMetaStatsProvider GetMetaStatsProvider();

    /// <summary>Gives back the card that is sold as this product, if there is one.</summary>
    void TryRestoreGiftCardForProductId(string productIdBody);
}

public interface IGiftCardServiceItem
{
    event Action<IGiftCardServiceItem>? OnDataChanged;
    event Action<IGiftCardServiceItem>? OnClaimStateChanged;
    event Action<IGiftCardServiceItem>? OnDateChangedWhileClaimable;
    event Action<IGiftCardServiceItem>? OnBecameActive;
    event Action<IGiftCardServiceItem>? OnBecameInactive;

    string CardDefinitionId { get; }
    EGiftCardType CardType { get; }
    StringWithTranslation DisplayName { get; }
    IReadOnlyList<StringWithTranslation> CardBenefitsDescriptions { get; }
    StringWithTranslation AccumulatedUnclaimedDaysText { get; }
    StringWithTranslation DurationDescription { get; }
    StringWithTranslation DaysLeftDescription { get; }
    ICostInfo? CostInfo { get; }

    /// <summary>How many times its price the card's rewards are worth.</summary>
    float CardRewardsValue { get; }

    bool IsFree { get; }
    bool IsLifetime { get; }

    /// <summary>Whether days that were missed are kept.</summary>
    bool StackDailyRewards { get; }

    int CardDurationDays { get; }
    bool IsPurchased { get; }
    bool IsActive { get; }
    int RemainingDurationDays { get; }

    /// <summary>A card that has run out keeps those that it still owes.</summary>
    int UnclaimedDays { get; }

    bool CanClaimDailyReward { get; }

    void HandleDateChanged();

    /// <summary>Grants what is due, if anything is.</summary>
    IReadOnlyList<IRewardInfo> ClaimDailyReward();

    /// <param name="tryStackUnclaimedDays">False for one day's worth.</param>
    IReadOnlyList<IReward> GetDailyRewards(bool tryStackUnclaimedDays);

    IReadOnlyList<IReward> GetImmediateRewards();
    IReadOnlyList<MetaStatModifier> GetPassiveStatModifiers();

    /// <param name="shown">The display from which it is bought.</param>
    void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData? shown = null);

    /// <summary>Whether the product is this card's. Only a card that this save has never had is started by it.</summary>
    bool TryRestorePurchase(string productId);

    /// <summary>Starts or renews the card, without the rewards of a purchase.</summary>
    void ActivateFromReward();

    OfferAnalyticsData? GetOfferAnalyticsData();

    /// <summary>Whether the store has still to answer a purchase of it.</summary>
    bool IsPurchaseDeferred();

    string? GetPendingPurchaseId();
}

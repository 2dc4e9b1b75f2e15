/*
 * Keeps one gift card: its purchase, the days it still pays and the daily claim. The days are
 * worked out from the saved record and the clock on each read: DaysToPay is bought minus used,
 * UnclaimedDays is the part already due, and RemainingDurationDays is the rest. Purchases, first
 * restores and a free card's start lead to ActivateFromReward, while ClaimDailyReward uses days
 * up. Both call RefreshState, which compares with the last state and raises events.
 * HandleDateChanged must run for a passing day to be noticed.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.GiftCards;

/// <summary>A card of N days pays N times: on the day of the purchase, and on each of the days that it then has left.</summary>
sealed class GiftCardServiceItem : IGiftCardServiceItem
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.gift_card;

    readonly GiftCardConfig _config;
    readonly GiftCardsRepository _repository;
    readonly IDateTimeService _clock;
    readonly IIAPService _store;
    readonly Container _container;
    readonly RewardPurchaseResultDelegate _purchase;
    readonly IAPCost? _cost;
    bool _wasActive;

    public GiftCardServiceItem(GiftCardConfig config, GiftCardsRepository repository, IDateTimeService clock, IIAPService store,
        IPendingRewardsService pendingRewards, Container container)
    {
        (_config, _repository, _clock, _store, _container) = (config, repository, clock, store, container);
        _purchase = new(_ => new() { Others = CompletePurchase() }, CardDefinitionId, pendingRewards);
        if (config.IAPProductDefinition is { } product) _cost = store.CreateCost(product, _purchase);
    }

    public event Action<IGiftCardServiceItem>? OnDataChanged, OnClaimStateChanged, OnDateChangedWhileClaimable, OnBecameActive,
        OnBecameInactive;

    public string CardDefinitionId => Card.CardDefinitionId;
    public EGiftCardType CardType => Card.CardType;
    public StringWithTranslation DisplayName => Card.DisplayName;
    public IReadOnlyList<StringWithTranslation> CardBenefitsDescriptions => Card.CardBenefitsDescriptions;
    public StringWithTranslation AccumulatedUnclaimedDaysText => Card.AccumulatedUnclaimedDaysText;
    public StringWithTranslation DurationDescription => Card.DurationDescription;
    public StringWithTranslation DaysLeftDescription => Card.DaysLeftDescription;
    public ICostInfo? CostInfo => _cost;
    public float CardRewardsValue => _config.CardRewardsValue;
    public bool IsFree => _config.IsFree;
    public bool IsLifetime => _config.IsLifetime;
    public bool StackDailyRewards => _config.StackDailyRewards;
    public int CardDurationDays => _config.DurationDays;
    public bool IsPurchased => IsActive;
    /// <summary>
    /// A lifetime card has int.MaxValue days left even before it is owned, hence the first test.
    /// </summary>
    public bool IsActive => WasEverOwned && RemainingDurationDays > 0;
    public int RemainingDurationDays => IsLifetime ? int.MaxValue : DaysToPay - UnclaimedDays;
    /// <summary>
    /// The clamp ends pay with the bought days: 10 days away with 2 left to pay gives 2, and a card
    /// never owned gives 0.
    /// </summary>
    public int UnclaimedDays => Math.Clamp(Saved.DaysSinceClaim(_clock.Today), 0, DaysToPay);
    public bool CanClaimDailyReward { get; private set; }

    GiftCardDefinition Card => _config.GiftCardDefinition;
    GiftCardData Saved => _repository.GetCard(CardDefinitionId);
    bool WasEverOwned => Saved.LastClaimTime != default;
    int DaysToPay => !WasEverOwned ? 0 : IsLifetime ? int.MaxValue : Math.Max(0, Saved.DaysBought - Saved.DaysUsed);

    public IReadOnlyList<IReward> GetImmediateRewards() => _config.GetImmediateRewards(_container);
    public OfferAnalyticsData? GetOfferAnalyticsData() => _cost?.CreateOfferData(Placement);
    public bool IsPurchaseDeferred() => _store.IsPurchaseInFlight(GetPendingPurchaseId());
    public string? GetPendingPurchaseId() => _cost == null ? null : _purchase.PurchaseId;

    /// <summary>
    /// Without stacking this is one day's reward, however many days wait.
    /// </summary>
    public IReadOnlyList<IReward> GetDailyRewards(bool tryStackUnclaimedDays) =>
        _config.GetDailyRewards(_container, tryStackUnclaimedDays && StackDailyRewards ? UnclaimedDays : 1);

    public IReadOnlyList<MetaStatModifier> GetPassiveStatModifiers() =>
        [.. _config.PassiveBonuses.SelectMany(bonus => bonus.CreateAttributeStatModifiers(CardDefinitionId))];

    public void HandleDateChanged()
    {
        // A free card can't be bought, so the first date check starts it.
        if (IsFree && !WasEverOwned) ActivateFromReward();
        RefreshState();
        if (CanClaimDailyReward) OnDateChangedWhileClaimable?.Invoke(this);
    }

    public IReadOnlyList<IRewardInfo> ClaimDailyReward()
    {
        if (UnclaimedDays < 1) return [];
        // Taken before the days are used up, as the stack is sized by UnclaimedDays.
        var rewards = GetDailyRewards(tryStackUnclaimedDays: true);
        // All waiting days are used, even if one is paid: without stacking, 3 due days pay once
        // and use up 3. This comes before PayUntil, which moves the date they are counted from.
        Saved.DaysUsed += UnclaimedDays;
        Saved.PayUntil(_clock.Today);
        RefreshState();
        var granted = Grant(rewards, EAnalyticsRewardSourceType.gameplay);
        OnDataChanged?.Invoke(this);
        return granted;
    }

    public void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData? shown = null)
    {
        if (IsFree) throw new InvalidOperationException("Can't purchase free card with id: " + CardDefinitionId);
        if (_cost == null)
        {
            throw new InvalidOperationException(
                $"IAPCost is null for card with id: {CardDefinitionId}. Check IAPProductDefinition in card's definition");
        }

        _purchase.SetCallback(callback, Placement);
        _cost.StartPurchase(shown ?? GetOfferAnalyticsData());
    }

    public bool TryRestorePurchase(string productId)
    {
        if (_config.IAPProductDefinition?.GetProductIdBody() != productId) return false;
        // A card owned before gains nothing from a repeated restore, but its product still counts
        // as matched.
        if (!WasEverOwned) CompletePurchase();
        return true;
    }

    public void ActivateFromReward()
    {
        // A lifetime card already owned has nothing to add.
        if (!IsLifetime || !WasEverOwned)
        {
            // It pays its first day at once, and with it what is still unclaimed.
            Saved.PayUntil(_clock.Today.AddDays(-1 - UnclaimedDays));
            // Added after PayUntil, so that UnclaimedDays above is still capped by the old days. A
            // 30-day card that ran out 50 days ago has 0 due and restarts with 1. With the new
            // days already in, all 30 would be due at once.
            Saved.DaysBought += CardDurationDays;
        }

        RefreshState();
        OnDataChanged?.Invoke(this);
        OnBecameActive?.Invoke(this);
    }

    /// <summary>
    /// The spread runs each Claim once, right here, where a lazy sequence would claim again
    /// whenever it is read.
    /// </summary>
    static List<IRewardInfo> Grant(IReadOnlyList<IReward> rewards, EAnalyticsRewardSourceType source) =>
        [.. rewards.SelectMany(reward => reward.Claim(Placement, source))];

    List<IRewardInfo> CompletePurchase()
    {
        var granted = Grant(GetImmediateRewards(), EAnalyticsRewardSourceType.iap);
        ActivateFromReward();
        return granted;
    }

    void RefreshState()
    {
        var (couldClaim, wasActive) = (CanClaimDailyReward, _wasActive);
        (CanClaimDailyReward, _wasActive) = (UnclaimedDays > 0, IsActive);
        // Both events need a change since the last call. A 30-day card turns inactive on its last
        // paying day, with 1 day due and 0 left, so it can be inactive and still claimable.
        if (wasActive && !IsActive) OnBecameInactive?.Invoke(this);
        if (CanClaimDailyReward != couldClaim) OnClaimStateChanged?.Invoke(this);
    }
}

/*
 * Runs the guild shop: rolls wares into slots, keeps them until the reset time and sells them for
 * guild tokens. Once all saves are loaded, Initialize subscribes to the clock and the offers and
 * calls RefreshNow. That has EnsureShopState bring the saved states in line with the configs, and
 * then Rebuild turn them into the slots the interface reads. A purchase goes through checks,
 * payment and HandOver, which counts it in the save and rebuilds the slots. The repository holds
 * the lasting state; _slotStates is only a view made from it.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopService(GuildShopRepository repository, GuildShopSlotsConfig slotsConfig, GuildShopServiceConfig serviceConfig,
    GuildShopGoods goods, IDataHandler saves, IDateTimeService time, IGuildTokensService tokens, IKestrovaOffersService offers,
    IGuildShopAnalyticsService analytics)
    : IGuildShopService, IInitializable, IDisposable
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.guild_shop;

    /// <summary>
    /// Cleared and refilled by Rebuild, so a list got from GetSlots changes under its holder, while
    /// a slot taken from it stays as it was.
    /// </summary>
    readonly List<IGuildShopSlotState> _slotStates = [];
    bool _isInitialized;

    public event Action? OnShopStateChanged;

    public string CheatCardOverrideId { get; set; } = "";

    bool HasExpired => time.IsOver(repository.GetResetTime(), EClock.Device);

    /// <summary>
    /// Before the save is loaded there is no reset time to tell, and callers get the smallest date.
    /// </summary>
    public DateTime GetResetTime() => repository.IsLoaded() ? repository.GetResetTime() : DateTime.MinValue;
    public IReadOnlyList<IGuildShopSlotState> GetSlots() => _slotStates;
    public IKestrovaGuildOfferServiceItem? GetActiveGuildOffer() => offers.GetKestrovaGuildOffers().FirstOrDefault();
    public bool HasFreeItemAvailable() => _slotStates.Exists(slot => !slot.IsSoldOut && slot.PriceInGuildTokens < 1);

    public bool TryGetSlot(int slotIndex, [NotNullWhen(true)] out IGuildShopSlotState? slot) =>
        (slot = _slotStates.Find(each => each.SlotIndex == slotIndex)) != null;

    public bool TryGetSlotRewardPreview(IGuildShopSlotState slot, [NotNullWhen(true)] out IRewardInfo? preview) =>
        (preview = goods.CreatePreview(slot)) != null;

    // A roll asks the heroes, the cards and the chapters, so it waits for all saves.
    public void Initialize() => saves.WhenAllDataLoaded(() =>
    {
        // Must be set before RefreshNow is handed over, because that returns at once while the
        // flag is false.
        _isInitialized = true;
        time.OnSecondTick += Tick;
        offers.OnOffersChanged += RaiseChanged;
        repository.WhenLoaded(RefreshNow);
    });

    public void Dispose()
    {
        time.OnSecondTick -= Tick;
        offers.OnOffersChanged -= RaiseChanged;
    }

    public void RefreshNow()
    {
        if (!_isInitialized) return;
        // Rebuild reads the states that EnsureShopState writes, so the order matters.
        EnsureShopState();
        Rebuild();
    }

    /// <summary>
    /// The first check that fails answers through the callback, with an empty list of rewards. The
    /// reward is made and checked before any tokens are spent, so nobody pays for one that can't be
    /// given. A price below 1 skips the payment.
    /// </summary>
    public void TryPurchaseSlot(int slotIndex, Action<PurchaseResult, List<IRewardInfo>>? callback)
    {
        if (!_isInitialized) Refuse("Guild shop is not initialized.");
        else if (!TryGetSlot(slotIndex, out var slot)) Refuse("Slot not found.");
        else if (slot.IsSoldOut) Refuse("Slot is sold out.");
        else if (CreateReward(slot) is not { } reward || !reward.IsAvailable()) Refuse("Reward is not available.");
        else if (slot.PriceInGuildTokens < 1) HandOver(slot, reward, new PurchaseResult(EPurchaseResult.Success, "Purchased!"));
        else tokens.CreateCost(slot.PriceInGuildTokens).TryPurchase(result =>
        {
            // A failed payment passes on its own result, and nothing is claimed or counted.
            if (result.HasSucceeded) HandOver(slot, reward, result);
            else callback?.Invoke(result, []);
        }, Placement);

        void Refuse(string message) => callback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, message), []);

        void HandOver(IGuildShopSlotState sold, IReward reward, PurchaseResult result)
        {
            // Claimed and counted before Rebuild, so that listeners and the callback find the slot
            // with its new count.
            var granted = reward.Claim(Placement, EAnalyticsRewardSourceType.gameplay);
            repository.IncrementPurchaseCount(sold.SlotIndex);
            Rebuild();
            var name = sold.RewardType.ToString();
            // The sold slot copied its count when it was built, so it still has the one from
            // before this purchase. With a limit of 3 and a count of 2, 2 + 1 >= 3 reports that
            // the slot is now sold out.
            analytics.TrackShopPurchase(name, name, sold.PriceInGuildTokens, sold.PurchasedCount + 1 >= sold.PurchaseLimit);
            callback?.Invoke(result, granted);
        }
    }

    /// <summary>
    /// Uses the slot's card and not the saved one, so a card set by CheatCardOverrideId is also the
    /// one handed over.
    /// </summary>
    IReward? CreateReward(IGuildShopSlotState slot) =>
        goods.CreateRewardObject(slot.RewardType, slot.RewardQuantity, slot.RolledCardDefinitionId, slot.RolledGearDefinitionId);

    void Tick()
    {
        // Between resets a tick costs only this comparison; the slots are not rebuilt.
        if (HasExpired) RefreshNow();
    }

    /// <summary>
    /// Also raised when the offers change, since GetActiveGuildOffer reads them afresh at each
    /// call.
    /// </summary>
    void RaiseChanged() => OnShopStateChanged?.Invoke();

    IReadOnlyList<GuildShopRewardPoolItem> PoolOf(GuildShopSlotData slot) =>
        slotsConfig.TryGetRewardsForSlot(slot.SlotIndex, out var items) ? items : [];

    /// <summary>
    /// New wares when it is time. Until then only what an update of the game, or a card's last level, has made impossible is rolled anew.
    /// </summary>
    void EnsureShopState()
    {
        // Read once, so that all slots and the choice of the reset time below follow the same
        // answer.
        var isNewRoll = HasExpired;
        // Reward types of the slots already passed, kept ones included. A slot rolled anew is thus
        // told only of those before it in the config's order.
        HashSet<EGuildShopRewardType> used = [];
        List<GuildShopSlotStateData> states = [];
        // The |= in the loop doesn't short-circuit, so TryFillAgain still runs for each kept slot
        // after an earlier change.
        var hasChanged = isNewRoll;
        foreach (var slot in slotsConfig.Slots)
        {
            var pool = PoolOf(slot);
            var state = isNewRoll ? null : repository.FindSlotState(slot.SlotIndex);
            // True on a reset, for a slot new to the config, and for an index its pool no longer
            // has: with 4 items left, a saved 4 is rolled anew and a saved 3 is kept.
            if (state == null || state.RolledPoolItemIndex < 0 || state.RolledPoolItemIndex >= pool.Count)
            {
                state = goods.Roll(slot.SlotIndex, pool, used);
                hasChanged = true;
            }
            else hasChanged |= TryFillAgain(state, pool[state.RolledPoolItemIndex]);
            // Needs a pool with items, which GuildShopSlotsConfig.OnLoaded demands of each slot.
            used.Add(pool[state.RolledPoolItemIndex].RewardType);
            states.Add(state);
        }

        var hours = serviceConfig.ResetIntervalHours < 1 ? 24 : serviceConfig.ResetIntervalHours;
        // The counts differ when the config has lost a slot: 6 saved against 5 built drops the
        // stale one. A partial change keeps the old reset time, so it doesn't put off the next
        // roll.
        if (hasChanged || states.Count != repository.GetSlotStates().Count)
            repository.SetShopState(isNewRoll ? time.Now.AddHours(hours) : repository.GetResetTime(), states);
    }

    // With no other card to sell, the slot keeps its own and reads as sold out.
    bool TryFillAgain(GuildShopSlotStateData state, GuildShopRewardPoolItem item)
    {
        if (!goods.NeedsFilling(state, item)) return false;
        // TryFill works on the saved state itself. Putting the card back keeps a false result true
        // to its meaning, that there is nothing new to save.
        var card = state.RolledCardDefinitionId;
        if (goods.TryFill(state, item)) return true;
        state.RolledCardDefinitionId = card;
        return false;
    }

    void Rebuild()
    {
        _slotStates.Clear();
        foreach (var slot in slotsConfig.Slots)
        {
            // Slots without a saved state, or whose index lies outside the pool, are left out
            // instead of failing.
            if (repository.FindSlotState(slot.SlotIndex) is not { } saved) continue;
            if (PoolOf(slot).ElementAtOrDefault(saved.RolledPoolItemIndex) is not { } item) continue;
            var quantity = goods.GetEffectiveQuantity(item);
            var isCard = GuildShopGoods.IsCard(item.RewardType);
            // The override touches only this view; the save keeps the card that was rolled.
            var cardId = isCard && CheatCardOverrideId != "" ? CheatCardOverrideId : saved.RolledCardDefinitionId;
            // Cards are judged by whether they can still be looted. Other wares are built on
            // trial, and one that can't be made counts as unavailable, as null doesn't match the
            // pattern.
            var isAvailable = isCard
                ? goods.IsCardStillLootable(cardId)
                : goods.CreateRewardObject(item.RewardType, quantity, null, saved.RolledGearDefinitionId) is { CanBeSold: true };
            _slotStates.Add(new GuildShopSlotState(slot, item, quantity, saved, cardId, isAvailable));
        }
        RaiseChanged();
    }
}

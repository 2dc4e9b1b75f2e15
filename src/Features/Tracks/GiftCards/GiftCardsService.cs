/*
 * Builds one item for each configured card and turns the items' events into service-wide ones,
 * saving the repository whenever a card's data changes. A change of date and the load of the saved
 * data both go through HandleDateChanged, which passes the new day on to the cards. Active cards
 * also supply passive stat modifiers, so a card that becomes active or inactive raises
 * OnStatsChanged as well.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.GiftCards;

public sealed class GiftCardsService : IGiftCardsService, IMetaStatsProvider, IDisposable
{
    readonly GiftCardsRepository _repository;
    readonly IDateTimeService _clock;
    readonly List<GiftCardServiceItem> _cards;

    public GiftCardsService(GiftCardsRepository repository, GiftCardsConfig config, IDateTimeService clock, IIAPService store,
        IPendingRewardsService pendingRewards, Container container)
    {
        (_repository, _clock) = (repository, clock);
        _cards =
            [.. config.GiftCardConfigs.Select(card => new GiftCardServiceItem(card, repository, clock, store, pendingRewards, container))];
        foreach (var card in _cards)
        {
            card.OnDataChanged += _ => repository.Save();
            // Passed on only if the card can be claimed once its state has changed, so a claim
            // that leaves nothing to take raises nothing here.
            card.OnClaimStateChanged += _ => (card.CanClaimDailyReward ? OnCardBecameClaimable : null)?.Invoke(card);
            card.OnBecameActive += _ => Announce(OnCardBecameActive, card);
            card.OnBecameInactive += _ => Announce(OnCardBecameInactive, card);
        }

        clock.OnDateChanged += HandleDateChanged;
        // The cards take in the day first, so that listeners to the list's event read cards that
        // are up to date.
        repository.WhenLoaded(() =>
        {
            HandleDateChanged();
            OnGiftCardsListChanged?.Invoke();
        });
    }

    public event Action? OnGiftCardsListChanged, OnStatsChanged;
    public event Action<IGiftCardServiceItem>? OnCardBecameClaimable, OnCardBecameActive, OnCardBecameInactive;

    public IReadOnlyList<IGiftCardServiceItem> AllGiftCards => _cards;

    public bool IsLoaded() => _repository.IsLoaded();
    public IGiftCardServiceItem? GetGiftCardItem(string cardDefinitionId) => _cards.Find(card => card.CardDefinitionId == cardDefinitionId);
    public IReadOnlyList<IGiftCardServiceItem> GetActiveGiftCardItems() => _cards.FindAll(card => card.IsActive);
    /// <summary>
    /// Exists stops at the first card that returns true, so the cards after it are not asked about
    /// the product.
    /// </summary>
    public void TryRestoreGiftCardForProductId(string productIdBody) => _cards.Exists(card => card.TryRestorePurchase(productIdBody));
    public IMetaStatsProvider GetMetaStatsProvider() => this;

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() =>
        GetActiveGiftCardItems().SelectMany(card => card.GetPassiveStatModifiers());

    public void Dispose()
    {
        _clock.OnDateChanged -= HandleDateChanged;
        foreach (var card in _cards) (card.CostInfo as IDisposable)?.Dispose();
    }

    void HandleDateChanged()
    {
        // The date may change before the save is there. The cards are then left alone, and the
        // callback given to WhenLoaded makes up for it.
        if (IsLoaded()) _cards.ForEach(card => card.HandleDateChanged());
    }

    void Announce(Action<IGiftCardServiceItem>? change, IGiftCardServiceItem card)
    {
        change?.Invoke(card);
        OnStatsChanged?.Invoke();
    }
}

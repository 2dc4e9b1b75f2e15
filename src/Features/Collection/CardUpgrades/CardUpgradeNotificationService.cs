/*
 * Tells listeners when the upgrades on offer may have changed, and answers whether there is one
 * now. Changes to cards, coins, hero or chapter only raise a flag; the next frame tick lowers it
 * and fires one event, however many changes came in between. The two queries ask the services
 * afresh on each call and do not depend on the flag.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradeNotificationService(ICardUpgradeService cards, ICardsUnlockService unlocks, IHeroDecksService decks,
    IMainChapterService chapters, ITutorialService tutorial, ICoinsService coins, IDateTimeService dateTime)
    : ICardUpgradeNotificationsService, IInitializable, IDisposable
{
    /// <summary>
    /// The items subscribed to at present, kept so that the next pass can unsubscribe from exactly
    /// these.
    /// </summary>
    List<ICardUpgradeServiceItem> _unlockedServiceItems = [];
    bool _needRefresh;

    public event Action? OnUpgradeAvailabilityChanged;

    /// <summary>
    /// Gates both queries: if the tutorial names chapter 5, a player who has completed only 4 gets
    /// no notification.
    /// </summary>
    bool IsAvailable => cards.IsInitialized && chapters.GetTopCompletedChapter() >= tutorial.GetChapterNumberForCardUpgrade();

    public void Initialize()
    {
        cards.OnItemsListUpdated += WatchUnlockedCards;
        unlocks.OnCardUnlocked += OnCardUnlocked;
        chapters.OnEquippedHeroChanged += MarkChanged;
        chapters.OnTopCompletedChapterChanged += MarkChanged;
        coins.OnAmountChanged += MarkChanged;
        dateTime.OnFrameTick += Announce;
        // Picks up the cards already unlocked, and raises the flag so that the first tick
        // announces.
        WatchUnlockedCards();
    }

    public void Dispose()
    {
        cards.OnItemsListUpdated -= WatchUnlockedCards;
        unlocks.OnCardUnlocked -= OnCardUnlocked;
        chapters.OnEquippedHeroChanged -= MarkChanged;
        chapters.OnTopCompletedChapterChanged -= MarkChanged;
        coins.OnAmountChanged -= MarkChanged;
        dateTime.OnFrameTick -= Announce;
    }

    public bool HasCanUpgradeNotification() => IsAvailable && cards.HasAnyCardToUpgrade();

    public bool HasCanUpgradeCurrentHeroCardsNotification() => IsAvailable && chapters.GetEquippedHeroDefinition() is { } hero
        && decks.GetSkillCardsForHeroDefinition(hero.GetDefinitionId(), CardStatus.Equipped)
            .Exists(card => cards.GetServiceItem(card.GetDefinitionId())?.CanLevelUp(useCoin: true) == true);

    void OnCardUnlocked(ICardsUnlockServiceItem card) => WatchUnlockedCards();

    void WatchUnlockedCards()
    {
        // The old handlers go first, or a card in both lists would be subscribed twice.
        foreach (var item in _unlockedServiceItems) item.OnChanged -= MarkChanged;
        _unlockedServiceItems = cards.GetUnlockedItems();
        foreach (var item in _unlockedServiceItems) item.OnChanged += MarkChanged;
        MarkChanged();
    }

    void MarkChanged() => _needRefresh = true;

    void Announce()
    {
        if (!_needRefresh) return;
        // Lowered before the event, so that a change made by a listener is announced on the next
        // tick instead of being lost.
        _needRefresh = false;
        OnUpgradeAvailabilityChanged?.Invoke();
    }
}

/*
 * Keeps the shelf of bundles and renews it daily. Initialize only subscribes to the second tick;
 * Tick waits until the saved data and the cards are ready, fills the shelf once and then resets it
 * whenever the saved time is over. Until then GetCardUpgradePacks gives an empty list.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackStoreService(CardUpgradePackStoreRepository repository, ICardUpgradePackService packs,
    ICardUpgradeService cards, IDateTimeService dateTime) : ICardUpgradePackStoreService, IInitializable, IDisposable
{
    readonly List<ICardUpgradePackStoreServiceItem> _packsInStore = [];
    bool _isInitialized;

    public event Action? OnCardUpgradePacksChanged;

    public void Initialize() => dateTime.OnSecondTick += Tick;
    public void Dispose() => dateTime.OnSecondTick -= Tick;

    public IReadOnlyList<ICardUpgradePackStoreServiceItem> GetCardUpgradePacks() => _packsInStore;
    public DateTime GetResetTime() => repository.GetResetTime();

    void Tick()
    {
        if (!repository.IsLoaded() || !cards.IsInitialized) return;
        if (!_isInitialized) CreateServiceItems();
        if (dateTime.IsOver(GetResetTime(), EClock.Device)) ResetItemsPurchased();
    }

    void CreateServiceItems()
    {
        _isInitialized = true;
        var available = packs.GetAvailableCardUpgradePacks();
        // The three calls set the shelf order: the daily free bundle, a paid one, then the free
        // one earned by other purchases, which starts locked.
        Stock(pack => pack.IsFree() && pack.OtherPacksPurchasesNeeded() == 0, canBePurchased: true);
        Stock(pack => !pack.IsFree(), canBePurchased: true);
        Stock(pack => pack.IsFree() && pack.OtherPacksPurchasesNeeded() > 0, canBePurchased: false);
        OnCardUpgradePacksChanged?.Invoke();

        void Stock(Func<ICardUpgradePackDefinition, bool> fits, bool canBePurchased)
        {
            // Takes the first bundle that fits; with none, the place is left out.
            if (available.Find(pack => fits(pack.GetCardUpgradePackDefinition())) is not { } found) return;
            // Makes the saved entry with its starting flag, unless one exists already.
            repository.GetOrCreateItem(found.GetCardUpgradePackDefinition().GetDefinitionId(), canBePurchased);
            _packsInStore.Add(new CardUpgradePackStoreServiceItem(found, repository));
        }
    }

    void ResetItemsPurchased()
    {
        foreach (var item in _packsInStore) item.ResetPurchase();
        // Moves the reset to the coming midnight, so the following ticks do not reset again: at
        // 14:30 on the 5th it becomes 00:00 on the 6th.
        repository.SetResetTime(dateTime.Now.Date.AddDays(1));
        OnCardUpgradePacksChanged?.Invoke();
    }
}

/*
 * Covers how a hero is unlocked: the unlock cards, the purchase with diamonds and the period in
 * which only dollars buy the hero. Unlock writes the record and tells HeroesService, while a
 * diamond purchase is left to a HeroDiamondsPurchase made for the call. CheckDollarsOnly runs on
 * the clock's second tick and raises an event when the dollars-only answer changes.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.Heroes;

public sealed partial class HeroServiceItem
{
    bool _wasUnlocked;
    bool _canOnlyBePurchasedInDollars;

    public event Action? OnCanOnlyBePurchasedInDollarsChanged;

    public bool IsUnlocked() => _record.IsUnlocked();

    public void Unlock()
    {
        // Set before listeners are told, so that a reload in between doesn't announce the hero a
        // second time.
        _wasUnlocked = true;
        _record.Unlock();
        _log.Info($"Hero unlocked in hero service item: {GetDefinitionId()}");
        _heroes.NotifyHeroUnlocked(this);
    }

    public DateTime GetPurchaseInDollarsExpirationDate() => _definition.GetPurchaseInDollarsExpirationDate();

    /// <summary>
    /// A date equal to now counts as expired.
    /// </summary>
    public bool CanOnlyBePurchasedWithDollars() =>
        _definition.HasPurchaseInDollarsExpirationDate() && GetPurchaseInDollarsExpirationDate() > _time.Now;

    /// <summary>
    /// The cast drops the fraction, so 7.5 becomes 7 cards.
    /// </summary>
    public int GetTotalUnlockCardsRequiredToUnlock() => (int)(_economy.GetHeroUnlockCardsPerDiamond() * _definition.GetDiamondsValue());
    public int GetHeroUnlockCardsAmount() => _record.GetHeroUnlockCardsAmount();
    public void AddHeroUnlockCardsAmount(int givenAmount) => SetHeroUnlockCardsAmount(GetHeroUnlockCardsAmount() + givenAmount);

    public void SetHeroUnlockCardsAmount(int amount)
    {
        _record.SetHeroUnlockCardsAmount(amount);
        OnCardsAmountChanged?.Invoke();
    }

    public ICostInfo GetHeroDiamondsCostInfo() => _instantiator.Create<HeroDiamondsPurchase>(this).CreateCost();

    public void TryPurchaseHeroForDiamonds(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType) =>
        _instantiator.Create<HeroDiamondsPurchase>(this).TryPurchase(callback, placementType);

    void CheckDollarsOnly()
    {
        if (CanOnlyBePurchasedWithDollars() == _canOnlyBePurchasedInDollars) return;
        _canOnlyBePurchasedInDollars = !_canOnlyBePurchasedInDollars;
        OnCanOnlyBePurchasedInDollarsChanged?.Invoke();
    }
}

using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Definitions;

namespace Brimvale.Common.Heroes;

/// <summary>One hero of the player's roster.</summary>
public interface IHeroServiceItem : IDefinitionIdProvider
{
    event Action? OnHeroLevelChanged;
    event Action? OnHeroPerkChanged;
    event Action? OnCardsAmountChanged;
    event Action? OnCanOnlyBePurchasedInDollarsChanged;

    IHeroDefinition GetDefinition();

    bool IsUnlocked();
    void Unlock();
    bool CanOnlyBePurchasedWithDollars();
    DateTime GetPurchaseInDollarsExpirationDate();
    ICostInfo GetHeroDiamondsCostInfo();
    void TryPurchaseHeroForDiamonds(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType);
    int GetTotalUnlockCardsRequiredToUnlock();
    int GetHeroUnlockCardsAmount();
    void AddHeroUnlockCardsAmount(int givenAmount);
    void SetHeroUnlockCardsAmount(int amount);

    int GetLevel();
    void SetLevel(int level);
    bool IsMaxLevel();
    int GetMaxLevel();

    /// <summary>The player holds the tokens and cards of the next level, whether or not there is one.</summary>
    bool CanAffordToLevelUp();

    void TryPurchaseLevelUp(Action<PurchaseResult>? callback, EAnalyticsPlacementType placementType);
    ICostInfo GetHeroCardsCostInfoForCurrentLevel();
    ICostInfo GetHeroTokensCostInfoForCurrentLevel();
    int GetHeroCardsRequiredForCurrentLevel();

    /// <summary>The cards that all remaining levels cost together.</summary>
    int GetMaxHeroCardsHeroCanHave();

    int GetHeroCardsAmount();

    /// <summary>The cards that he can still take before he has enough for his last level.</summary>
    int GetCardRoom() => Math.Max(0, GetMaxHeroCardsHeroCanHave() - GetHeroCardsAmount());
    void AddHeroCards(int amount);
    void SubtractHeroCards(int amount);
    void SetHeroCards(int amount);

    /// <summary>Talents, skills, permanent cards, bonuses and ultimate cards, in this order.</summary>
    IReadOnlyList<IHeroPerkServiceItem> GetPerks();

    IReadOnlyList<IHeroTreePerkServiceItem> GetTreePerks();

    /// <summary>A new provider at every call, like the next two; it follows the hero until it is disposed.</summary>
    IMetaStatsProvider GetHeroMetaStatsProvider();

    IMetaStatsProvider GetHeroNextLevelMetaStatsProvider();
    IMetaStatsProvider GetHeroDemoMetaStatsProvider();
}

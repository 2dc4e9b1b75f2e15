using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Heroes;

public enum TreePerkStatus { Locked, Available, Acquired }

/// <summary>One node of one hero's talent tree.</summary>
public interface IHeroTreePerkServiceItem
{
    IHeroServiceItem HeroServiceItem { get; }
    IHeroTreePerkDefinition Definition { get; }
    TreePerkStatus Status { get; }

    /// <summary>None for a free node.</summary>
    ICostInfo? HeroTokensCostInfo { get; }

    int GetHeroTokenPrice();
    int GetRequiredLevel();
    bool CanBePurchased();
    void TryPurchase(Action<RewardPurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType);
    void AcquirePerk();
    void ForgetPerk();

    /// <summary>Brings a card's node and the deck builder to agree: what either has unlocked, both have.</summary>
    void ValidateInitialStatus();
}

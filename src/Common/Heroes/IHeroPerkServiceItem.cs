using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Common.Heroes;

/// <summary>One perk of one hero.</summary>
public interface IHeroPerkServiceItem
{
    IHeroServiceItem GetHeroServiceItem();
    IHeroPerkDefinition GetPerkDefinition();
    ICostInfo GetHeroTokensCostInfo();
    int GetRequiredLevel();
    bool IsLocked();
    bool CanBePurchased();
    void TryPurchase(Action<RewardPurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType);

    bool IsAcquired();

    /// <summary>Gives it whatever the level and price, and equips it if none of its kind is.</summary>
    void AcquirePerk();

    void ForgetPerk();

    bool IsEquipped();

    /// <summary>A talent, skill or permanent card takes the place of the equipped one of its kind.</summary>
    void EquipPerk();

    void UnequipPerk();
}

/*
 * Sells the two paid tracks through three products: the first track, both at once, and the step
 * from the first to the second. GetCostForTier picks the product by what the player owns, and
 * TryPurchaseTier starts it. Each product's delegate carries the unlocking, which ends in
 * UnlockTierInternal and one event.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.SeasonPass;

public sealed partial class SeasonPassService
{
    /// <summary>
    /// The ids also go out as the analytics names of the offers.
    /// </summary>
    const string Tier1PurchaseId = "Season_Pass_Tier_1";
    const string Tier2PurchaseId = "Season_Pass_Tier_2";

    /// <summary>The store knows one seller for each id, so the upgrade cannot share that of the track which it sells.</summary>
    const string UpgradePurchaseId = "Season_Pass_Upgrade";

    const string NoOfferName = "season_pass";

    readonly PurchaseResultDelegate _tier1Purchase, _tier2Purchase, _upgradePurchase;
    readonly IAPCost _tier1Cost, _tier2Cost, _upgradeCost;

    public event Action? OnPremiumTierUnlocked;

    public ICostInfo GetPremiumTier1PurchaseCost() => _tier1Cost;
    public ICostInfo GetPremiumTier2PurchaseCost() => _tier2Cost;
    public ICostInfo GetPremiumUpgradeCost() => _upgradeCost;
    public void ActivatePremium() => UnlockTierInternal(SeasonPassTier.PremiumTier1);

    public bool TierIsUnlocked(SeasonPassTier tier) => tier switch
    {
        SeasonPassTier.Free => true,
        SeasonPassTier.PremiumTier1 => _repository.GetPremiumTier1Unlocked(),
        SeasonPassTier.PremiumTier2 => _repository.GetPremiumTier2Unlocked(),
        _ => throw new ArgumentOutOfRangeException(nameof(tier)),
    };

    public void TryPurchaseTier(SeasonPassTier tier, Action<PurchaseResult>? onResult, EAnalyticsPlacementType placement,
        OfferAnalyticsData? shown = null)
    {
        // Nothing is left to buy, so the caller hears of success at once and the store is not
        // asked.
        if (GetCostForTier(tier) is not { } cost)
        {
            onResult?.Invoke(new(EPurchaseResult.Success, "No cost for tier"));
            return;
        }

        // Set before the purchase starts, so that its result finds the callback.
        PurchaseOf(cost).SetCallback(onResult);
        cost.StartPurchase(shown == null ? GetOfferDataForTier(tier, placement) : shown with { PlacementType = placement });
    }

    public OfferAnalyticsData GetOfferDataForTier(SeasonPassTier tier, EAnalyticsPlacementType placement)
    {
        if (GetCostForTier(tier) is not { } cost) return new(NoOfferName, placement, 0, 0, NoOfferName, null, null, null);
        return cost.CreateOfferData(placement) with { AnalyticsName = PurchaseOf(cost).PurchaseId };
    }

    public void Dispose()
    {
        _tier1Cost.Dispose();
        _tier2Cost.Dispose();
        _upgradeCost.Dispose();
    }

    /// <summary>
    /// Whatever is neither of the first two is taken for the upgrade.
    /// </summary>
    PurchaseResultDelegate PurchaseOf(IAPCost cost) =>
        cost == _tier1Cost ? _tier1Purchase : cost == _tier2Cost ? _tier2Purchase : _upgradePurchase;

    IAPCost? GetCostForTier(SeasonPassTier tier)
    {
        // The free tier ends here as well. For the second track, a player without the first gets
        // the price of both, and one who has it gets the upgrade.
        if (TierIsUnlocked(tier)) return null;
        if (tier == SeasonPassTier.PremiumTier1) return _tier1Cost;
        return TierIsUnlocked(SeasonPassTier.PremiumTier1) ? _upgradeCost : _tier2Cost;
    }

    void UnlockTierInternal(SeasonPassTier tier)
    {
        // A repeated unlock changes nothing and raises no event.
        if (TierIsUnlocked(tier)) return;
        // The second track brings the first with it. Listeners are told once both are stored.
        _repository.SetPremiumTier1Unlocked(true);
        if (tier == SeasonPassTier.PremiumTier2) _repository.SetPremiumTier2Unlocked(true);
        OnPremiumTierUnlocked?.Invoke();
    }
}

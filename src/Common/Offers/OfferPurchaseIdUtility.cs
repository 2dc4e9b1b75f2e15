namespace Brimvale.Common.Offers;

/// <summary>The identifiers under which purchases of offers are recorded; saves hold them, so their form never changes.</summary>
public static class OfferPurchaseIdUtility
{
    public static string CreateFomoPurchaseId(string analyticsOfferName, string productIdBody) =>
        $"fomo_{analyticsOfferName}_{productIdBody}";

    public static string CreateHeroUpgradePurchaseId(string analyticsOfferName, string heroId, string productIdBody) =>
        $"heroUpgrade_{analyticsOfferName}_{heroId}_{productIdBody}";

    public static string CreateHeroUnlockPurchaseId(string analyticsOfferName, string heroId, string productIdBody) =>
        $"heroUnlock_{analyticsOfferName}_{heroId}_{productIdBody}";

    public static string CreatePonctualPurchaseId(string analyticsOfferName, string offerId, string productIdBody) =>
        $"ponctual_{analyticsOfferName}_{offerId}_{productIdBody}";
}

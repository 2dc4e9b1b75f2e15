/*
 * Carries a store restore through to the goods the player gets back. RestorePurchases hands the
 * request to the store service and, in its answer, drops the bodies listed as ignored, passes each
 * remaining one to ApplyRestoredProduct, and only then tells the caller. A failed restore brings
 * an empty list, so nothing is applied but the caller still hears the result.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Common.Customization;
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Purchases;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.IAP;

public sealed class IAPRestoreServiceInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IAPRestoreConfig>().FromDefinition();
        Container.BindAll<IAPRestoreService>();
    }
}

public sealed class IAPRestoreService(
    IAPRestoreConfig config, IIAPService iapService, IAdsService adsService, IFundsService fundsService, IGiftCardsService giftCardsService,
    ICustomizationService cosmetics, ICustomizationUnlockTarget cosmeticsTarget) : IIAPRestoreService
{
    public void RestorePurchases(Action<RestorePurchasesResult>? onComplete) => iapService.RestorePurchases(result =>
    {
        // The caller receives this filtered list too, so what it shows matches what was applied.
        var restored = Array.FindAll(result.RestoredProductIds, body => !Lists(config.IgnoredProducts, body));
        foreach (var body in restored) ApplyRestoredProduct(body);
        onComplete?.Invoke(result with { RestoredProductIds = restored });
    });

    static bool Lists(List<IAPProductDefinition> products, string body) => products.Exists(product => product.GetProductIdBody() == body);

    static bool IsSoldAs(ICustomizationItem item, string body) => item.BaseDefinition.UnlockIAPProduct?.GetProductIdBody() == body;

    void ApplyRestoredProduct(string body)
    {
        // The first match wins, so a body that is in no configured group is looked up among the
        // cosmetics by the product that unlocks them.
        if (body == config.NoAdsProduct.GetProductIdBody()) adsService.SetPremium(true);
        else if (Lists(config.FundStageTrackProducts, body)) fundsService.TryRestoreFundStageTrackForProductId(body);
        else if (Lists(config.GiftCardProducts, body)) giftCardsService.TryRestoreGiftCardForProductId(body);
        else cosmeticsTarget.UnlockItem(cosmetics.AllItems.FirstOrDefault(item => IsSoldAs(item, body)));
    }
}

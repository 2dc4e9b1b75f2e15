/*
 * Shows that a purchase is taking longer, and closes itself when that purchase ends or the player
 * confirms. It listens to the store service only from the start of showing to the start of hiding.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Purchases;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Purchases;

public sealed class UIDeferredPurchasePanel : UIPanel<UIDeferredPurchasePanelData>, IDeferredPurchasePanel
{
    IIAPService _iapService;

    string PurchaseId => _panelData?.PurchaseId ?? "";

    void Construct(IIAPService iapService)
    {
        _iapService = iapService;
        // Covers a panel destroyed without being hidden first.
        Object.Destroyed += () => iapService.OnPurchaseCompleted -= OnPurchaseCompleted;
    }

    public override void OnShowStart() => _iapService.OnPurchaseCompleted += OnPurchaseCompleted;

    protected override void OnShowEnd()
    {
        // Catches a purchase that ended before the panel began to listen.
        if (PurchaseId != "" && !_iapService.IsPurchaseInFlight(PurchaseId)) Close();
    }

    protected override void OnHideStart() => _iapService.OnPurchaseCompleted -= OnPurchaseCompleted;

    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    void OnPurchaseCompleted(PurchaseResult result)
    {
        if (result.Result == EPurchaseResult.Deferred) return;
        // If either id is missing the two cannot be told apart, so the panel closes.
        if (PurchaseId == "" || string.IsNullOrEmpty(result.PurchaseId) || result.PurchaseId == PurchaseId) Close();
    }

    void BUTTON_OnConfirmClick() => Close();
}

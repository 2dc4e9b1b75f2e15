using Brimvale.Common.Costs;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.Features.IAP;

public sealed class IAPPurchaseLoaderInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IAPPurchaseLoaderService>();
}

/// <summary>Covers the screen with a spinner from the request to the store until its answer, or until the purchase is deferred.</summary>
public sealed class IAPPurchaseLoaderService(IIAPService iapService, ScenePanels panels) : IInitializable, IDisposable
{
    WaitingSpinner? _spinner;

    public void Initialize()
    {
        iapService.OnPurchaseInitiated += OnPurchaseInitiated;
        iapService.OnPurchaseCompleted += OnPurchaseCompleted;
    }

    public void Dispose()
    {
        iapService.OnPurchaseInitiated -= OnPurchaseInitiated;
        iapService.OnPurchaseCompleted -= OnPurchaseCompleted;
    }

    void OnPurchaseInitiated()
    {
        _spinner?.Close();
        _spinner = panels.Current is { } current ? WaitingSpinner.Open(current) : null;
    }

    void OnPurchaseCompleted(PurchaseResult result) => _spinner?.Close();
}

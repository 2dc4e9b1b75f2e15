using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Zarnok.IAP;

namespace Brimvale.Desktop.Outside;

/// <summary>What a phone's store would tell the player by itself: that it refused, or has taken a purchase back.</summary>
public sealed class TestStoreNotices(
    TestStore store, IProductCatalog catalog, IIAPService purchases, IPopupTextMessageService messages, ILocalizationService texts,
    SplashScreenDisplay splash, GameClock clock) : IInitializable, ITickable, IDisposable
{
    /// <summary>Long enough for every seller to have been offered the open receipts, and for one notice to have been read.</summary>
    const float SecondsBetweenLooks = 20;

    const float ReadingSeconds = 3;

    double _nextLook = double.MaxValue;

    public void Initialize()
    {
        store.Failed += OnFailed;
        purchases.WhenInitialized(() => _nextLook = clock.RealTime + SecondsBetweenLooks);
    }

    public void Tick()
    {
        if (clock.RealTime < _nextLook || splash.IsShown) return;
        _nextLook = clock.RealTime + SecondsBetweenLooks;
        if (store.ReturnUnclaimed() is not { } receipt) return;
        var name = texts.GetTranslation(catalog.Find(receipt.Product)?.Name ?? receipt.Product);
        messages.ShowMessage(texts.GetTranslation("testStore.returned", name), ReadingSeconds);
    }

    public void Dispose() => store.Failed -= OnFailed;

    void OnFailed(string productId, ZarnokPurchaseFailureReason reason, string description)
    {
        if (reason != ZarnokPurchaseFailureReason.UserCancelled) messages.ShowMessage(texts.GetTranslation("store.failed"), ReadingSeconds);
    }
}

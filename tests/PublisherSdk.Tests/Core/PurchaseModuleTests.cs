/*
 * Runs purchases through the facade while the test class itself acts as purchase delegate and as
 * journal. A stubbed store answers by method name, captures the SDK's payment handler and confirms
 * a receipt by its id alone. Tests fire that handler themselves, then compare what was heard, in
 * order, with what was granted.
 */
using Zarnok;
using Zarnok.IAP;

namespace Brimvale.PublisherSdk.Tests.Core;

/// <summary>The purchase module against a store that misbehaves, which the test store never does.</summary>
public sealed class PurchaseModuleTests : IPurchaseDelegateWithInfo, IPurchaseJournal
{
    readonly List<string> _heard = [];
    readonly List<string> _granted = [];
    /// <summary>
    /// Filled when the SDK subscribes to the store's Paid event, so it can be called only after
    /// Start.
    /// </summary>
    Action<StoreReceipt> _pay;

    [Fact]
    public void AStoreThatDidNotStartIsReportedToWhoeverComesLateAndToEachPurchase()
    {
        using var sdk = Start(ZarnokInitializationFailureReason.AppNotKnown);
        var facade = sdk.Get<Pemberkit>();
        facade.Purchase("gems");
        facade.RestorePurchases(result => _heard.Add($"{result}"));

        // The delegate registers after the scene is built and still learns of the failure; the
        // purchase and the restore then each get their own answer.
        Assert.Equal(["AppNotKnown", "NotInitialized", "FailStoreNotInitialized"], _heard);
        Assert.Null(facade.GetProduct("gems"));
        Assert.Equal("", facade.GetLocalizedProductPrice("gems"));
    }

    [Fact]
    public void ForgedAndRepeatedReceiptsGrantNothingAndADelegateThatThrowsStopsNoOther()
    {
        using var sdk = Start(null, first: Answering.As<IPurchaseDelegateWithInfo>((call, _) =>
            call == nameof(OnPurchaseComplete) ? throw new InvalidOperationException("broken") : null));
        foreach (var id in new[] { "forged", "real", "real" }) _pay(new StoreReceipt(id, "gems"));

        // The forged receipt fails confirmation, and the second real one is already in the
        // journal. The single error shows that the throwing delegate, too, was called only once.
        Assert.Equal(["ready", "real"], _heard);
        Assert.Equal(["real"], _granted);
        Assert.Contains("broken", Assert.Single(sdk.Log.Errors));
    }

    SdkScene Start(ZarnokInitializationFailureReason? failure, IPurchaseDelegateWithInfo? first = null)
    {
        var sdk = new SdkScene(services => services.BindInstance(Answering.As<IStore>((call, arguments) =>
        {
            if (call == "add_Paid") _pay = (Action<StoreReceipt>)arguments[0]!;
            if (call == nameof(IStore.Connect)) ((Action<ZarnokInitializationFailureReason?>)arguments[0]!)(failure);
            return call == nameof(IStore.Confirms) ? ((StoreReceipt)arguments[0]!).Id == "real" : null;
        })));
        var facade = sdk.Get<Pemberkit>();
        facade.SetPurchaseJournal(this);
        // The throwing delegate is registered ahead of this one, so a failure that spread would
        // keep this one from hearing the purchase.
        if (first != null) facade.RegisterPurchaseDelegate(first);
        facade.RegisterPurchaseDelegate(this);
        return sdk;
    }

    void IPurchaseDelegateBase.OnInitializeSuccess() => _heard.Add("ready");
    void IPurchaseDelegateBase.OnInitializeFailure(ZarnokInitializationFailureReason reason) => _heard.Add($"{reason}");
    void IPurchaseDelegateWithInfo.OnPurchaseFailure(ZarnokPurchaseFailureReason why, ProductReceivedInfo? info, string text) =>
        _heard.Add($"{why}");

    public bool OnPurchaseComplete(ProductReceivedInfo info, PurchaseValidation validation)
    {
        _heard.Add(info.TransactionID);
        return true;
    }

    bool IPurchaseJournal.IsGranted(string receiptId) => _granted.Contains(receiptId);
    void IPurchaseJournal.AddGranted(string receiptId) => _granted.Add(receiptId);
    void IPurchaseJournal.WhenWritten(Action callback) => callback();
}

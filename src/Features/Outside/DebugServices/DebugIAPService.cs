/*
 * Plays the part of a store, so that buying and restoring can be tried without payment.
 * StartPurchase and RestorePurchases each start a task that waits on the world's scheduler and
 * then reports to the receiver or the callback, while TryPurchase does everything within the call.
 * Both ways of buying set one stored flag, which IsAnyProductPurchased reads; IsPurchased answers
 * false for any product. Dispose cancels the token that both waits were given.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Purchases;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.IAP;

namespace Brimvale.Features.Monetization;

public sealed class DebugIAPServiceInstaller(bool isMuted) : Installer
{
    public override void InstallBindings() => Container.BindIAPService<DebugIAPService>(isMuted);
}

/// <summary>
/// No store at all: every purchase succeeds after a second, and none is recorded. A restore brings all that can be bought for good.
/// </summary>
public sealed class DebugIAPService(
    bool isMuted, IAPCost.Factory iapCostFactory, DefinitionLibrary definitions, IStoredSettings stored, World world)
    : IIAPService, IDisposable
{
    const string HEADER = "[DebugIAPService]";
    /// <summary>
    /// Only the presence of this key counts, since IsAnyProductPurchased asks HasKey. The 1 stored
    /// under it is not read here.
    /// </summary>
    const string IS_ANY_PRODUCT_PURCHASED = "[IS_ANY_PRODUCT_PURCHASED]";
    const float PurchaseSeconds = 1;
    const float RestoreSeconds = 1.5f;

    readonly CancellationTokenSource _lifetime = new();

    public event Action? OnPurchaseInitiated;
    public event Action<PurchaseResult>? OnPurchaseCompleted;

    /// <summary>
    /// There is nothing to wait for, so the callback runs before this method returns. A null
    /// callback is accepted.
    /// </summary>
    public void WhenInitialized(Action callback) => Answer("WhenInitialized", callback)?.Invoke();

    public IAPCost CreateCost(IIAPProductDefinition product, IPurchaseResultDelegate receiver) =>
        iapCostFactory.Create(Answer($"CreateCost: {product.GetProductIdBody()}", product), receiver);

    public float GetLocalizedPrice(IIAPProductDefinition product) =>
        Answer($"GetLocalizedPrice: {product.GetProductIdBody()}", product.GetFallbackPrice());

    public string GetLocalizedPriceText(IIAPProductDefinition product) =>
        Answer($"GetLocalizedPriceText: {product.GetProductIdBody()}", $"${product.GetFallbackPrice()}");

    public string GetCurrencySymbol(IIAPProductDefinition product) => Answer($"GetCurrencySymbol: {product.GetProductIdBody()}", "$");

    /// <summary>
    /// The symbol stands before the number, in keeping with GetLocalizedPriceText, where a fallback
    /// price of 5 becomes "$5".
    /// </summary>
    public string GetCurrencySymbol(IIAPProductDefinition product, ref bool startsWithCurrencySymbol)
    {
        startsWithCurrencySymbol = true;
        return "$";
    }

    public void RestorePurchases(Action<RestorePurchasesResult> callback) => RestoreWithDelay(callback).LogFailure();

    public bool IsPurchased(IIAPProductDefinition product) => IsPurchased(product.GetProductIdBody());
    public bool IsPurchased(string productIdBody) => Answer($"IsPurchased: {productIdBody}", false);
    public bool IsAnyProductPurchased() => stored.HasKey(IS_ANY_PRODUCT_PURCHASED);
    public bool IsPurchaseInFlight(string? purchaseId) => false;
    public void AddPurchasedProduct(string fullProductId) => Say($"AddPurchasedProduct: {fullProductId}");

    public void ForceSetProductIDPurchased(string productIdBody)
    {
        Say($"ForceSetProductIDPurchased: {productIdBody}");
        throw new NotImplementedException("The debug store keeps no record of purchases.");
    }

    /// <summary>
    /// The receiver is not kept. StartPurchase hands its own receiver straight to the task, so
    /// registering and unregistering change nothing about who is told.
    /// </summary>
    public void RegisterPurchaseResultHandler(IIAPProductDefinition product, IPurchaseResultDelegate receiver) =>
        Say($"RegisterPurchaseResultHandler: {product.GetProductIdBody()}");

    public void UnregisterPurchaseResultHandler(IIAPProductDefinition product, IPurchaseResultDelegate receiver) =>
        Say($"UnregisterPurchaseResultHandler: {product.GetProductIdBody()}");

    public void StartPurchase(IIAPProductDefinition product, IPurchaseResultDelegate receiver, Dictionary<string, object>? context)
    {
        Say($"StartPurchase: {product.GetProductIdBody()} with context: {Describe(context)}");
        // The task is not awaited. It runs as far as its wait, raising OnPurchaseInitiated, before
        // StartPurchase returns, and an exception goes to LogFailure instead of the caller.
        TryPurchaseRewardWithDelay(product, receiver).LogFailure();
    }

    /// <summary>A purchase without a seller and without the wait.</summary>
    public void TryPurchase(IIAPProductDefinition product, Action<PurchaseResult>? resultCallback, Dictionary<string, object>? context)
    {
        Say($"TryPurchase: {product.GetProductIdBody()} with context: {Describe(context)}");
        var result = new PurchaseResult(EPurchaseResult.Success, "Purchased!");
        // The callback runs before the flag is set, so during a first purchase
        // IsAnyProductPurchased can still be false inside it. Listeners of the two events find the
        // flag already set.
        resultCallback?.Invoke(result);
        stored.SetInt(IS_ANY_PRODUCT_PURCHASED, 1);
        OnPurchaseInitiated?.Invoke();
        OnPurchaseCompleted?.Invoke(result);
    }

    public void Dispose() => _lifetime.Cancel();

    /// <summary>
    /// Null and empty differ in the log: null gives "No context properties", an empty dictionary
    /// gives an empty text.
    /// </summary>
    static string Describe(Dictionary<string, object>? context) =>
        context == null ? "No context properties" : string.Join(", ", context.Select(entry => $"{entry.Key}: {entry.Value}"));

    async Task TryPurchaseRewardWithDelay(IIAPProductDefinition product, IPurchaseResultDelegate receiver)
    {
        Say($"TryPurchaseRewardWithDelay: {product.GetProductIdBody()}");
        OnPurchaseInitiated?.Invoke();
        await world.Scheduler.RealDelay(PurchaseSeconds, _lifetime.Token);
        // The receiver comes first. If it throws, the flag is not set and OnPurchaseCompleted is
        // not raised.
        receiver.HandlePurchaseSuccess();
        stored.SetInt(IS_ANY_PRODUCT_PURCHASED, 1);
        OnPurchaseCompleted?.Invoke(new PurchaseResult(EPurchaseResult.Success, "Purchased!"));
    }

    async Task RestoreWithDelay(Action<RestorePurchasesResult> callback)
    {
        Say("RestorePurchases");
        await world.Scheduler.Delay(RestoreSeconds, _lifetime.Token);
        // The products come from the IAPConfig in the definition library and are read only after
        // the wait. Types other than NonConsumable are left out. Without a match the list is
        // empty, and the restore still counts as successful.
        var bodies = definitions.Get<IAPConfig>().GetProductDefinitions()
            .Where(product => product.GetProductType() == EIAPProductType.NonConsumable)
            .Select(product => product.GetProductIdBody());
        callback(new RestorePurchasesResult(true, "Restore purchases successful", [.. bodies]));
    }

    T Answer<T>(string call, T answer)
    {
        Say(call);
        return answer;
    }

    void Say(string call)
    {
        if (!isMuted) world.Log.Info($"{HEADER} {call}");
    }
}

/*
 * Connects the sample to live operations in two steps. StartLiveOperations gives Kestrova the
 * bridge, popups, operators and decorators; OpenTill, meant for when the offers and the shop are
 * known, connects the store and the debugger's reset. Operators are made by name, while decorators
 * follow a feature through its statusChanged event and keep their state in blackboards.
 */
using Zarnok.IAP;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>What a game has to give live operations: a bridge, operators, decorators, popups, and sellers for the store.</summary>
public sealed class SampleHost(
    Kestrova kestrova, Pemberkit pemberkit, KestrovaSampleBridge bridge, IUIFactory popups, Debugger.DebuggerResets resets,
    Lazy<KestrovaPurchaseManager> purchaseManager, Lazy<ShopPurchases> shopPurchases, IPurchaseJournal journal, ILog log)
{
    /// <summary>
    /// Decorate is registered for these types. A new feature type has to be added here too, or its
    /// showings and purchases aren't written down by the decorators below.
    /// </summary>
    static readonly string[] FeatureTypes = ["1PO", "2PO", "3PO", NPO.ChainType, "SPIN"];

    public Task StartLiveOperations() => kestrova.Initialize(bridge, Operators(), Decorators(), popups);

    /// <summary>For when the offers and the shop are known: receipts from an earlier run are delivered at once.</summary>
    public void OpenTill(Action<bool> onShopPurchaseEnded)
    {
        // Reading Value creates the purchase manager, if nothing has yet, before purchases can
        // arrive.
        _ = purchaseManager.Value;
        // Subscribed before the delegate and the journal are set, so that the end of a purchase
        // delivered during those calls is reported too.
        shopPurchases.Value.Ended += onShopPurchaseEnded;
        pemberkit.RegisterPurchaseDelegate(shopPurchases.Value);
        pemberkit.SetPurchaseJournal(journal);
        resets.OnResetOffers += ResetDecorators;
    }

    IOperatorFactory Operators()
    {
        var operators = new OperatorFactory(log);
        operators.Register(name => name switch
        {
            "Frequency" => new FrequencyOperator(kestrova.Context),
            "PurchaseLimit" => new PurchaseLimitOperator(kestrova.Context),
            "Time" => new TimeOperator(kestrova.Context),
            "Countdown" => new CountdownCondition(kestrova.Context),
            "Rotation" => new RotationCondition(kestrova),
            _ => null,
        });
        return operators;
    }

    IDecoratorFactory Decorators()
    {
        var decorators = new DecoratorFactory();
        foreach (var type in FeatureTypes) decorators.Register(type, Decorate);
        return decorators;
    }

    void Decorate(IFeature feature)
    {
        foreach (var decorator in DecoratorsOf(feature)) feature.statusChanged += decorator.OnStatusChanged;
    }

    void ResetDecorators()
    {
        // These are new decorators, not the subscribed ones. Resetting them works because what
        // they clear lies in the feature's blackboard and not in their own fields.
        foreach (var decorator in kestrova.FeatureClient.GetActiveFeatures().SelectMany(DecoratorsOf)) decorator.Reset();
    }

    IFeatureDecorator[] DecoratorsOf(IFeature feature) =>
        [new ActivationDecorator(feature.Blackboard, kestrova), new CountersDecorator(feature.Blackboard, kestrova.Context.Clock)];
}

/*
 * Starts live operations and ties the game's economy and screens to them. The constructor builds a
 * set of managers through Init; Initialize loads the shop and the offers, then links the condition
 * factories, the bridge and the UI factory, which work on the loaded features. Reload disposes of
 * the tracker and the queue, builds the set again and passes the remembered collaborators back
 * through Initialize. The context outlives all this, so a handler put on its objects has to be
 * taken off by hand.
 */
using Brimvale.Engine.Injection;
using Zarnok.Live.Analytics;
using Zarnok.Live.Core;
using Zarnok.Live.Debugger;
using Zarnok.Live.Offers;
using Zarnok.Live.Shop;

namespace Zarnok.Live;

/// <summary>The publisher's live operations: remote offers, their queue, the live shop and their purchases.</summary>
public sealed class Kestrova
{
    const string GlobalContext = "Kestrova_Global";

    readonly IInstantiator _instantiator;
    FeatureQueue _featureQueue;
    FeatureTracker _featureTracker;
    IOperatorFactory? _operatorFactory;
    IDecoratorFactory? _decoratorFactory;
    IKestrovaBridge? _bridge;
    IUIFactory? _uiFactory;

    public Kestrova(LiveContext context, IInstantiator instantiator)
    {
        (Context, _instantiator) = (context, instantiator);
        Init();
    }

    event Action? OnKestrovaInitialized;

    /// <summary>The transactions, the clock, the reports and what else outlives a reload.</summary>
    public LiveContext Context { get; }

    public KestrovaSettings Settings => Context.Settings;

    /// <summary>This and the next three are new objects after a reload, so don't keep them.</summary>
    public FeatureClient FeatureClient { get; private set; }

    public ShopManager ShopManager { get; private set; }
    public IBlackboard GlobalBlackboard { get; private set; }
    public KestrovaDebuggerManager KestrovaDebuggerManager { get; private set; }

    public bool IsInitialized { get; private set; }

    /// <summary>Calls at once if that has happened already, and again after every reload.</summary>
    public void SubscribeOnInitFinishedEvent(Action? onInitFinished)
    {
        OnKestrovaInitialized += onInitFinished;
        if (IsInitialized) onInitFinished?.Invoke();
    }

    public void UnSubscribeOnInitFinishedEvent(Action? onInitFinished) => OnKestrovaInitialized -= onInitFinished;

    /// <summary>A second call drops the subscribers and reloads, with the operators and decorators of the first.</summary>
    public async Task Initialize(
        IKestrovaBridge? bridge, IOperatorFactory? operatorFactory, IDecoratorFactory? decoratorFactory, IUIFactory? uiFactory,
        IDateTimeProvider? dateTimeProvider = null)
    {
        if (dateTimeProvider != null) Context.Clock.Current = dateTimeProvider;
        // Reload clears this flag before it calls back here, so its call falls through to the
        // loading below. A later call from the game only swaps the collaborators, then goes by way
        // of Reload.
        if (IsInitialized)
        {
            (_bridge, _uiFactory) = (bridge, uiFactory);
            if (dateTimeProvider is null) Context.Clock.UseDevice();
            OnKestrovaInitialized = null;
            await Reload();
            return;
        }

        if (Settings.isShopEnabled) await ShopManager.Init(Settings.ShopConfig);
        if (Settings.isOfferEnabled)
        {
            await FeatureClient.Initialize();
            _featureTracker.Initialize(FeatureClient.GetActiveFeatures());
            LinkConditionFactories(operatorFactory, decoratorFactory);
        }
        // The bridge goes first, so that its validation is subscribed before the queue receives
        // the features.
        if (bridge != null) LinkBridge(bridge);
        if (uiFactory != null) LinkUIFactory(uiFactory);
        IsInitialized = true;
        Context.Log.CallEach(OnKestrovaInitialized, subscriber => subscriber());
    }

    /// <summary>Asks for the documents again and builds everything anew. Does nothing while they are being asked for.</summary>
    public async Task Reload()
    {
        if (!IsInitialized) return;
        IsInitialized = false;
        _featureTracker.Dispose();
        _featureQueue.Dispose();
        // The registry belongs to the context and survives the reload; without this, LinkBridge
        // would add a second handler and each end would be handled twice.
        Context.Transactions.transactionCompleted -= OnTransactionComplete;
        Init();

        // The link methods return early when their field is set, so both fields are emptied and
        // the old values handed on; otherwise the new feature client and queue would stay
        // unlinked.
        var (bridge, uiFactory) = (_bridge, _uiFactory);
        (_bridge, _uiFactory) = (null, null);
        await Initialize(bridge, _operatorFactory, _decoratorFactory, uiFactory);
    }

    public void LinkBridge(IKestrovaBridge bridge)
    {
        if (_bridge != null) return;
        _bridge = bridge;
        Context.Purchases.currencyAvailability = bridge.HasItemQuantity;
        Context.Purchases.currencyDebit = bridge.CurrencyDebit;
        Context.Purchases.purchaseIAP = bridge.PurchaseIAP;
        Context.Transactions.Initialize(bridge.RewardingMethod);
        Context.Transactions.transactionCompleted += OnTransactionComplete;
        RetrieveTransaction();
        FeatureClient.customFeatureValidation += bridge.ValidateFeature;
        Context.NonConsumables.Initialize(bridge.HasItemQuantity);
        FeatureClient.RefreshValidity();
    }

    public void LinkUIFactory(IUIFactory uiFactory)
    {
        if (_uiFactory != null) return;
        _uiFactory = uiFactory;
        _featureQueue.Initialize(FeatureClient.GetActiveFeatures(), uiFactory.ShowFeature);
    }

    public void LinkConditionFactories(IOperatorFactory? operatorFactory, IDecoratorFactory? decoratorFactory)
    {
        (_operatorFactory, _decoratorFactory) = (operatorFactory, decoratorFactory);
        // The cast gives null for a feature that isn't a Conditionnal, so Process has to expect
        // nulls among the features.
        operatorFactory?.Process(FeatureClient.GetActiveFeatures().Select(feature => feature as Conditionnal));
        decoratorFactory?.AttachDecorators(FeatureClient.GetActiveFeatures());
    }

    /// <summary>Lets a purchase that was begun before a restart finish on its feature.</summary>
    public void RetrieveTransaction()
    {
        foreach (var feature in FeatureClient.GetActiveFeatures())
        {
            var transactions = PurchaseIdsOf(feature).Select(Context.Transactions.GetTransactionByPurchaseId);
            // OfType skips the ids for which no transaction was found. A step's transaction is
            // linked to the whole chain or set, not to the single offer.
            foreach (var transaction in transactions.OfType<Transaction>()) feature.LinkTransaction(transaction);
        }
    }

    /// <summary>
    /// The chain case has to precede the plain NPO case, which would match it too. A chain yields
    /// its own id and that of its current step: at CurrentStep 2 of five, the third step's. An
    /// unchained set yields the ids of all its offers, since any of them may be the one bought.
    /// </summary>
    static IEnumerable<string> PurchaseIdsOf(IFeature feature) => feature switch
    {
        NPO { isChained: true } chain => [chain.id, .. chain.Features.Skip(chain.CurrentStep).Take(1).Select(step => step.id)],
        NPO set => [set.id, .. set.Features.Select(offer => offer.id)],
        _ => [feature.id],
    };

    void Init()
    {
        GlobalBlackboard = new PersistentData(Context, GlobalContext);
        // The context gets the new client before the later objects are built, so that they don't
        // find the old one there.
        Context.FeatureClient = FeatureClient = _instantiator.Create<FeatureClient>();
        KestrovaDebuggerManager = _instantiator.Create<KestrovaDebuggerManager>();
        _featureQueue = new FeatureQueue(Context.Log);
        _featureTracker = new FeatureTracker(Context);
        ShopManager = _instantiator.Create<ShopManager>();
    }

    void OnTransactionComplete(TransactionReceipt receipt, bool isSuccess)
    {
        // Validity is refreshed after a success only. A failure with isOwed set links the
        // registry's transactions to their features again, so that a later end can still count.
        if (isSuccess) FeatureClient.RefreshValidity();
        else if (receipt.isOwed) RetrieveTransaction();
    }
}

/*
 * Runs the live operations in an SdkScene and plays the game around them, passing itself to
 * Kestrova.Initialize in two roles. The SDK asks it for balances, debits, orders, rewards and
 * showings, and it answers from Inventory or notes the call in Orders or Shown. Payments and
 * videos do not finish by themselves: a test calls StoreDelivers or WatchVideo when they should.
 * Time likewise moves only when a test sets Clock.Now. Settings that must apply from the first
 * start go in through the constructor, or are made with start set to false before Start is called.
 */
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok;
using Zarnok.Ads;
using Zarnok.Analytics;
using Zarnok.IAP;
using Zarnok.Live;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Brimvale.PublisherSdk.Tests;

/// <summary>Live operations for a host with a plain inventory, who notes what it is asked. Two with one folder play a restart.</summary>
sealed class LiveScene : IKestrovaBridge, IUIFactory, IDisposable
{
    readonly SdkScene _sdk;

    /// <param name="document">The built-in offers; the sample's unless given.</param>
    /// <param name="patience">The least seconds that a server is given.</param>
    public LiveScene(string? document = null, string? folder = null, Uri? server = null, int patience = 300,
        Action<Container>? bind = null, bool start = true)
    {
        _sdk = new SdkScene(services =>
        {
            // SdkScene runs this callback before its own installers and before the container
            // starts, so the clock and the videos are in place when services first ask for them.
            services.BindInstance<TimeProvider>(Clock);
            services.BindInstance<IAdMediation>(Videos);
            services.Bind<PublisherHosts>().FromMethod(c => new PublisherHosts(server, c.Resolve<Device>())
            {
                LeastPatience = TimeSpan.FromSeconds(patience),
            });
            services.Install<LiveOperationsInstaller>();
            // The sample settings replace what the installer bound, hence the order. The caller's
            // bind comes last of all and can replace these in turn.
            services.Rebind<KestrovaSettings>().FromDefinition("live-sample");
            // The tests' servers answer every address with their offers.
            services.Resolve<DefinitionLibrary>().Get<AnalyticsSettings>().useRemoteConfig = server == null;
            bind?.Invoke(services);
        }, folder);
        // The document must be in the settings before Start, which reads the offers. Without one,
        // the sample's own offers stay.
        if (document != null) Get<KestrovaSettings>().OffersConfig.CacheOffersData(document);
        // Subscribing before Start records the start-up events too, so tests that compare exact
        // lists clear Events first.
        Get<AnalyticsManager>().OnTrackCustomEvent += (name, _, _, _, values) => Events.Add((name, values!));
        if (start) Start();
    }

    public HandClock Clock { get; } = new();
    public HandVideos Videos { get; } = new();
    /// <summary>
    /// Lives in this object and not in the folder, so a scene that plays a restart begins with
    /// these amounts again.
    /// </summary>
    public Dictionary<string, int> Inventory { get; } = new() { ["Coins"] = 1000, ["Diamonds"] = 100 };
    public List<string> Orders { get; } = [];
    public List<string> Shown { get; } = [];
    public List<(string Name, Dictionary<string, object> Values)> Events { get; } = [];
    public bool RefusesRewards { get; set; }
    public Action<IFeature>? OnShow { get; set; }

    public World World => _sdk.World;
    public MemoryLog Log => _sdk.Log;
    public Kestrova Kestrova => Get<Kestrova>();
    public FeatureClient Client => Kestrova.FeatureClient;
    public LiveContext Context => Kestrova.Context;

    /// <summary>A document of free single offers, each with the given members besides.</summary>
    public static string Offers(params string[] members) =>
        "{items:[{id:'keys',name:'Keys'}],offers:[" + string.Join(',', members.Select((more, index) =>
            $"{{id:'o{index}',type:'1PO',triggers:['Menu'],price:{{type:'FREE'}}," +
            $"reward:{{items:[{{itemId:'keys',quantity:1}}]}},{more}}}")) + "]}";

    public T Get<T>() where T : notnull => _sdk.Get<T>();

    public T Feature<T>(string id) where T : IFeature => (T)Client.GetFeatureById(id)!;

    public int Has(string item) => Inventory.GetValueOrDefault(item);

    /// <summary>
    /// Pumps the world until initialization has ended, so the SDK is ready on return. A further
    /// call starts the SDK again within the same world.
    /// </summary>
    public void Start(IOperatorFactory? operators = null, IDecoratorFactory? decorators = null) =>
        World.RunUntil(Kestrova.Initialize(this, operators, decorators, this));

    /// <summary>Whether the purchase was taken.</summary>
    public bool StoreDelivers(string product, bool isRestored = false) =>
        Get<KestrovaPurchaseManager>().OnPurchaseComplete(new ProductReceivedInfo(product), new PurchaseValidation(isRestored));

    /// <summary>
    /// Buys the current step to its end. A real-money price needs the store's delivery and a video
    /// price a watched video; other prices need nothing more from outside after Purchase.
    /// </summary>
    public void BuyStep(NPO chain)
    {
        chain.SelectedFeature = chain.Features[chain.CurrentStep];
        chain.Purchase();
        if (chain.GetPrice() is RealCurrencyPrice price) StoreDelivers(price.productId);
        if (chain.GetPrice() is RewardedVideoPrice) WatchVideo();
    }

    public void WatchVideo(bool toItsEnd = true)
    {
        Videos.Close(toItsEnd);
        // Gives the SDK a moment of world time to act on the closed video before the test looks at
        // the result.
        World.Run(0.1f);
    }

    public bool HasItemQuantity(string item, int amount = 1) => Has(item) >= amount;

    /// <summary>
    /// Makes no check of its own. A currency that was never held has no entry, and reading it
    /// throws.
    /// </summary>
    public void CurrencyDebit(string currency, int amount) => Inventory[currency] -= amount;

    /// <summary>
    /// An order is merely noted. The gap until StoreDelivers is where tests place restarts, reloads
    /// and other purchases.
    /// </summary>
    public void PurchaseIAP(string productId) => Orders.Add(productId);

    public bool RewardingMethod(Transaction transaction)
    {
        // Refuses before the inventory is touched, so a failed grant leaves nothing half given.
        if (RefusesRewards) return false;
        // Goods are kept under the item's name and not its id: the item 'keys' ends up as "Keys".
        foreach (var line in transaction.Rewards!) Inventory[line.item!.name] = Has(line.item.name) + line.quantity;
        return true;
    }

    public bool ValidateFeature(IFeature feature) => true;

    public void ShowFeature(IFeature feature)
    {
        // Noted before the handler runs, so a showing whose handler throws is still counted.
        Shown.Add(feature.id);
        OnShow?.Invoke(feature);
    }

    public void Dispose() => _sdk.Dispose();

    /// <summary>Begins on a Monday at noon.</summary>
    public sealed class HandClock : TimeProvider
    {
        public DateTime Now { get; set; } = new(2026, 3, 2, 12, 0, 0);
        /// <summary>
        /// With UTC as the local zone, day limits fall at the same moment on whatever machine runs
        /// the tests.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => new(Now, TimeSpan.Zero);
        /// <summary>
        /// Counts in ticks, matching the frequency above, so setting Now moves elapsed time and the
        /// date together.
        /// </summary>
        public override long GetTimestamp() => Now.Ticks;
    }

    public sealed class HandVideos : IAdMediation
    {
        public event Action<AdUnitFormat, bool>? LoadEnded, Closed;
        public event Action<AdUnitFormat, double>? Shown;
        /// <summary>
        /// Showing does not fail here, so handlers are accepted and dropped.
        /// </summary>
        public event Action<AdUnitFormat, string>? ShowFailed { add { } remove { } }

        public string Name => "Hand";
        public int Count { get; private set; }

        public void Initialize(bool hasAdsConsent) { }
        public void Load(AdUnitFormat format) => LoadEnded?.Invoke(format, true);
        public bool IsReady(AdUnitFormat format) => true;
        public void Close(bool isWatched) => Closed?.Invoke(AdUnitFormat.RewardedVideo, isWatched);

        /// <summary>
        /// Reports the start and leaves the video open; the outcome comes with Close. Count
        /// therefore holds videos begun, whether or not they were watched.
        /// </summary>
        public void Show(AdUnitFormat format)
        {
            Count++;
            Shown?.Invoke(format, 0);
        }
    }
}

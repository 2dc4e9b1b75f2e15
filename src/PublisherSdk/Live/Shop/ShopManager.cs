/*
 * Fetches the shop's document once per Init, takes the text in force from the response, the cache
 * or the built-in document, and turns it into products. Init publishes the result in GameShop and
 * RemoteConfig, sets up the sections, and only then tells subscribers and the tracker.
 * GetProductByIapId searches that result, so it finds nothing until an Init has succeeded.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Shop;

public interface IShopClient : IClient
{
    Product? GetProductByIapId(string iapId);
}

/// <summary>Loads the live shop's document and makes its products.</summary>
public sealed class ShopManager(LiveContext context, ShopUrlHandler urlHandler, ConfigLoader loader, DocumentSources sources) : IShopClient
{
    const string TAG = "ShopManager";

    readonly CacheSystem _cache = sources.OpenCache("kestrova_local_shop_cache.json");

    public event Action<ConfigResponse>? requestCompleted;

    public IUrlHandler UrlHandler => urlHandler;
    public ConfigResponse? ConfigResponse { get; private set; }

    /// <summary>Empty until a document has been read.</summary>
    public GameShop GameShop { get; private set; } = new();

    /// <summary>The text of the document in force.</summary>
    public string RemoteConfig { get; private set; } = "";

    public async Task Init(ShopConfigSO shopConfigSO)
    {
        // Kept before the document is read, so the response can be inspected even if no usable
        // document turns up.
        var response = ConfigResponse = await loader.GetConfigAsync(urlHandler.GetURL());
        if (sources.Read<GameShop>(response, _cache, shopConfigSO, "Kestrova: unable to deserialize the shop") is not { } found)
        {
            // From here GameShop and RemoteConfig keep their former values, and requestCompleted
            // is not raised: whoever waits for it hears nothing of this failure.
            const string problem = "Kestrova: No cache or default data found for the shop";
            context.Log.Error(problem);
            context.Pemberkit.LogException(new InvalidOperationException(problem));
            return;
        }

        (GameShop, RemoteConfig) = found;
        // Must come before requestCompleted, because it fills ShopProducts, which subscribers may
        // search at once.
        GameShop.SetupSections(context);
        context.Log.Info($"{TAG}: Loaded game shop with {GameShop.sections.Length} sections.");
        context.Log.CallEach(requestCompleted, subscriber => subscriber(response));
        context.Tracker.TrackShopConfigStatus(response, GameShop.id);
    }

    public Product? GetProductByIapId(string iapId)
    {
        // Compares with the store id of the running platform, exactly; if two products share it,
        // the first in section order is returned.
        var product = GameShop.ShopProducts.Find(product => product.price.GetProductIAPId() == iapId);
        if (product is null) context.Log.Info($"The following product was not found: '{iapId}'");
        return product;
    }
}

using Brimvale.Engine.Definitions;
using Zarnok.Live.Offers;

namespace Zarnok.Live;

/// <summary>Which halves of live operations run, and what they fall back on.</summary>
public sealed class KestrovaSettings : Definition
{
    public const string version = "3.4.1";

    public bool isOfferEnabled;
    public bool isShopEnabled;

    /// <summary>Whether a wheel may give the same slice twice running.</summary>
    public DrawMode drawMode;

    OffersConfigSO _offersConfig = new();
    ShopConfigSO _shopConfig = new();

    // Noted for the publisher; nothing reads it while the game runs.
    [ReadOnly] public bool _purchasingService;

    public OffersConfigSO OffersConfig => _offersConfig;
    public ShopConfigSO ShopConfig => _shopConfig;
}

using Newtonsoft.Json;
using Zarnok.Live.Offers.Campaigns;

namespace Zarnok.Live.Offers;

/// <summary>The document of offers.</summary>
public sealed class FeaturesConfig
{
    public IServerFeature[] offers = [];

    /// <summary>What rewards refer to by id.</summary>
    public Item[] items = [];

    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public Dialwise.Core.ZarnokConfig config = new("", "", "", "", "", "", "");
    public NonConsumableProductToItems nonConsumableProductToItems = new();
    public ServerCampaign[] campaigns = [];

    public FeaturesConfig()
    {
    }

    [JsonConstructor]
    FeaturesConfig(Dialwise.Core.ZarnokConfig? Zarnok_Config) => config = Zarnok_Config ?? config;
}

/// <summary>The names of the items that each store product gives for good. Only <see cref="android"/> is read.</summary>
public sealed class NonConsumableProductToItems
{
    public Dictionary<string, string[]> ios = [];
    public Dictionary<string, string[]> android = [];
}

/*
 * Turns the downloaded form of a feature set into the NPO that the game runs. Nested features are
 * converted first with the same context, then the purchase condition and missing ids are adjusted,
 * and Initialize comes last so that it meets the finished set.
 */
using Newtonsoft.Json;
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public sealed class ServerNPO : ServerFeature, IServerFeatureSet
{
    public bool onePurchaseOnly;
    public bool isChained;
    public bool isEndless;
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public IPrice? buyAllPrice;

    public List<IServerFeature> Features { get; set; } = [];

    public List<IServerFeature> GetFeature() => [];

    public override IFeature ToValidFormat(LiveContext context)
    {
        var npo = ConvertToValidFormat(new NPO(context)
        {
            onePurchaseOnly = onePurchaseOnly,
            isChained = isChained,
            isEndless = isEndless,
            serverNPO = this,
            Features = Features.ConvertAll(feature => feature.ToValidFormat(context)),
            buyAllPrice = buyAllPrice,
        });
        if (npo.GetCondition<PurchaseConditions>() is { } plain)
        {
            // The plain condition gives way to one that keeps its cooldown but has a purchase
            // limit of 0.
            npo.RemoveCondition(plain);
            npo.AddCondition(new NPOPurchaseConditions(context, EntityType.Feature, plain.cooldownAfterPurchaseInHours, purchaseLimit: 0));
        }
        foreach (var (position, feature) in npo.Features.Index())
        {
            // Two features titled "Gem" without ids become "Gem0" and "Gem1".
            if (feature.id.Length == 0) feature.id = feature.visual.title + position;
        }
        npo.Initialize();
        return npo;
    }
}

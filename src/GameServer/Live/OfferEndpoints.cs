/*
 * Hands out offers in which a monthly rule has been replaced by the start and end of its window at
 * the present moment. LiveDocument runs CheckOffers when a file has changed. A request gets a copy
 * through Offers, and SimulatedOffers writes the tester's segments into that copy. The simulations
 * are mapped only where the settings allow debug calls.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>The live offers and the sample's shop. A request only picks a document; none of its words is a path.</summary>
sealed class OfferEndpoints(GameServerSettings settings)
{
    const string SampleApp = "brimvale.sample";
    const string EveryMonth = "everyMonth";
    const string Conditions = "offerConditions";

    readonly LiveDocument _gameOffers = new(settings, "live-features.json", CheckOffers);
    readonly LiveDocument _sampleOffers = new(settings, "sample-features.json", CheckOffers);
    readonly LiveDocument _sampleShop = new(settings, "sample-shop.json");

    // They are asked for before signing in, and tell nothing about a player.
    public void Map(Api api)
    {
        api.ForAnybody("GET /api/offers", request => Offers(request.Query("bundle_id")));
        api.ForAnybody($"GET /{SampleApp}/default.json", _ => _sampleShop.Read());
        if (!settings.AllowsDebugCalls) return;

        api.ForAnybody("GET /api/offers/simulations", SimulatedOffers);
        api.ForAnybody("GET /api/offers/sandboxes", SimulatedOffers);
        api.ForAnybody("GET /api/shop/simulations", request => (request.Query("appId"), request.Query("shopId")) is (SampleApp, "default")
            ? _sampleShop.Read()
            : throw Refusal.NotFound("There is no such shop."));
    }

    static void CheckOffers(JObject document)
    {
        // A missing list passes, as MonthlyOffers then finds nothing.
        if (document["offers"] is { Type: not JTokenType.Array } offers) throw LiveDocument.Mistake(offers, "'offers' must be a list.");
        foreach (var offer in MonthlyOffers(document))
        {
            // The result is dropped: the call is here for its exception, so that a bad rule keeps
            // the file from being taken instead of failing later in Offers.
            MonthlyWindow.Parse(offer[EveryMonth]!);
            if (offer[Conditions] is { Type: not JTokenType.Object } wrong) throw LiveDocument.Mistake(wrong, "A record is expected.");
        }
    }

    static IEnumerable<JObject> MonthlyOffers(JObject document) =>
        (document["offers"] as JArray ?? []).OfType<JObject>().Where(offer => offer.ContainsKey(EveryMonth));

    JObject Offers(string? app)
    {
        // Read gives a copy, so the changes below leave the shared content with its rules for the
        // next request.
        var document = (app == SampleApp ? _sampleOffers : _gameOffers).Read();
        foreach (var offer in MonthlyOffers(document))
        {
            // With a window of 5 days from the 10th, the 12th lies in the running one, while the
            // 20th gives next month's.
            var (start, end) = MonthlyWindow.Parse(offer[EveryMonth]!).RunningOrNext(settings.Time.GetUtcNow().UtcDateTime);
            offer.Remove(EveryMonth);
            offer[Conditions] ??= new JObject();
            offer[Conditions]!["startDate"] = start.ToString("s", CultureInfo.InvariantCulture);
            offer[Conditions]!["endDate"] = end.ToString("s", CultureInfo.InvariantCulture);
        }
        return document;
    }

    JObject SimulatedOffers(ApiRequest request)
    {
        var document = Offers(request.Query("appId"));
        var segmentation = document["Zarnok_Config"] as JObject ?? [];
        foreach (var (member, key) in new[] { ("cli", "segments"), ("abi", "abTestId"), ("coi", "cohortId") })
        {
            if (request.Query(key) is { } ids) segmentation[member] = ids;
        }
        // A record made above for a missing one becomes part of the document only here.
        document["Zarnok_Config"] = segmentation;
        return document;
    }
}

using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>The gifts that every account gets some days after it was made. Only their claims are stored.</summary>
sealed class StandingGifts(GameServerSettings settings)
{
    const string FileName = "live-gifts.json";
    const int MostDays = 3650;

    readonly LiveDocument _document = new(settings, FileName, document => Read(document, "", 0));

    /// <summary>Also those whose day is still to come.</summary>
    /// <param name="begun">When the player's days began.</param>
    public List<StoredGift> For(string userId, long begun)
    {
        try
        {
            return Read(_document.Read(), userId, begun);
        }
        catch (ApiResponseException)
        {
            // A server without the file still hands out the gifts that it has stored.
            return [];
        }
    }

    static List<StoredGift> Read(JObject document, string userId, long begun)
    {
        List<StoredGift> gifts = [];
        foreach (var entry in document.Records("gifts"))
        {
            var (id, message, record) = (entry.Word("id"), entry.Word("message"), entry.Record("items"));
            var items = record.Properties().ToDictionary(item => item.Name, item => record.Number(item.Name, 1, int.MaxValue));
            if (!id.StartsWith(GiftRules.StandingPrefix, StringComparison.Ordinal) || gifts.Exists(gift => gift.Id == id))
                throw DocumentReading.Wrong(entry, "id", $"a name of its own that begins with '{GiftRules.StandingPrefix}'");
            if (GiftRules.Mistake(message, items) is { } mistake) throw LiveDocument.Mistake(entry, mistake);
            var delay = TimeSpan.FromDays(entry.Number("afterDays", 0, MostDays));
            gifts.Add(new StoredGift(id, userId, message, items, begun + (long)delay.TotalSeconds));
        }
        return gifts;
    }
}

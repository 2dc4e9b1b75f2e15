/*
 * Serves one live document to anybody, and takes a changed file only if its releases have a
 * version and a title and their lines a text.
 */
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>The page behind the game's NEWS button.</summary>
sealed class NewsEndpoints(GameServerSettings settings)
{
    readonly LiveDocument _news = new(settings, "live-news.json", Check);

    public void Map(Api api) => api.ForAnybody("GET /news", _ => _news.Read());

    static void Check(JObject document)
    {
        foreach (var release in document.Records("releases"))
        {
            release.Word("version");
            release.Word("title");
            foreach (var line in release.Records("lines")) line.Word("text");
        }
    }
}

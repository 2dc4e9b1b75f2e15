/*
 * Reads the play log back for the tests: the text is split into lines, parsed as JSON, filtered by
 * name and reduced to plain strings that can be compared.
 */
using Brimvale.Desktop.Outside;
using Newtonsoft.Json.Linq;
using Zarnok;

namespace Brimvale.Outside.Tests.Analytics;

static class PlayLogReading
{
    public const string FileName = "play-log.jsonl";

    public static string PlayLogText(this TestGame game)
    {
        // Lines still held in memory would be missing from the file without this.
        game.Get<PlayLog>().Flush();
        return game.Get<PublisherFiles>().Read(FileName) ?? "";
    }

    /// <summary>The lines whose names begin so.</summary>
    public static List<JObject> Logged(this TestGame game, string name = "") =>
    [
        .. game.PlayLogText().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(JObject.Parse)
            .Where(line => line.At("name").StartsWith(name, StringComparison.Ordinal)),
    ];

    /// <summary>
    /// Lists are joined by spaces and values written without regard to the machine's culture, so a
    /// true flag reads "True". A missing path and a nested object both give an empty string.
    /// </summary>
    public static string At(this JToken line, string path) => line.SelectToken(path) switch
    {
        JArray list => string.Join(' ', list),
        JValue value => value.ToString(System.Globalization.CultureInfo.InvariantCulture),
        _ => "",
    };

    public static List<string> Each(this IEnumerable<JObject> lines, params string[] paths) =>
        [.. lines.Select(line => string.Join(' ', paths.Select(line.At)))];
}

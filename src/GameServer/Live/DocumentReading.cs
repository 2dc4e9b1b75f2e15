using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>Reads the members of a live document; one of the wrong kind is a mistake with its line.</summary>
static class DocumentReading
{
    public static string Word(this JObject record, string name) =>
        record[name] is JValue { Value: string { Length: > 0 } word } ? word : throw Wrong(record, name, "a text");

    public static T Number<T>(this JObject record, string name, T least, T most) where T : struct, IBinaryInteger<T> =>
        record[name] is JValue { Value: long number } && number >= long.CreateChecked(least) && number <= long.CreateChecked(most)
            ? T.CreateChecked(number)
            : throw Wrong(record, name, $"a whole number from {least} to {most}");

    /// <summary>Empty if it is missing.</summary>
    public static JObject Record(this JObject record, string name) =>
        record[name] is { } member ? member as JObject ?? throw Wrong(record, name, "a record") : [];

    /// <summary>Empty if it is missing.</summary>
    public static List<JObject> Records(this JObject record, string name) => record[name] switch
    {
        null => [],
        JArray list when list.All(entry => entry is JObject) => [.. list.Cast<JObject>()],
        _ => throw Wrong(record, name, "a list of records"),
    };

    public static Exception Wrong(JObject record, string name, string expected) =>
        LiveDocument.Mistake(record[name] ?? record, $"'{name}' must be {expected}.");
}

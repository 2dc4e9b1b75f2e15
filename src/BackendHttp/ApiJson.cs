/*
 * Converts records to JSON text and back through one shared serializer, so requests, answers and
 * error bodies follow the same settings.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace BackendHttp;

/// <summary>The JSON that client and server speak: unset members left out, enumerations by name.</summary>
public static class ApiJson
{
    static readonly JsonSerializer Serializer = JsonSerializer.Create(new JsonSerializerSettings
    {
        NullValueHandling = NullValueHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
        CheckAdditionalContent = true,
        Converters = [new StringEnumConverter()],
    });

    public static string Write(object record)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        Serializer.Serialize(text, record);
        return text.ToString();
    }

    /// <summary>
    /// Empty text or the literal null gives null. Malformed text, or anything more after the first
    /// value, throws a JsonException.
    /// </summary>
    public static T? Read<T>(string json) where T : class => (T?)Serializer.Deserialize(new StringReader(json), typeof(T));
}

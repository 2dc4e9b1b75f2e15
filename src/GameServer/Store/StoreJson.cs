using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using ApiIgnore = Newtonsoft.Json.JsonIgnoreAttribute;
using ApiName = Newtonsoft.Json.JsonPropertyAttribute;

namespace Brimvale.GameServer;

/// <summary>
/// Makes the same text as <see cref="ApiJson"/> in a third of the time, since a call to a guild reads all its members while others wait.
/// </summary>
static class StoreJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter(), new WithoutNul() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { TakeNames } },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options)!;

    public static T Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options)!;

    /// <summary>Makes no copies of what it reads.</summary>
    public static bool IsObject(ReadOnlySpan<byte> json)
    {
        try
        {
            var reader = new Utf8JsonReader(json);
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) return false;
            reader.Skip();
            return !reader.Read();
        }
        catch (JsonException)
        {
            return false;
        }
    }

    // Some of what is stored consists of the API's records.
    static void TakeNames(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        foreach (var member in type.Properties.ToList())
        {
            var notes = member.AttributeProvider!.GetCustomAttributes(inherit: true);
            if (notes.OfType<ApiIgnore>().Any()) type.Properties.Remove(member);
            else member.Name = notes.OfType<ApiName>().FirstOrDefault()?.PropertyName ?? member.Name;
        }
    }

    /// <summary>PostgreSQL's own JSON functions, with which an operator corrects records, fail at that character.</summary>
    sealed class WithoutNul : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Contains('\0') ? value.Replace("\0", "") : value);
    }
}

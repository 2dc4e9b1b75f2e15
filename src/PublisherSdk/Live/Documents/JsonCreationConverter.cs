using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zarnok.Live.Offers;

/// <summary>Reads a record whose "type" says which of a fixed list of classes it is.</summary>
public abstract class JsonCreationConverter<T> : JsonConverter where T : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(T).IsAssignableFrom(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => serializer.Serialize(writer, value);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        // A token that is part of the document knows its place in it, which a copy would not.
        var record = (reader as JTokenReader)?.CurrentToken as JObject;
        if (record is null) record = JObject.Load(reader);
        else reader.Skip();

        var target = Create(objectType, record);
        serializer.Populate(record.CreateReader(), target);
        return target;
    }

    protected virtual T Create(Type objectType, JObject record)
    {
        try
        {
            var type = record["type"]?.ToString() ?? throw new NotSupportedException("Missing type property");
            var target = GetTargetInstance(type);
            return objectType.IsInstanceOfType(target) ? target : throw new NotSupportedException($"Type {type} does not belong here.");
        }
        catch (NotSupportedException refusal)
        {
            throw new JsonSerializationException($"{refusal.Message} Path '{record.Path}'.");
        }
    }

    protected abstract T GetTargetInstance(string type);
}

using System.Globalization;
using Newtonsoft.Json;

namespace Brimvale.Common.Data;

/// <summary>Writes the document format of save files and server storage: compact, members as declared, no type names.</summary>
public sealed class NewtonsoftJsonSerializer : IJsonSerializer
{
    // It only caches what reflection has found, which is the same for every game.
    static readonly MendingContractResolver Contracts = new();

    // Collections are replaced, in new objects too: added to a field's initial items, they would grow at every merge.
    readonly JsonSerializer _serializer = JsonSerializer.Create(new JsonSerializerSettings
    {
        Converters = [new BigFloatConverter(), new BigIntegerJsonConverter()],
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        ContractResolver = Contracts,
        CheckAdditionalContent = true,
    });

    /// <summary>Teaches every later call a further type; modules add theirs before the first load.</summary>
    public void AddConverter(JsonConverter converter) => _serializer.Converters.Add(converter);

    public string Serialize(BaseData data) => Serialize((object)data);

    public string Serialize(object data)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        _serializer.Serialize(text, data);
        return text.ToString();
    }

    public BaseData? Deserialize(string json, Type type) => _serializer.Deserialize(new StringReader(json), type) as BaseData;

    public T? Deserialize<T>(string json) => (T?)_serializer.Deserialize(new StringReader(json), typeof(T));

    public void DeserializeAndPopulateObject(string json, Type type, object target) => _serializer.Populate(new StringReader(json), target);
}

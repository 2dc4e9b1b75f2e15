using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Zarnok.Live.Offers;

/// <summary>Reads what the server or a file gives. It can name no class; whatever is wrong is a <see cref="JsonException"/>.</summary>
public static class LiveJson
{
    // Far above any honest document; building ten thousands of offers would hold up the start.
    const int MostEntries = 2000;

    static readonly WholeLists Contracts = new();

    public static T Read<T>(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var document = JObject.Load(reader);
        // Reading on fails at anything but comments.
        while (reader.Read()) { }
        DropNulls(document);

        var serializer = JsonSerializer.Create(new JsonSerializerSettings
        {
            TypeNameHandling = TypeNameHandling.None,
            MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
            Converters = [new FeatureConverter(), new PriceConverter()],
            ContractResolver = Contracts,

            // The library takes an empty text for null where a record or a list belongs, and that too counts as absent.
            NullValueHandling = NullValueHandling.Ignore,
        });
        using var tokens = document.CreateReader();
        try
        {
            return serializer.Deserialize<T>(tokens)!;
        }
        catch (Exception failure) when (failure is OverflowException or FormatException or ArgumentException or InvalidCastException)
        {
            throw new JsonSerializationException($"{failure.Message} Path '{tokens.Path}'.", failure);
        }
    }

    // A null counts as absent, so that every member keeps its default and no list has a hole.
    static void DropNulls(JContainer container)
    {
        static bool IsNull(JToken token) => token.Type is JTokenType.Null or JTokenType.Undefined;

        if (container.Count > MostEntries)
            throw new JsonSerializationException($"More than {MostEntries} entries. Path '{container.Path}'.");
        if (container is JArray list)
        {
            for (var index = list.Count - 1; index >= 0; index--)
            {
                if (IsNull(list[index])) list.RemoveAt(index);
            }
        }
        foreach (var child in container.Children().ToList())
        {
            if (child is JProperty member && IsNull(member.Value)) member.Remove();
            else if (child is JContainer inner) DropNulls(inner);
        }
    }

    /// <summary>Among entries, such a text is a mistake.</summary>
    sealed class WholeLists : DefaultContractResolver
    {
        protected override JsonArrayContract CreateArrayContract(Type objectType)
        {
            var contract = base.CreateArrayContract(objectType);
            contract.OnDeserializedCallbacks.Add((list, _) => Check((IEnumerable)list));
            return contract;
        }

        protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
        {
            var contract = base.CreateDictionaryContract(objectType);
            contract.OnDeserializedCallbacks.Add((map, _) => Check(((IDictionary)map).Values));
            return contract;
        }

        static void Check(IEnumerable entries)
        {
            if (entries.Cast<object?>().Contains(null)) throw new FormatException("An entry is empty.");
        }
    }
}

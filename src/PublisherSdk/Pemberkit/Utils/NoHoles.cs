using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zarnok;

/// <summary>
/// For documents from outside: an empty text in place of a record or a list is a mistake. By itself the library would read it as null,
/// whatever the class says.
/// </summary>
sealed class NoHoles : DefaultContractResolver
{
    NoHoles()
    {
    }

    public static NoHoles Contracts { get; } = new();

    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        contract.ItemRequired = Required.DisallowNull;
        return contract;
    }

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

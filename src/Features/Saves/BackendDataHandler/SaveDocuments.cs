using System.Collections;
using Brimvale.Common.Data;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Brimvale.Features.Saves;

/// <summary>Why a stored document can't be used.</summary>
/// <param name="Kind">"empty", "damaged", "foreign" or "newer"; it goes into the name under which the document is set aside.</param>
public sealed record DocumentFault(string Kind, string Cause)
{
    public override string ToString() => $"{Kind} ({Cause})";
}

/// <summary>Judges and merges documents, away from the live data.</summary>
sealed class SaveDocuments(IJsonSerializer serializer, Action<BaseData, BaseData>? prepareMerge = null)
{
    /// <summary>Documents without this member have format 1. A build that writes what older ones must not read adds it.</summary>
    const string FormatMember = "$format";
    const int Format = 2;

    static readonly DefaultContractResolver Contracts = new();

    public DocumentFault? FindFault(string json, Type type)
    {
        if (string.IsNullOrWhiteSpace(json)) return new("empty", "it holds nothing");
        try
        {
            if (JToken.Parse(json) is not JObject document) return new("foreign", "it is no JSON object");
            if (document.Value<int?>(FormatMember) is > Format and int format) return new("newer", $"it has format {format}");
            if (SharesNoMember(document, type)) return new("foreign", $"it has no member of {type.Name}");
            if (FindMissingCollection(document, type) is { } missing) return new("damaged", $"its {missing} is null");
            serializer.Deserialize(json, type);
            return null;
        }
        catch (Exception failure)
        {
            return new("damaged", failure.Message);
        }
    }

    public string Merge(string own, string other, Type type)
    {
        var (merged, stranger) = (serializer.Deserialize(own, type)!, serializer.Deserialize(other, type)!);
        prepareMerge?.Invoke(merged, stranger);
        merged.MergeWith(stranger);
        return serializer.Serialize(merged);
    }

    // Reading would put an empty list in its place, but the copy before may still have all that was in it.
    static string? FindMissingCollection(JObject document, Type type) => Array.Find(type.GetFields(), field =>
        document[field.Name] is { Type: JTokenType.Null } && field.GetValue(Activator.CreateInstance(type)) is ICollection)?.Name;

    static bool SharesNoMember(JObject document, Type type) =>
        document.Count > 0
        && Contracts.ResolveContract(type) is JsonObjectContract { Properties: var members }
        && document.Properties().All(member => members.GetClosestMatchProperty(member.Name) == null);
}

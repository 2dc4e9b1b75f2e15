namespace Brimvale.Common.Data;

/// <summary>Reads and writes the JSON of save documents.</summary>
public interface IJsonSerializer
{
    string Serialize(BaseData data);

    /// <summary>Reads a new object of the type; null when the text is no save data.</summary>
    BaseData? Deserialize(string json, Type type);

    /// <summary>Fills an existing object; collections and nested objects in the text replace the target's.</summary>
    void DeserializeAndPopulateObject(string json, Type type, object target);

    T? Deserialize<T>(string json);

    string Serialize(object data);
}

using Newtonsoft.Json;

namespace Zarnok.Live.Offers;

/// <summary>Something that rewards can hold. Documents use its id, the game its name.</summary>
public sealed class Item
{
    public string id = "";
    public string name = "";

    /// <summary>The name of its drawing, for the interface to fill.</summary>
    [JsonIgnore] public string? sprite;

    public bool IsValid => !string.IsNullOrEmpty(id) && !string.IsNullOrEmpty(name);
}

using Newtonsoft.Json;

namespace Brimvale.Common.Localization;

/// <summary>A text for the player: its key in <c>content/texts</c>, and what to show when no table has it.</summary>
/// <remarks>In code, templates and JSON the bare key stands for it; a key that no table knows then shows itself.</remarks>
public sealed record StringWithTranslation
{
    public static readonly StringWithTranslation Empty = new("", "");

    [JsonConstructor]
    public StringWithTranslation(string? key, string? defaultValue)
    {
        Key = key ?? "";
        DefaultValue = defaultValue ?? "";
    }

    public string Key { get; }
    public string DefaultValue { get; }

    public static StringWithTranslation Parse(string key) => new(key, key);

    public static implicit operator StringWithTranslation(string key) => Parse(key);

    public override string ToString() => Key.Length > 0 ? Key : DefaultValue;
}

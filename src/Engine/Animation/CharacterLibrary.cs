/*
 * Finds characters by the name of their drawing, from entries that the constructor reads out of
 * families.json and eyes.json. Get builds a CharacterLooks on the first request, joining the entry
 * with the clips of its family and its eyes, and returns the same object afterwards. Clips are
 * cached per family, so its members share them. Nothing leaves either cache, so a file changed
 * later isn't read again.
 */
namespace Brimvale.Engine.Animation;

/// <summary>The characters of content/animation. A family's clips are read when its first member is asked for.</summary>
public sealed class CharacterLibrary
{
    readonly ContentFolder _content;
    readonly Dictionary<string, JsonSource> _entries;
    readonly Dictionary<string, JsonSource> _eyes;
    readonly Dictionary<string, float> _looseness;
    readonly Dictionary<string, CharacterLooks> _looks = [];
    readonly Dictionary<string, Dictionary<string, CharacterClip>> _families = [];

    public CharacterLibrary(ContentFolder content)
    {
        _content = content;
        var families = JsonSource.Load(content, "animation/families.json");
        families.AllowOnly("looseness", "characters");
        _entries = families["characters"].Members.ToDictionary(entry => entry.Name);
        _looseness = (families.Find("looseness")?.Members ?? []).ToDictionary(part => part.Name, part => part.NotNegative);
        _eyes = JsonSource.Load(content, "animation/eyes.json").Members.ToDictionary(entry => entry.Name);
    }

    public IEnumerable<string> Names => _entries.Keys;

    public bool Contains(string drawing) => _entries.ContainsKey(WithoutRamp(drawing));

    /// <summary>The character of a drawing; a recoloured one ("gnawer:teal") moves like its original.</summary>
    public CharacterLooks Get(string drawing)
    {
        // The cache is keyed by the bare name, so "gnawer" and "gnawer:teal" share one object.
        var name = WithoutRamp(drawing);
        if (_looks.TryGetValue(name, out var looks)) return looks;
        if (!_entries.TryGetValue(name, out var entry))
        {
            var cause = $"there is no character '{name}'{Templates.Spelling.Hint(name, _entries.Keys)}";
            throw new ContentException("content/animation/families.json", 0, cause);
        }
        // The entry is stored only once everything is built: if clips or eyes throw, the next call
        // tries again.
        return _looks[name] = new CharacterLooks(entry, ClipsOf(entry["family"]), EyesOf(name));
    }

    /// <summary>Without reading how the character moves.</summary>
    internal EyePlaces? EyesOf(string name) => _eyes.TryGetValue(name, out var places) ? new EyePlaces(places) : null;

    internal float LoosenessOf(string part) => _looseness.GetValueOrDefault(part, 1);

    /// <summary>
    /// In "gnawer:teal" the colon is at 6, which leaves "gnawer"; without a colon the index is -1
    /// and the name stays whole.
    /// </summary>
    static string WithoutRamp(string drawing) => drawing.IndexOf(':') is var colon and >= 0 ? drawing[..colon] : drawing;

    Dictionary<string, CharacterClip> ClipsOf(JsonSource family)
    {
        if (_families.TryGetValue(family.Text, out var clips)) return clips;
        var path = _content.PathOf($"animation/clips/{family.Text}.json");
        // Checked before reading, so that the error points at the entry that names the family.
        if (!File.Exists(path)) throw family.Error($"there is no family '{family.Text}' in content/animation/clips");
        return _families[family.Text] = CharacterClip.ParseAll(_content.NameOf(path), File.ReadAllText(path));
    }
}

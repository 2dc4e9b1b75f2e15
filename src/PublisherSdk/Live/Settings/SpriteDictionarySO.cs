/*
 * Finds a drawing by its id and falls back in steps: the entry's own sprite, then that of the
 * entry "default", then null. GetSpriteById searches and passes unknown ids and entries without a
 * sprite on to GetDefaultSprite. Construct must have run first, since each fallback is logged
 * through _log.
 */
using Brimvale.Engine.Definitions;

namespace Zarnok.Live;

/// <summary>The drawings that documents can name; the entry "default" stands in for any that is missing.</summary>
public sealed class SpriteDictionarySO : Definition
{
    const string TAG = "KESTROVA_SPRITES";

    public List<SpriteEntry> spriteEntries = [];

    Lazy<ZarnokLog> _log;

    public string? GetSpriteById(string? id)
    {
        if (spriteEntries.Count == 0)
        {
            _log.Value.LogError(Module.NONE, TAG, $"No images found in the dictionary {Id}. Please add some images.");
            return null;
        }
        // Case is ignored, and the first match wins if ids repeat. A null id matches no entry and
        // so ends at the default.
        var entry = spriteEntries.Find(entry => entry.id.Equals(id, StringComparison.OrdinalIgnoreCase));
        if (entry is { sprite.Length: > 0 }) return entry.sprite;
        if (entry != null) Note($"Img id: {id} found in dictionary but the sprite is null. Using default sprite.");
        return GetDefaultSprite(id);
    }

    public string? GetDefaultSprite(string? id)
    {
        var problem = string.IsNullOrEmpty(id) ? $"The id: {id} is empty." : $"Img id: {id} not found in the dictionary.";
        Note($"{problem} Using default sprite.");
        // Compared exactly, so only an entry spelled in lower case serves as the fallback.
        if (spriteEntries.Find(entry => entry.id == "default") is { sprite.Length: > 0 } fallback) return fallback.sprite;
        Note($"Img id: {id} not found in the dictionary. Default sprite not found.");
        return null;
    }

    void Construct(Lazy<ZarnokLog> log) => _log = log;

    void Note(string message) => _log.Value.LogDebug(Module.NONE, TAG, message);
}

public sealed class SpriteEntry
{
    public string? sprite;
    public string id = "";
}

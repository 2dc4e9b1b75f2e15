namespace Brimvale.Engine.Audio;

/// <summary>The sound files that the build made, by their bare name; each lies in a folder named after its group.</summary>
public sealed class SoundCatalog
{
    readonly Dictionary<string, string> _paths = [];

    public SoundCatalog(ContentFolder content)
    {
        var folder = Path.Combine(content.Generated, "sounds");
        if (!Directory.Exists(folder)) throw new ContentException(folder, 0, "the sounds have not been made; build the project");
        foreach (var path in Directory.GetFiles(folder, "*.flac", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (!_paths.TryAdd(name, path))
                throw new ContentException("content/sounds", 0, $"'{name}' is the name of two sounds, one of them in '{GroupOf(name)}'");
        }
    }

    public IEnumerable<string> Names => _paths.Keys;

    public string GroupOf(string name) => Path.GetFileName(Path.GetDirectoryName(_paths[name]))!;

    /// <summary>The clip of this name, or null when there is none or its file can't be read.</summary>
    public SoundClip? TryOpen(string name)
    {
        try
        {
            return _paths.TryGetValue(name, out var path) ? SoundClip.Open(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}

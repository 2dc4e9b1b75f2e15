using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Engine.Drawing;

/// <summary>The drawings of <c>content/art</c> by their bare names. A file is read when it is first asked for.</summary>
public sealed class ArtLibrary(ContentFolder content)
{
    const int ParsingThreads = 3;

    readonly Lazy<Dictionary<string, string>> _files = new(() => ListFiles(content));
    readonly Lazy<Ramps> _ramps = new(() => new Ramps(content, "art/ramps.csv"));
    readonly ConcurrentDictionary<string, Sprite> _sprites = new();

    public IReadOnlyCollection<string> Names => _files.Value.Keys;

    /// <summary>
    /// Finds <c>name</c>, <c>name/part</c>, <c>name/-part</c> (all but that part), each with an optional <c>:ramp</c> before or
    /// after the part.
    /// </summary>
    /// <exception cref="KeyNotFoundException">There is no such drawing, part or ramp.</exception>
    /// <exception cref="ContentException">The file is broken.</exception>
    public Sprite Get(string address) => _sprites.TryGetValue(address, out var known) ? known : _sprites.GetOrAdd(address, Load(address));

    public bool TryGet(string? address, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        if (string.IsNullOrEmpty(address)) return false;
        if (_sprites.TryGetValue(address, out sprite)) return true;
        if (!_files.Value.ContainsKey(address.Split('/', ':')[0])) return false;
        try
        {
            sprite = Get(address);
            return true;
        }
        catch (KeyNotFoundException)
        {
            return false;
        }
    }

    public bool Contains(string? address) => TryGet(address, out _);

    /// <summary>Parses drawings on other threads, for a screen that is near and has so many that a frame would not do for them.</summary>
    public Task ParseAhead(IEnumerable<string> addresses) => Task.Run(() => ParseAll(addresses));

    /// <summary>The drawings in a folder of <c>content/art</c> and those below it.</summary>
    public IEnumerable<string> NamesIn(string folder) =>
        content.Files($"art/{folder}", "*.svg").Select(path => Path.GetFileNameWithoutExtension(path));

    void ParseAll(IEnumerable<string> addresses)
    {
        try
        {
            Parallel.ForEach(addresses, new ParallelOptions { MaxDegreeOfParallelism = ParsingThreads }, Parse);
        }
        catch (Exception exception) when (exception is ContentException or IOException or AggregateException)
        {
            // Whoever asks for the broken drawing meets the same error, and can say what it was needed for.
        }
    }

    void Parse(string address)
    {
        if (!TryGet(address, out var sprite)) return;
        foreach (var part in sprite.Parts)
            _ = part.Picture;
        _ = sprite.Picture;
    }

    Sprite Load(string address)
    {
        if (address.LastIndexOfAny(['/', ':']) is >= 0 and var last)
        {
            var (whole, choice) = (Get(address[..last]), address[(last + 1)..]);
            return address[last] == ':' ? whole.Recoloured(choice) : whole.Part(choice);
        }

        if (!_files.Value.TryGetValue(address, out var path)) throw new KeyNotFoundException($"there is no drawing '{address}'");
        return new Sprite(new SvgFile(path, content.NameOf(path)), _ramps.Value);
    }

    static Dictionary<string, string> ListFiles(ContentFolder content)
    {
        var files = new Dictionary<string, string>();
        foreach (var path in content.Files("art", "*.svg"))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (!files.TryAdd(name, path))
                throw new ContentException(content.NameOf(path), 0, $"the name '{name}' is already taken by {content.NameOf(files[name])}");
        }

        return files;
    }
}

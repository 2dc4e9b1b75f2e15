namespace Brimvale.Engine.Animation;

/// <summary>A named moment in a clip, in seconds from its start.</summary>
public readonly record struct ClipEvent(string Name, float Time);

/// <summary>One movement of a family of characters, such as "attack".</summary>
public sealed class CharacterClip
{
    readonly Dictionary<string, PartMotion> _parts = [];
    readonly ClipEvent[] _events;

    internal CharacterClip(JsonSource source)
    {
        source.AllowOnly("length", "loop", "stride", "events", "tracks", "about");
        Name = source.Name;
        Length = source["length"].Positive;
        Loop = source.Find("loop")?.Flag ?? false;
        Stride = source.Find("stride")?.Positive ?? 0;
        _events = [.. (source.Find("events")?.Members ?? []).SelectMany(named => named.Items).Select(ReadEvent).OrderBy(e => e.Time)];
        foreach (var part in source["tracks"].Members) _parts[part.Name] = new PartMotion(part);
    }

    public string Name { get; }

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; }

    public bool Loop { get; }

    /// <summary>For runs: the drawing's units covered in one loop; otherwise 0.</summary>
    public float Stride { get; }

    /// <summary>The events in order of time.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    /// <summary>When the first event of that name comes, or null if the clip has none.</summary>
    public float? TimeOf(string eventName)
    {
        foreach (var clipEvent in _events)
        {
            if (clipEvent.Name == eventName) return clipEvent.Time;
        }
        return null;
    }

    /// <summary>Reads the clips of one family.</summary>
    public static Dictionary<string, CharacterClip> ParseAll(string file, string json)
    {
        var source = JsonSource.Parse(file, json);
        source.AllowOnly("about", "clips");
        return source["clips"].Members.ToDictionary(clip => clip.Name, clip => new CharacterClip(clip));
    }

    internal PartPose Sample(string part, float time) => _parts.TryGetValue(part, out var motion) ? motion.Sample(time) : PartPose.Rest;

    ClipEvent ReadEvent(JsonSource time) => time.NotNegative <= Length
        ? new ClipEvent(time.Name, time.Number)
        : throw time.Error($"the event '{time.Name}' comes after the end of '{Name}'");
}

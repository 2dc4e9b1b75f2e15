/*
 * Builds the audio database in three steps: a default container for each sound of the catalogue,
 * the rules of the mix file on top, and lastly a container for each single variant. The file may
 * change only what the catalogue already has, so an unknown name is an error. Each section goes
 * through Fill, which sets the words of a rule one at a time on the target object, and failures in
 * reading a value are turned into a ContentException with the file's name and line.
 */
using System.Text.RegularExpressions;
using Brimvale.Common.Audio;
using Brimvale.Engine.Audio;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.Features.Audio;

/// <summary>Makes a container for every sound of the catalogue and gives it the rules of its group and its own from the mix file.</summary>
public sealed partial class MixReader(SoundCatalog catalog, string fileName)
{
    const string MusicGroup = "music";

    /// <summary>
    /// Filled in the course of Read, so one reader serves for one file.
    /// </summary>
    readonly AudioDatabase _database = new();
    /// <summary>
    /// A misspelt word is an error instead of being ignored, and a list in the file takes the place
    /// of the earlier one instead of being added to it.
    /// </summary>
    readonly JsonSerializer _serializer = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    public static AudioDatabase Load(ContentFolder content, SoundCatalog catalog)
    {
        var path = content.PathOf("sounds/mix.json");
        return new MixReader(catalog, content.NameOf(path)).Read(File.ReadAllText(path));
    }

    public AudioDatabase Read(string json)
    {
        // Has to come first, since groups, sounds and music are looked up among these containers.
        AddCatalog();
        // In this order whatever the file's: a sound's own rules win over its group's.
        var sections = Parse(json).Properties().OrderBy(section => section.Name switch { "snapshots" => 0, "groups" => 1, _ => 2 });
        foreach (var section in sections) ReadSection(section);
        // Comes last because the copies take the rules as they are at that moment. For the same
        // reason the "sounds" section can't name a variant such as "star-2" when it belongs to
        // "star".
        AddSingleVariants();
        return _database;
    }

    void AddCatalog()
    {
        // "star", "star-2" and "star-10" share the key "star" and become one container with three
        // clips. Music keeps its full name, so a number at its end makes it a piece of its own.
        foreach (var sound in catalog.Names.GroupBy(name => catalog.GroupOf(name) == MusicGroup ? name : VariantNumber().Replace(name, "")))
        {
            var group = catalog.GroupOf(sound.First());
            // Shorter names first puts "star-2" before "star-10", which sorting by letters would
            // not; ordered playback relies on this.
            string[] clips = [.. sound.OrderBy(name => name.Length)];
            if (group == MusicGroup) _database.MusicContainers[sound.Key] = new MusicContainer { Id = sound.Key, MusicClip = sound.Key };
            else _database.SfxContainers[sound.Key] = new AudioContainer { Id = sound.Key, Clips = clips, OutputGroup = group };
        }
    }

    // "star-2" asks for that very variant, under the rules of "star".
    void AddSingleVariants()
    {
        // The list is a copy, as the dictionary grows inside the loop.
        foreach (var sound in _database.SfxContainers.Values.ToList())
        {
            // TryAdd leaves existing names alone: "star" goes on meaning all its variants.
            foreach (var clip in sound.Clips) _database.SfxContainers.TryAdd(clip, sound with { Id = clip, Clips = [clip] });
        }
    }

    void ReadSection(JProperty section)
    {
        switch (section.Name)
        {
            case "masterDb":
                _database.MasterDb = At(section, () => (float)section.Value);
                break;
            case "config":
                Fill(_database.Config, section);
                break;
            case "cache":
                Fill(_database.CacheConfig, section);
                break;
            case "snapshots":
                foreach (var entry in Entries(section)) Fill(_database.Snapshots[entry.Name] = new SnapshotConfig(), entry);
                break;
            case "groups":
                foreach (var entry in Entries(section)) ReadGroup(entry);
                break;
            case "sounds":
                foreach (var entry in Entries(section)) FillSound(_database.GetSfx(entry.Name) ?? throw Unknown(entry, "sound"), entry);
                break;
            case "music":
                foreach (var entry in Entries(section)) FillMusic(_database.GetMusic(entry.Name) ?? throw Unknown(entry, "music"), entry);
                break;
            case "shared":
                Fill(_database.Holder, section);
                break;
            default:
                throw Unknown(section, "section");
        }
    }

    void ReadGroup(JProperty group)
    {
        // Settled before any rule is applied, so a rule that changes the output group can't alter
        // which sounds the rest of this group reaches. Music isn't among them.
        var sounds = _database.SfxContainers.Values.Where(sound => sound.OutputGroup == group.Name).ToList();
        if (sounds.Count == 0) throw Unknown(group, "group");
        foreach (var entry in Entries(group))
        {
            if (entry.Name == "voices") _database.GroupVoices[group.Name] = At(entry, () => (int)entry.Value);
            else if (entry.Name == "each") sounds.ForEach(sound => FillSound(sound, entry));
            else throw Unknown(entry, "word");
        }
    }

    void FillSound(AudioContainer sound, JProperty rules)
    {
        Fill(sound, rules);
        // The lowest pitch that can be drawn is the pitch less its variation: 1 with 0.9 passes, 1
        // with 1 would reach 0. This is checked after the group's rules and again after the
        // sound's own, so both stages must hold by themselves.
        if (sound.Pitch <= Math.Abs(sound.PitchVariation)) throw Error(rules, "the pitch must stay above 0");
        // Works because snapshots are read before groups and sounds.
        if (sound.Snapshot != "" && !_database.Snapshots.ContainsKey(sound.Snapshot))
            throw Error(rules, $"there is no snapshot '{sound.Snapshot}'");
    }

    void FillMusic(MusicContainer music, JProperty rules)
    {
        Fill(music, rules);
        // All music is known from the catalogue by now, so a piece may name one that comes later
        // in the file.
        if (music.NextMusic != "" && _database.GetMusic(music.NextMusic) == null)
            throw Error(rules, $"there is no music '{music.NextMusic}'");
    }

    // Word by word, so that a mistake has the line of its word.
    void Fill(object target, JProperty rules)
    {
        foreach (var word in Entries(rules))
        {
            if (word.Value.Type == JTokenType.Null) throw Error(word, $"'{word.Name}' needs a value");
            At(word, () =>
            {
                // Wraps the single word in an object of its own, as Populate reads whole objects;
                // members not named keep their values.
                _serializer.Populate(new JObject(word).CreateReader(), target);
                return target;
            });
        }
    }

    T At<T>(JProperty place, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException)
        {
            throw Error(place, failure.Message);
        }
    }

    JObject Parse(string json)
    {
        try
        {
            // A name given twice in one object is an error; by default the later one would
            // silently win.
            return JObject.Parse(json, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        }
        catch (JsonReaderException failure)
        {
            throw new ContentException(fileName, failure.LineNumber, failure.Message, failure);
        }
    }

    IEnumerable<JProperty> Entries(JProperty parent) =>
        (parent.Value as JObject ?? throw Error(parent, $"'{parent.Name}' must be an object")).Properties();

    ContentException Unknown(JProperty entry, string kind) => Error(entry, $"there is no {kind} '{entry.Name}'");

    ContentException Error(IJsonLineInfo place, string cause) => new(fileName, place.LineNumber, cause);

    [GeneratedRegex(@"-\d+$")]
    private static partial Regex VariantNumber();
}

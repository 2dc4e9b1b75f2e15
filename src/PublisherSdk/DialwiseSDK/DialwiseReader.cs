/*
 * Parses a configuration text member by member. Two reserved names hold the segmentation and the
 * client's own settings; any other name is looked up among the built-in items by full class name.
 * The sent record is laid over a copy of the built-in item, so members left out keep their
 * defaults. A mistake anywhere throws, and the caller gets no partial result. DefaultOf and
 * DefaultsOf supply items without a configuration text.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zarnok.Dialwise.Core;

/// <summary>Turns a configuration text into items. Its names only pick from a fixed list of classes.</summary>
public sealed class DialwiseReader(Lazy<List<IDialwiseDefaults>> defaults, ContentFolder content, ILog log)
{
    const string SegmentationMember = "Zarnok_Config", DebugMember = "Zarnok_Debug";
    const int LongestNameLogged = 120, MostNamesLogged = 10;

    /// <summary>
    /// With these settings "$type" is not used to choose a class. Replace makes sent lists new
    /// ones: CopyOf is shallow, so filling the existing list would change the built-in item as
    /// well.
    /// </summary>
    readonly JsonSerializer _serializer = new()
    {
        TypeNameHandling = TypeNameHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    /// <summary>
    /// Built on first use and then kept. A class may come from only one source, once, since
    /// ToDictionary throws on a repeated name.
    /// </summary>
    Dictionary<string, object> BuiltIn =>
        field ??= defaults.Value.SelectMany(source => source.GetBuiltInItems()).ToDictionary(item => item.GetType().FullName!);

    /// <summary>The file from which the game's own server answers: its items for everybody, and its tests.</summary>
    public JObject OwnFile() => JObject.Parse(File.ReadAllText(content.PathOf("live/live-settings.json")));

    /// <summary>What that file says to a player who is in no cohort.</summary>
    public string OwnText()
    {
        var file = OwnFile();
        var text = file["Items"] as JObject ?? [];
        // Added even when the file has none, so that the text still carries a segmentation record.
        text[SegmentationMember] = file[SegmentationMember] ?? new JObject();
        return text.ToString(Formatting.None);
    }

    /// <summary>Takes all of the text or, with a <see cref="JsonException"/> that names the place, none.</summary>
    public DialwiseConfiguration Read(string text)
    {
        // Keeps date-like texts exactly as sent; by default they would be parsed into dates.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        // Empty creates a new object at each access, so laying values over its Debug below alters
        // no shared instance.
        var configuration = DialwiseConfiguration.Empty with { Text = text };
        // Counts unknown names so that at most ten are logged; the others are skipped silently.
        var (items, strangers) = (new List<object>(), 0);
        foreach (var member in JObject.Load(reader).Properties())
        {
            if (member.Name == SegmentationMember) configuration = configuration with { Segmentation = SegmentationOf(member.Value) };
            else if (member.Name == DebugMember) LayOver(configuration.Debug, member.Value);
            else if (BuiltIn.TryGetValue(member.Name, out var builtIn)) items.AddRange(ItemsOf(member.Value, builtIn));
            else if (++strangers <= MostNamesLogged)
                log.Warning($"[Dialwise] The configuration has no class {JsonConvert.ToString(Shortened(member.Name))}; it is skipped.");
        }
        return configuration with { Items = items };
    }

    /// <summary>
    /// Gives a copy for a built-in class. Any other class needs a public parameterless constructor,
    /// or this throws.
    /// </summary>
    public object DefaultOf(Type type) =>
        BuiltIn.TryGetValue(type.FullName!, out var item) ? CopyOf(item) : Activator.CreateInstance(type)!;

    /// <summary>
    /// The file may hold one record or an array, and an empty array gives no items at all. Without
    /// a file the result is the one default.
    /// </summary>
    public List<object> DefaultsOf(Type type) => content.PathOf($"live/DefaultJsons/{type.Name}.json") is var path && File.Exists(path)
        ? ItemsOf(JToken.Parse(File.ReadAllText(path)), DefaultOf(type))
        : [DefaultOf(type)];

    static string Shortened(string name) => name[..Math.Min(name.Length, LongestNameLogged)];

    /// <summary>
    /// JsonReaderException is a JsonException, which the manager catches as a sign of an unusable
    /// text.
    /// </summary>
    static JsonException Mistake(JToken place, string message) => new JsonReaderException($"{message} Path '{Shortened(place.Path)}'.");

    /// <summary>
    /// Copies public instance fields only, and references as they are: a list in the copy is the
    /// same list as in the source.
    /// </summary>
    static object CopyOf(object item)
    {
        var copy = Activator.CreateInstance(item.GetType())!;
        foreach (var member in item.GetType().GetFields().Where(member => !member.IsStatic)) member.SetValue(copy, member.GetValue(item));
        return copy;
    }

    static ZarnokConfig SegmentationOf(JToken value)
    {
        var record = value as JObject ?? throw Mistake(value, "A record is expected.");
        return new ZarnokConfig(Ids("cid"), Ids("cli"), Ids("abi"), Ids("coi"), Ids("con"), Ids("vid"), Ids("tid"));

        // Gives null for a member that is missing, null or itself a record or list.
        string? Ids(string name) => (record[name] as JValue)?.Value?.ToString();
    }

    /// <summary>
    /// A lone record counts as a list of one, [] gives no items, and each entry starts from a fresh
    /// copy.
    /// </summary>
    List<object> ItemsOf(JToken value, object builtIn) =>
        [.. (value is JArray list ? list.Children().ToList() : [value]).Select(entry => LayOver(CopyOf(builtIn), entry))];

    /// <summary>
    /// Changes the item in place and may leave it half filled when it throws, so callers pass an
    /// object that nobody else holds.
    /// </summary>
    object LayOver(object item, JToken value)
    {
        var record = value as JObject ?? throw Mistake(value, "A record is expected.");
        // Searches at every depth: in {"a":[1,null]} the null is found, and the message names a
        // path ending in a[1]. Otherwise a null could wipe out a default.
        if (record.Descendants().FirstOrDefault(token => token is JValue { Value: null }) is { } hole)
            throw Mistake(hole, "A value is expected.");
        try
        {
            _serializer.Populate(record.CreateReader(), item);
        }
        catch (Exception failure) when (failure is OverflowException or InvalidCastException or FormatException or ArgumentException)
        {
            // Turns conversion failures into the one kind of exception that callers expect, with
            // the place added.
            throw Mistake(record, failure.Message);
        }
        // Checks the finished item, defaults included. A nullable value type may stay null, as
        // isDeviceAuthorized does when it is not sent.
        foreach (var member in item.GetType().GetFields())
        {
            var set = member.GetValue(item);
            if (set is float number && !float.IsFinite(number)) throw Mistake(record, "A number is not finite.");

            // An empty text in place of a list is read as null.
            if (set is null && !member.FieldType.IsValueType) throw Mistake(record, $"'{member.Name}' is empty.");
        }
        return item;
    }
}

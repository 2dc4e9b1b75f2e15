using System.Collections.Concurrent;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Scenes;

namespace Brimvale.Engine.Templates;

/// <summary>
/// Loads templates, scenes and data files by address, which is the file's bare name. What it has parsed never changes and holds no
/// world's objects, so any number of worlds on any threads share one catalog.
/// </summary>
public sealed class ContentCatalog
{
    const string TemplateFolder = "content/templates/";
    const string SceneFolder = "content/scenes/";
    const string DataFolder = "content/data/";

    static readonly ConcurrentDictionary<string, ContentCatalog> ByRoot = new();

    readonly SortedDictionary<string, Func<string>> _files;
    readonly ILookup<string, string> _templateFiles;
    readonly Lazy<ILookup<string, string>> _addressesByClassKey;
    readonly ILookup<string, string> _sceneFiles;
    readonly ConcurrentDictionary<string, DataNode> _parsed = new();
    readonly ConcurrentDictionary<string, Template> _templates = new();
    readonly ConcurrentDictionary<string, SceneFile> _scenes = new();
    readonly ConcurrentDictionary<Type, Template[]> _templatesByKind = new();
    readonly Lazy<DefinitionIndex> _definitions;

    /// <summary>A catalog that has parsed nothing yet; <see cref="Of"/> shares the work.</summary>
    public ContentCatalog(ContentFolder folder) : this(FilesOf(folder))
    {
    }

    ContentCatalog(SortedDictionary<string, Func<string>> files)
    {
        _files = files;
        _templateFiles = FilesIn(TemplateFolder).ToLookup(file => Path.GetFileNameWithoutExtension(file));
        _addressesByClassKey = new(() => TemplateAddresses
            .SelectMany(address => new[] { NameKey(address), $"ui{NameKey(address)}" }, (address, key) => (address, key))
            .ToLookup(entry => entry.key, entry => entry.address));
        _sceneFiles = FilesIn(SceneFolder).ToLookup(file => NameKey(Path.GetFileNameWithoutExtension(file)));
        _definitions = new Lazy<DefinitionIndex>(() => new DefinitionIndex(this));
    }

    public static ContentCatalog Empty => new(new SortedDictionary<string, Func<string>>(StringComparer.Ordinal));

    public IEnumerable<string> TemplateAddresses => _templateFiles.Select(files => files.Key);

    /// <summary>
    /// Whether what leaves out a field that the code relies on is a mistake when it is read, rather than when the code meets the gap.
    /// </summary>
    public bool RefusesGaps { get; set; }

    internal IEnumerable<string> SceneKeys => _sceneFiles.Select(files => files.Key);
    internal IEnumerable<string> DataFiles => FilesIn(DataFolder);
    internal DefinitionIndex Definitions => _definitions.Value;

    /// <summary>Every place seen so far that expects a component of another template; checking it at once would load them all.</summary>
    internal ConcurrentQueue<(Template Template, Type Component, DataNode Place)> Expectations { get; } = new();

    public static ContentCatalog Of(ContentFolder folder) => ByRoot.GetOrAdd(folder.Root, _ => new ContentCatalog(folder));

    /// <summary>A copy with a file added or replaced, named like "templates/trial.xml"; for tests.</summary>
    public ContentCatalog With(string file, string text) =>
        new(new SortedDictionary<string, Func<string>>(_files, StringComparer.Ordinal) { [$"content/{file}"] = () => text });

    public bool HasTemplate(string address) => _templateFiles.Contains(address);

    public bool HasScene(string name) => _sceneFiles.Contains(NameKey(name));

    public Template Template(string address) => _templates.GetOrAdd(address, _ =>
    {
        var file = TemplateFile(address, place: null);
        return new Template(address, () => BlueprintCompiler.Compile(this, new TemplateExpander(this).Expand(Parse(file), address)));
    });

    public Template<T> Template<T>(string address) where T : class => new(Template(address));

    /// <summary>
    /// The templates whose topmost object carries a component of that class or contract. One that is named after its class
    /// (<c>UIRevivePanel</c>, <c>ui-revive-panel</c> or <c>revive-panel</c>) stands for the class and spares reading all the others.
    /// </summary>
    public IReadOnlyList<Template> TemplatesOf(Type kind) => _templatesByKind.GetOrAdd(kind, _ =>
    [
        .. Vocabulary.ComponentClasses(kind).SelectMany(AddressesOf).Distinct().Select(Template),
    ]);

    /// <summary>Reads all templates and scenes ahead of their first use, and logs the first mistake. Its user meets it too.</summary>
    public void ReadAll(ILog log) => ReadAhead(log, () =>
    {
        foreach (var scene in SceneKeys) Scene(scene);
        foreach (var address in TemplateAddresses)
        {
            if (!TemplateExpander.IsFragment(TemplateRoot(address, place: null))) Template(address).Load();
        }
    });

    /// <summary>Reads and compiles all data files ahead of their first use, as <see cref="ReadAll"/> does the templates.</summary>
    public void ReadDefinitions(ILog log) => ReadAhead(log, () =>
    {
        foreach (var definition in Definitions.Entries) _ = definition.Plan;
    });

    internal Template TemplateAt(string address, DataNode place)
    {
        TemplateFile(address, place);
        return Template(address);
    }

    internal DataNode TemplateRoot(string address, DataNode? place) => Parse(TemplateFile(address, place));

    internal SceneFile Scene(string name) => _scenes.GetOrAdd(NameKey(name), key =>
        new SceneFile(this, Parse(OnlyFile(_sceneFiles, key, "scene", SceneFolder, place: null))));

    internal string ReadText(string file) => _files[file]();

    // The scene "Demo Battle" may lie in DemoBattle.xml or demo-battle.xml.
    static string NameKey(string name) => name.Replace(" ", "").Replace("-", "").ToLowerInvariant();

    static SortedDictionary<string, Func<string>> FilesOf(ContentFolder folder)
    {
        var files = new SortedDictionary<string, Func<string>>(StringComparer.Ordinal);
        string[] paths = [.. folder.Files("templates", "*.xml"), .. folder.Files("scenes", "*.xml"), .. folder.Files("data", "*.json")];
        foreach (var path in paths) files[folder.NameOf(path)] = () => File.ReadAllText(path);
        return files;
    }

    static void ReadAhead(ILog log, Action read)
    {
        try
        {
            read();
        }
        catch (Exception problem) when (problem is ContentException or IOException)
        {
            // The rest is read when it is needed.
            log.Error(problem.Message);
        }
    }

    static string OnlyFile(ILookup<string, string> files, string address, string kind, string folder, DataNode? place)
    {
        var found = files[address].ToList();
        if (found.Count > 1) throw new ContentException(found[1], 0, $"the name '{address}' is also taken by {found[0]}");
        if (found.Count == 1) return found[0];
        var cause = $"there is no {kind} '{address}'{Spelling.Hint(address, files.Select(group => group.Key))}";
        throw place?.Error(cause) ?? new ContentException(folder, 0, cause);
    }

    IEnumerable<string> AddressesOf(Type component)
    {
        bool Carries(string address)
        {
            var root = TemplateRoot(address, place: null);
            return !TemplateExpander.IsFragment(root) && root.Elements.Prepend(root).Any(element => element.Name == component.Name);
        }

        var named = _addressesByClassKey.Value[NameKey(component.Name)].FirstOrDefault();
        return named != null ? [named] : TemplateAddresses.Where(Carries);
    }

    string TemplateFile(string address, DataNode? place) => OnlyFile(_templateFiles, address, "template", TemplateFolder, place);

    IEnumerable<string> FilesIn(string folder) => _files.Keys.Where(file => file.StartsWith(folder, StringComparison.Ordinal));

    DataNode Parse(string file) => _parsed.GetOrAdd(file, _ => DataReader.ReadXml(file, ReadText(file)));
}

/*
 * Reads the catalog's data files in the constructor into entries of identifier, type and node, and
 * keeps the failures aside instead of throwing them. Lookups then go by identifier and type. An
 * entry's fields are merged with those of its bases and compiled only when its Plan is first read,
 * so a base may stand in a later file than the entry that names it.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Definitions;

/// <summary>One definition as it is written; compiled on first use and shared by all worlds.</summary>
sealed class DefinitionEntry(string id, Type type, DataNode node, Func<DefinitionEntry, RecordPlan> compile)
{
    RecordPlan? _plan;

    public string Id => id;
    public Type Type => type;
    public DataNode Node => node;
    /// <summary>
    /// A compile that throws leaves the field null, so the next read tries again.
    /// </summary>
    public RecordPlan Plan => _plan ??= compile(this);
}

/// <summary>Which definitions the data files hold, in the order of the files' paths and then as written.</summary>
sealed class DefinitionIndex
{
    const string TypeWord = "type";
    const string IdWord = "id";
    const string BaseWord = "basedOn";
    const string ListWord = "definitions";

    readonly ContentCatalog _catalog;
    readonly List<DefinitionEntry> _entries = [];
    readonly List<ContentException> _problems = [];
    readonly ILookup<string, DefinitionEntry> _byId;

    public DefinitionIndex(ContentCatalog catalog)
    {
        _catalog = catalog;
        foreach (var file in catalog.DataFiles)
        {
            try
            {
                Add(DataReader.ReadJson(file, catalog.ReadText(file)));
            }
            catch (ContentException problem)
            {
                // Entries added before the fault was met stay in the index.
                _problems.Add(problem);
            }
        }
        // Must follow the loop, since ToLookup copies the entries at once; Compile reads the
        // lookup, but only runs later.
        _byId = _entries.ToLookup(entry => entry.Id);
    }

    public IReadOnlyList<DefinitionEntry> Entries => _entries;

    /// <summary>The files that could not be read. They stop whoever misses a definition, not those who need none of theirs.</summary>
    public IReadOnlyList<ContentException> Problems => _problems;

    public DefinitionEntry? Find(string id, Type type)
    {
        DefinitionEntry? found = null;
        foreach (var entry in _byId[id])
        {
            if (!entry.Type.IsAssignableTo(type)) continue;
            // Unrelated types may share an identifier. It is ambiguous only if both fit the type
            // asked for, so a common base type can fail where a narrower one succeeds.
            if (found != null) throw entry.Node.Error($"the {type.ReadableName()} '{id}' is also defined in {found.Node.File}");
            found = entry;
        }
        return found;
    }

    public string DescribeMissing(string id, Type type)
    {
        var hint = Spelling.Hint(id, _entries.Where(entry => entry.Type.IsAssignableTo(type)).Select(entry => entry.Id));
        return $"there is no {type.ReadableName()} '{id}'{hint}{UnreadableFiles}";
    }

    public string UnreadableFiles => string.Concat(_problems.Select(problem => $" (unreadable: {problem.Message})"));

    void Add(DataNode root)
    {
        if (root.Kind == DataKind.List)
        {
            // One file name cannot identify several definitions, so here each must write its own
            // identifier.
            foreach (var node in root.Children) Add(node, sharedType: null, defaultId: null);
        }
        else if (root.Children.Count == 2 && root[TypeWord] is { } sharedType && root[ListWord] is { Kind: DataKind.List } list
            && list.Children.All(node => node.Kind == DataKind.Record))
        {
            foreach (var node in list.Children) Add(node, sharedType, defaultId: null);
        }
        else
        {
            // A lone record in goblin.json gets the identifier "goblin" unless it writes one.
            Add(root, sharedType: null, Path.GetFileNameWithoutExtension(root.File));
        }
    }

    void Add(DataNode node, DataNode? sharedType, string? defaultId)
    {
        if (node.Kind != DataKind.Record) throw node.Error("a definition is written in { }");
        // A definition's own type wins over the one shared by its list.
        var typeWord = node[TypeWord] ?? sharedType ?? throw node.Error($"the definition has no \"{TypeWord}\"");
        var id = (node[IdWord] ?? node["_id"])?.Text ?? defaultId;
        if (string.IsNullOrEmpty(id)) throw node.Error($"the definition has no \"{IdWord}\"");
        _entries.Add(new DefinitionEntry(id, Vocabulary.Class(typeWord.Text ?? "", typeof(object), typeWord), node, Compile));
    }

    RecordPlan Compile(DefinitionEntry entry) => new ValueCompiler(_catalog).Plan(entry.Type, Fields(entry, []));

    DataNode Fields(DefinitionEntry entry, HashSet<DefinitionEntry> derived)
    {
        // These words describe the entry itself, so they are neither compiled as fields nor
        // inherited.
        var own = entry.Node.Without(TypeWord, IdWord, "_id", BaseWord);
        if (entry.Node[BaseWord] is not { Text: { } baseId } word) return own;
        // The set holds the entries already passed on the way up; meeting one again means a loop,
        // which would otherwise recurse without end.
        if (!derived.Add(entry)) throw word.Error($"'{entry.Id}' is based on itself");
        var basis = _byId[baseId].FirstOrDefault(other => entry.Type.IsAssignableTo(other.Type))
            ?? throw word.Error(DescribeMissing(baseId, entry.Type));
        // A field written here replaces the base's as a whole, nested content included: hp 5 and
        // speed 2 below an own hp 9 give speed 2, hp 9.
        return own with { Children = [.. Fields(basis, derived).Children.Where(field => own[field.Name] == null), .. own.Children] };
    }
}

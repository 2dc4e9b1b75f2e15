using System.Diagnostics.CodeAnalysis;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Definitions;

/// <summary>The designers' definitions and configurations, each made on first use and injected by the library's container.</summary>
public sealed class DefinitionLibrary(ContentCatalog catalog, Container container)
{
    readonly Dictionary<DefinitionEntry, object> _loaded = [];

    public T Get<T>(string id) where T : class =>
        Find<T>(id) ?? throw new KeyNotFoundException(catalog.Definitions.DescribeMissing(id, typeof(T)));

    /// <summary>The only definition of a class, which is how most configurations are found.</summary>
    public T Get<T>() where T : class
    {
        var entries = EntriesOf<T>().ToList();
        if (entries.Count == 1) return (T)InstanceOf(entries[0]);
        var found = entries.Count == 0 ? "none" : string.Join(", ", entries.Select(entry => $"'{entry.Id}'"));
        throw new KeyNotFoundException(
            $"The data files must hold exactly one {typeof(T).ReadableName()} but hold {found}{catalog.Definitions.UnreadableFiles}");
    }

    public bool TryGet<T>(string id, [NotNullWhen(true)] out T? definition) where T : class
    {
        definition = Find<T>(id);

        // It may well stand in the file that could not be read, and the caller would blame the one that names it.
        if (definition == null && catalog.Definitions.Problems is [var problem, ..]) throw problem;
        return definition != null;
    }

    /// <summary>Every definition of a class or contract, in the order of the files' paths and then as written.</summary>
    public List<T> All<T>() where T : class
    {
        // A list that silently lacked a broken file's entries would look complete.
        if (catalog.Definitions.Problems is [var problem, ..]) throw problem;
        return [.. EntriesOf<T>().Select(entry => (T)InstanceOf(entry))];
    }

    internal object InstanceOf(DefinitionEntry entry)
    {
        if (_loaded.TryGetValue(entry, out var loaded)) return loaded;
        var context = new ValueContext(container, [], this);
        var instance = entry.Plan.Create(context);
        if (instance is Definition definition) definition.Id = entry.Id;

        // Known before it is filled, so that definitions may refer to each other.
        _loaded.Add(entry, instance);
        using var _ = container.HoldInjections();
        try
        {
            entry.Plan.Fill(instance, context);
        }
        catch
        {
            _loaded.Remove(entry);
            throw;
        }
        container.InjectWhenReady(instance);
        return instance;
    }

    T? Find<T>(string id) where T : class => catalog.Definitions.Find(id, typeof(T)) is { } entry ? (T)InstanceOf(entry) : null;

    IEnumerable<DefinitionEntry> EntriesOf<T>() => catalog.Definitions.Entries.Where(entry => entry.Type.IsAssignableTo(typeof(T)));
}

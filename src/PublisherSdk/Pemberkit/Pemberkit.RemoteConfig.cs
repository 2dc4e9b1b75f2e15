using Zarnok.Dialwise.Core;

namespace Zarnok;

public sealed partial class Pemberkit
{
    DialwiseManager _dialwise;

    /// <summary>The remote configuration's first item of that class; null if it has none.</summary>
    public T? GetItem<T>() where T : class => GetItems<T>().FirstOrDefault();

    /// <summary>Without one, the host's built-in item, or else a new one.</summary>
    public T GetItemOrDefault<T>() where T : class, new() => (T)GetItemOrDefault(typeof(T));

    public object GetItemOrDefault(Type type) => _dialwise.Configuration.ItemsOf(type).FirstOrDefault() ?? _dialwise.Reader.DefaultOf(type);

    public List<T> GetItems<T>() where T : class => [.. _dialwise.Configuration.ItemsOf(typeof(T)).Cast<T>()];

    public List<T> GetItemsOrDefaults<T>() where T : class, new() =>
        GetItems<T>() is { Count: > 0 } items ? items : [.. _dialwise.Reader.DefaultsOf(typeof(T)).Cast<T>()];

    /// <summary>The items of that class and of all that derive from it.</summary>
    public List<T> GetSubclassesItems<T>() where T : class => [.. _dialwise.Configuration.Items.OfType<T>()];

    void Construct(DialwiseManager dialwise) => _dialwise = dialwise;
}

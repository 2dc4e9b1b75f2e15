using Zarnok.Dialwise.Core;

namespace Zarnok;

public sealed partial class Pemberkit
{
    IDialwiseItems? _remoteItems;

    /// <summary>The remote configuration's first item of that class; null if it has none.</summary>
    public T? GetItem<T>() where T : class => _remoteItems?.GetItems<T>().FirstOrDefault();

    void Construct(IDialwiseItems? remoteItems = null) => _remoteItems = remoteItems;
}

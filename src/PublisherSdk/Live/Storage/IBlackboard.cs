namespace Zarnok.Live.Core;

/// <summary>A few values by key that outlast the run. Keys ignore case and the space around them.</summary>
public interface IBlackboard
{
    bool HasKey(string? key);

    /// <summary>Does nothing with null; see <see cref="Remove"/>.</summary>
    void Set(string? key, object? value);

    /// <summary>The type's default if there is no such value.</summary>
    T? Get<T>(string? key);

    /// <summary>A copy, with each value as its JSON text.</summary>
    Dictionary<string, string> GetAll();

    void Remove(string? key);

    /// <summary>Deletes the file only: the entries stay, and the next change writes them all again.</summary>
    void Clear();
}

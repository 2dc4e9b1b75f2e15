using System.Security.Cryptography;
using System.Text;
using Brimvale.Engine.Storage;

namespace Zarnok;

/// <summary>
/// The SDK's files: in <c>publisher/</c> in the data folder, or in memory without one. Any thread may call; what is asked for happens in
/// that order. A disk that refuses throws <see cref="IOException"/>.
/// </summary>
public sealed class PublisherFiles(DataFolder? dataFolder = null) : IDisposable
{
    const int LongestName = 64;

    readonly Lock _gate = new();
    readonly Dictionary<string, string> _memory = [];
    Task _lastWrite = Task.CompletedTask;

    /// <summary>Null when the files are in memory.</summary>
    public string? Folder { get; } = dataFolder?.PathOf("publisher");

    /// <summary>Makes a word that came from outside fit for a file's name: itself if it is short and plain, else its hash.</summary>
    public static string SafeName(string word) =>
        word.Length is > 0 and <= LongestName && word.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-')
            ? word
            : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(word)));

    public string PathOf(string name) => name == Path.GetFileName(name) && name is not ("" or "." or "..") && !name.Contains('\\')
        ? Path.Combine(Folder ?? "", name)
        : throw new ArgumentException($"'{name}' is no plain file name.", nameof(name));

    public bool Exists(string name) => Ask(name, _memory.ContainsKey, File.Exists);

    /// <summary>Null if there is no such file.</summary>
    public string? Read(string name) => Ask(name, _memory.GetValueOrDefault, path => File.Exists(path) ? File.ReadAllText(path) : null);

    /// <summary>In bytes; 0 if there is no such file.</summary>
    public long SizeOf(string name) => Ask(name,
        key => Encoding.UTF8.GetByteCount(_memory.GetValueOrDefault(key, "")), path => File.Exists(path) ? new FileInfo(path).Length : 0);

    public List<string> Names() => Ask("any", _ => [.. _memory.Keys],
        List<string> (_) => Directory.Exists(Folder) ? [.. new DirectoryInfo(Folder).GetFiles().Select(file => file.Name)] : []);

    /// <summary>Returns when the text is on the disk. A crash leaves the old file or the new one, never half of one.</summary>
    public void Write(string name, string text) => Do(name, key => _memory[key] = text, path => Replace(path, text));

    /// <summary>The same on another thread. Whatever is asked for later waits for it, and so does the end of the program.</summary>
    public Task WriteInBackground(string name, string text) => WriteInBackground(name, () => text);

    /// <param name="text">Asked for on that thread, when the write's turn has come.</param>
    public Task WriteInBackground(string name, Func<string> text)
    {
        var path = PathOf(name);
        lock (_gate)
        {
            if (Folder != null)
                return _lastWrite = _lastWrite.ContinueWith(_ => OnDisk(() => Replace(path, text())), TaskScheduler.Default);
            _memory[path] = text();
            return Task.CompletedTask;
        }
    }

    public void Append(string name, string text) => Do(name, key => _memory[key] = _memory.GetValueOrDefault(key) + text, path =>
    {
        Directory.CreateDirectory(Folder!);
        File.AppendAllText(path, text);
    });

    /// <summary>Replaces the target. Nothing happens if there is no such file.</summary>
    public void Move(string name, string target) => Do(name, key =>
    {
        if (_memory.Remove(key, out var text)) _memory[PathOf(target)] = text;
    }, path =>
    {
        if (File.Exists(path)) File.Move(path, PathOf(target), overwrite: true);
    });

    public void Delete(string name) => Do(name, key => _memory.Remove(key), path =>
    {
        if (File.Exists(path)) File.Delete(path);
    });

    /// <summary>Keeps a file that could not be understood under another name, which it returns.</summary>
    public string SetAside(string name)
    {
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{name}.broken-{number}").First(other => !Exists(other));
        Move(name, aside);
        return aside;
    }

    public void Dispose()
    {
        lock (_gate) Task.WaitAny(_lastWrite);
    }

    static void OnDisk(Action action)
    {
        try
        {
            action();
        }
        catch (UnauthorizedAccessException refusal)
        {
            throw new IOException(refusal.Message, refusal);
        }
    }

    void Replace(string path, string text)
    {
        Directory.CreateDirectory(Folder!);
        var draft = $"{path}.tmp";
        using (var file = new FileStream(draft, FileMode.Create))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }

    T Ask<T>(string name, Func<string, T> inMemory, Func<string, T> onDisk)
    {
        T answer = default!;
        Do(name, key => answer = inMemory(key), path => answer = onDisk(path));
        return answer;
    }

    void Do(string name, Action<string> inMemory, Action<string> onDisk)
    {
        var path = PathOf(name);
        lock (_gate)
        {
            Task.WaitAny(_lastWrite);
            if (Folder == null) inMemory(path);
            else OnDisk(() => onDisk(path));
        }
    }
}
